// A small phone of our own, on which the phone's build plays in a page and in tests. It talks to our server only.
import type { KeyValueStorage } from "../../host/key_value_storage";
import type { FileAccess } from "../../loading/files";
import type { Phone, PhoneSystem } from "../phone";
import type { Device } from "./device";
import { LoginClasses } from "./login_classes";

export class OwnPhone implements Phone {
  readonly system: PhoneSystem;
  readonly storage: KeyValueStorage;
  readonly files: FileAccess;
  private readonly logins: LoginClasses;

  constructor(device: Device) {
    this.system = device.system;
    this.storage = device.storage;
    this.files = device.network;
    this.logins = new LoginClasses(device);
  }

  callStaticMethod(className: string, method: string, signature?: string): string {
    return this.logins.call(className, method, signature);
  }
}
