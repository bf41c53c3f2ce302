// A small phone of our own, on which the phone's build plays in a page and in tests. It talks to our server only.
import type { KeyValueStorage } from "../../host/key_value_storage";
import type { FileAccess } from "../../loading/files";
import type { Phone, PhoneSystem } from "../phone";
import type { Device } from "./device";
import { LoginClasses } from "./login_classes";
import { OwnStore } from "./own_store";
import { OwnVideos } from "./own_videos";

const REVIEW_TEXTS = {
  en: {
    title: "Rate Norvale",
    text: "This phone is a stand-in: no store hears of it.",
    agree: "★★★★★",
  },
  ru: {
    title: "Оцените Norvale",
    text: "Это ненастоящий телефон: магазин ничего не узнает.",
    agree: "★★★★★",
  },
};

export class OwnPhone implements Phone {
  readonly system: PhoneSystem;
  readonly store: OwnStore;
  readonly videos: OwnVideos;
  readonly storage: KeyValueStorage;
  readonly files: FileAccess;
  private readonly logins: LoginClasses;

  constructor(private readonly device: Device) {
    this.system = device.system;
    this.store = new OwnStore(device);
    this.videos = new OwnVideos(device);
    this.storage = device.storage;
    this.files = device.network;
    this.logins = new LoginClasses(device);
  }

  requestReview(): void {
    const { sheets, language } = this.device;
    sheets.show({ kind: "review", ...REVIEW_TEXTS[language] }, () => {});
  }

  /** A browser chooses the moment itself. */
  collectGarbage(): void {}

  callStaticMethod(className: string, method: string, signature?: string): string {
    return this.logins.call(className, method, signature);
  }
}
