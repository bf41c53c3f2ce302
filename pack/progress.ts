// A first build takes minutes: a silent one looks like a program that hangs.

const BAR_LENGTH = 30;

/** Returns what to call for each file made. A terminal gets one growing bar, a log a line for each tenth. */
export function showProgress(total: number): () => void {
  const { stdout } = process;
  const tenths = (count: number) => Math.floor((10 * count) / total);
  let made = 0;
  if (total > 0) console.log(`pack: making ${total} files ...`);
  return () => {
    made += 1;
    if (stdout.isTTY) {
      const bar = "#".repeat(Math.floor((BAR_LENGTH * made) / total)).padEnd(BAR_LENGTH, ".");
      stdout.write(`\rpack: ${bar} ${made} of ${total}${made === total ? "\n" : ""}`);
    } else if (total >= 100 && tenths(made) > tenths(made - 1)) {
      console.log(`pack: ${made} of ${total}`);
    }
  };
}
