// One of the builder's helper processes: makes single files of the pack on request. A process of its
// own, since a broken drawing can end the renderer together with the process it runs in.
import { filesOf } from "./areas";
import { writeWhole } from "./write_whole";

export interface MakeOrder {
  area: string;
  bundle: string;
  path: string;
  /** Where the finished file goes. */
  target: string;
}

export interface MakeAnswer {
  error?: string;
}

process.on("message", (order: MakeOrder) => {
  make(order).then(
    () => answer({}),
    (error: unknown) =>
      answer({ error: error instanceof Error ? (error.stack ?? error.message) : String(error) }),
  );
});

function answer(result: MakeAnswer): void {
  process.send?.(result);
}

async function make({ area, bundle, path, target }: MakeOrder): Promise<void> {
  const files = await filesOf(area);
  const file = files.find((candidate) => candidate.bundle === bundle && candidate.path === path);
  if (!file) throw new Error(`pack/${area} changed while it was built: build it again`);
  writeWhole(target, await file.make());
}
