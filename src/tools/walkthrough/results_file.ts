const NAME = "dump.txt";

/** Writes the text into the browser's own file system and shows the file in place of the page. */
export async function showResultsFile(text: string): Promise<void> {
  const folder = await navigator.storage.getDirectory();
  const handle = await folder.getFileHandle(NAME, { create: true });
  const writer = await handle.createWritable();
  await writer.write(text);
  await writer.close();
  const file = new File([await handle.getFile()], NAME, { type: "text/plain" });
  window.location.href = URL.createObjectURL(file);
}
