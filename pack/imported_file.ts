// Follows an import to its file, as the compiler does: beside the importer, or by the name of its layer.
import { existsSync, readFileSync, statSync } from "node:fs";
import { dirname, join, resolve } from "node:path";

export const PROJECT = resolve(import.meta.dirname, "..");

/** "#engine/*" → "./src/engine/*.ts" */
const { imports: LAYERS } = JSON.parse(readFileSync(join(PROJECT, "package.json"), "utf8")) as {
  imports: Record<string, string>;
};

export const isPackage = (specifier: string) => !/^[.#]/.test(specifier);

/** The full path; nothing for a package or for a file that is not there. */
export function importedFile(specifier: string, importer: string): string | undefined {
  if (isPackage(specifier)) return undefined;
  const [layer, ...below] = specifier.split("/");
  const pattern = LAYERS[`${layer}/*`];
  const path = pattern
    ? resolve(PROJECT, pattern.replace("*", below.join("/")))
    : resolve(dirname(importer), specifier);
  return [path, `${path}.ts`].find((name) => existsSync(name) && statSync(name).isFile());
}
