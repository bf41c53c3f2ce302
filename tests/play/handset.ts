// The phone in the visitor's hand: a test answers its sheets. What it stores outlasts a reload.
import type { Language } from "#game/core/platform/platform";
import type { KeyValueStorage } from "#platform/host/key_value_storage";
import type { FileAccess } from "#platform/loading/files";
import { OwnPhone } from "#platform/phone/own/own_phone";
import { type Sheet, type SheetAnswer, SheetQueue } from "#platform/phone/own/sheets";
import type { PhoneSystem } from "#platform/phone/phone";

export class Handset {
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

  /** The game is started on it anew. */
  switchOn(language: Language, storage: KeyValueStorage, network: FileAccess): OwnPhone {
    this.sheets = new SheetQueue();
    return new OwnPhone({ system: this.system, language, storage, network, sheets: this.sheets });
  }

  private answer(answer: SheetAnswer): Promise<void> {
    this.sheets.answer(answer);
    return this.settle();
  }
}
