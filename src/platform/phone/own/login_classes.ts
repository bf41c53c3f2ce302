// The phone's classes that sign a person in to a social network and know which advertisement led to the install.
// A sign-in is kept on the phone, so it is asked for once.
import { platform } from "../../globals";
import type { Device } from "./device";

type Network = "VK" | "Facebook";

const ANDROID_CLASS = "com/tarvel/norvale/LoginHelper";
/**
 * Java method signatures: no arguments and a String back, or no arguments and nothing back. On
 * Android they are part of the key under which a method is found.
 */
const GIVES_TEXT = "()Ljava/lang/String;";
const GIVES_NOTHING = "()V";

const TEXTS = {
  en: {
    text: "Norvale asks for your name. This phone is a stand-in: no network hears of it.",
    agree: "Sign in",
    first: "Robin",
    last: "Marsh",
  },
  ru: {
    text: "Norvale просит ваше имя. Это ненастоящий телефон: соцсеть ничего не узнает.",
    agree: "Войти",
    first: "Саша",
    last: "Лесных",
  },
};

export class LoginClasses {
  private readonly methods: ReadonlyMap<string, () => string>;
  /**
   * Networks whose sheet is still open. This is held in memory only, unlike a finished sign-in.
   */
  private readonly pending = new Set<Network>();

  constructor(private readonly device: Device) {
    const methods = device.system === "ios" ? this.iosMethods() : this.androidMethods();
    this.methods = new Map(Object.entries(methods));
  }

  /**
   * On Android the key is class, method and signature run together, ending for example in
   * "LoginHelper.loginVk()V", so a wrong signature counts as a missing method. On iOS the
   * signature is dropped and "VKHelper.login" is enough. An unknown key throws.
   */
  call(className: string, method: string, signature = ""): string {
    const name = `${className}.${method}${this.device.system === "ios" ? "" : signature}`;
    const run = this.methods.get(name);
    if (!run) throw new Error(`The phone has no method ${name}`);
    return run();
  }

  private iosMethods(): Record<string, () => string> {
    return {
      "VKHelper.login": () => this.logIn("VK"),
      "VKHelper.getLoginResult": () => this.result("VK"),
      "VKHelper.getLoginState": () => this.state(),
      "FBHelper.login": () => this.logIn("Facebook"),
      "FBHelper.getLoginResult": () => this.result("Facebook"),
      "FBHelper.getLoginState": () => this.state(),
      // This one goes by the Android class name on iOS too, but without a signature.
      [`${ANDROID_CLASS}.getAppsFlyerId`]: () => this.attributionId(),
    };
  }

  private androidMethods(): Record<string, () => string> {
    return {
      [`${ANDROID_CLASS}.loginVk${GIVES_NOTHING}`]: () => this.logIn("VK"),
      [`${ANDROID_CLASS}.loginFB${GIVES_NOTHING}`]: () => this.logIn("Facebook"),
      [`${ANDROID_CLASS}.getVkLoginResult${GIVES_TEXT}`]: () => this.result("VK"),
      [`${ANDROID_CLASS}.getFBLoginResult${GIVES_TEXT}`]: () => this.result("Facebook"),
      [`${ANDROID_CLASS}.getLoginState${GIVES_TEXT}`]: () => this.state(),
      [`${ANDROID_CLASS}.getAppsFlyerId${GIVES_TEXT}`]: () => this.attributionId(),
    };
  }

  /**
   * Returns at once with an empty text; the outcome is read later through `state` and `result`. A
   * network that has an account or an open sheet is not asked for again.
   */
  private logIn(network: Network): string {
    if (this.result(network) || this.pending.has(network)) return "";
    const { sheets, storage, language } = this.device;
    const { text, agree } = TEXTS[language];
    // Marked before the sheet is shown: were the answer to come inside `show`, marking afterwards
    // would leave the network pending for good.
    this.pending.add(network);
    sheets.show({ kind: "sign_in", title: network, text, agree }, (answer) => {
      // Any answer ends the waiting. After a refusal the state can be idle while the result is
      // still empty, and a new `logIn` may ask again.
      this.pending.delete(network);
      if (answer === "agree") storage.setItem(`phone.login.${network}`, this.newAccount(network));
    });
    return "";
  }

  /**
   * The stored JSON as it was written, or an empty text while nobody is signed in.
   */
  private result(network: Network): string {
    return this.device.storage.getItem(`phone.login.${network}`) ?? "";
  }

  /**
   * One state for both networks: an open VK sheet makes the Facebook question answer "pending" as
   * well.
   */
  private state(): string {
    return this.pending.size > 0 ? "pending" : "idle";
  }

  /**
   * The two networks differ in shape: Facebook gets a flat object with the id as text and one full
   * name, VK a `response` list of one user with a numeric id and split names.
   */
  private newAccount(network: Network): string {
    const { first, last } = TEXTS[this.device.language];
    const id = randomNumber();
    if (network === "Facebook") return JSON.stringify({ id: String(id), name: `${first} ${last}` });
    const user = { id, nickname: "", first_name: first, last_name: last, photo_200: "" };
    return JSON.stringify({ response: [user] });
  }

  /**
   * Made on the first call and stored, so later calls and later runs on the same storage give the
   * same id.
   */
  private attributionId(): string {
    const { storage } = this.device;
    const id = storage.getItem("phone.attribution") ?? `install-${randomNumber()}`;
    storage.setItem("phone.attribution", id);
    return id;
  }
}

/**
 * A whole number from 1 to 1,000,000,000, as long as `random` stays below 1; the added 1 keeps out
 * 0.
 */
function randomNumber(): number {
  return 1 + Math.floor(platform.random() * 1e9);
}
