// Puts a changed pack on the server, as far as a visitor's phone can tell.
import { sha256 } from "#platform/phone/own/update/sha256";
import { PROJECT_MANIFEST, type ProjectManifest } from "#platform/phone/project_manifest";
import type { Handset } from "./handset";

/** `changed` are files and archives by their paths; `edit` has the last word on the manifest. */
export function publish(
  phone: Handset,
  changed: Record<string, Uint8Array | string>,
  edit?: (manifest: ProjectManifest) => void,
): void {
  const encode = (text: string) => new TextEncoder().encode(text);
  const manifest = structuredClone(phone.manifest!);
  manifest.version += 1;
  for (const [path, content] of Object.entries(changed)) {
    const bytes = typeof content === "string" ? encode(content) : content;
    const listed = { path, size: bytes.length, hash: sha256(bytes) };
    const known = [...manifest.files, ...manifest.archives].find((file) => file.path === path);
    if (known) Object.assign(known, listed);
    else manifest.files.push(listed);
    phone.published.set(path, bytes);
  }
  edit?.(manifest);
  phone.published.set(PROJECT_MANIFEST, encode(JSON.stringify(manifest)));
}
