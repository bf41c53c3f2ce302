// The phone in the visitor's hand: a test answers its sheets. What it stores outlasts a reload.
import type { Language } from "#game/core/platform/platform";
import type { KeyValueStorage } from "#platform/host/key_value_storage";
import type { FileAccess } from "#platform/loading/files";
import { Folder } from "#platform/phone/own/folder";
import { install } from "#platform/phone/own/install";
import { OwnPhone } from "#platform/phone/own/own_phone";
import { type Sheet, type SheetAnswer, SheetQueue } from "#platform/phone/own/sheets";
import type { PhoneSystem } from "#platform/phone/phone";
import type { ProjectManifest } from "#platform/phone/project_manifest";
import { platform } from "#platform/platform";

export class Handset {
  readonly folder = new Folder();
  /** Another one is installed at the next start. */
  edition = "first";
  /** What the server hands out in place of the pack's files; undefined is a failure. The package stays as it is. */
  readonly published = new Map<string, Uint8Array | undefined>();
  /** All that updates have asked for. */
  readonly downloads: string[] = [];
  /** Of the package. */
  manifest: ProjectManifest | undefined;
  private sheets = new SheetQueue();

  constructor(
    readonly system: PhoneSystem,
    private readonly settle: () => Promise<void>,
  ) {}

  /** The one that lies over the game now. */
  get sheet(): Sheet | undefined {
    return this.sheets.open;
  }

  agree(): Promise<void> {
    return this.answer("agree");
  }

  cancel(): Promise<void> {
    return this.answer("cancel");
  }

  fail(): Promise<void> {
    return this.answer("fail");
  }

  async install(file: (address: string) => Promise<Uint8Array | undefined>): Promise<void> {
    const download = async (url: string) =>
      this.published.has(url) ? this.published.get(url) : file(`/${url}`);
    this.manifest = await install(this.folder, this.edition, download);
  }

  /** The game is started on it anew. */
  switchOn(language: Language, storage: KeyValueStorage, files: FileAccess): OwnPhone {
    this.sheets = new SheetQueue();
    const fetch: FileAccess["fetch"] = (url, done) => {
      this.downloads.push(url);
      if (!this.published.has(url)) files.fetch(url, done);
      else platform.timers.setTimeout(() => done(this.published.get(url), "it is not there"), 0);
    };
    const { system, sheets, folder, manifest } = this;
    const packaged = { files, manifest };
    return new OwnPhone({
      system,
      language,
      storage,
      sheets,
      folder,
      packaged,
      network: { fetch },
    });
  }

  private answer(answer: SheetAnswer): Promise<void> {
    this.sheets.answer(answer);
    return this.settle();
  }
}
