// The phone's own classes, which sign the player in to a social network.
import type { Phone } from "#platform/phone/phone";

export type SocialNetwork = "VK" | "FACEBOOK";

const ANDROID_CLASS = "com/tarvel/norvale/LoginHelper";
const GIVES_TEXT = "()Ljava/lang/String;";
const GIVES_NOTHING = "()V";

const NAMES = {
  VK: { iosClass: "VKHelper", login: "loginVk", result: "getVkLoginResult" },
  FACEBOOK: { iosClass: "FBHelper", login: "loginFB", result: "getFBLoginResult" },
};

export class PhoneLogins {
  constructor(private readonly phone: Phone) {}

  logIn(network: SocialNetwork): void {
    this.call(network, "login", NAMES[network].login, GIVES_NOTHING);
  }

  /** JSON text; empty while the player is not signed in. */
  getResult(network: SocialNetwork): string {
    return this.call(network, "getLoginResult", NAMES[network].result, GIVES_TEXT);
  }

  /** False once a login has been answered, cancelled or has failed. */
  isPending(network: SocialNetwork): boolean {
    return this.call(network, "getLoginState", "getLoginState", GIVES_TEXT) === "pending";
  }

  getAppsFlyerId(): string {
    return this.phone.callStaticMethod(ANDROID_CLASS, "getAppsFlyerId", GIVES_TEXT);
  }

  private call(network: SocialNetwork, ios: string, android: string, signature: string): string {
    return this.phone.system === "ios"
      ? this.phone.callStaticMethod(NAMES[network].iosClass, ios)
      : this.phone.callStaticMethod(ANDROID_CLASS, android, signature);
  }
}
