// The archive format in which a whole bundle travels as one file: the pack writes it, the loader reads it.

const MAGIC = "NVPK";

interface ArchivedFile {
  name: string;
  bytes: Uint8Array;
}

/** Magic, length of the index (4 bytes, little endian), index as JSON [[name, size], ...], then the files' bytes. */
export function packArchive(files: readonly ArchivedFile[]): Uint8Array {
  const index = new TextEncoder().encode(
    JSON.stringify(files.map((file) => [file.name, file.bytes.length])),
  );
  const total = files.reduce((sum, file) => sum + file.bytes.length, 8 + index.length);
  const archive = new Uint8Array(total);
  archive.set(new TextEncoder().encode(MAGIC), 0);
  new DataView(archive.buffer).setUint32(4, index.length, true);
  archive.set(index, 8);
  let offset = 8 + index.length;
  for (const file of files) {
    archive.set(file.bytes, offset);
    offset += file.bytes.length;
  }
  return archive;
}

/** Throws when the archive is cut off or is none: the caller then asks for the single files. */
export function unpackArchive(archive: Uint8Array): ArchivedFile[] {
  if (archive.length < 8 || new TextDecoder().decode(archive.subarray(0, 4)) !== MAGIC) {
    throw new Error("Not a bundle archive");
  }
  const indexLength = new DataView(archive.buffer, archive.byteOffset).getUint32(4, true);
  const index: unknown = JSON.parse(new TextDecoder().decode(archive.subarray(8, 8 + indexLength)));
  if (!Array.isArray(index)) throw new Error("Bundle archive without an index");
  let offset = 8 + indexLength;
  return index.map(([name, size]: [string, number]) => {
    const bytes = archive.subarray(offset, offset + size);
    offset += size;
    if (bytes.length !== size) throw new Error(`Bundle archive is cut off in "${name}"`);
    return { name, bytes };
  });
}
