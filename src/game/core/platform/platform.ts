// Who and what this client is: its device, its player as the page names him, its language.
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import { Config } from "../config";
import { PhoneLogins } from "./phone_logins";

export type Language = "en" | "ru";

/** The player as the page or the phone knows him; `platform` is the network he comes from. */
export interface AuthData {
  platform: string | null;
  name: string;
  uid?: string;
  token?: string;
  avatar_url?: string;
  locale?: string;
}

export class Platform {
  /** Nothing on the device remembers an install: every start counts as one. */
  static isNewInstall(): boolean {
    return true;
  }

  /** Made at the first question and kept for good. */
  static getDeviceId(): string {
    const known = platform.storage.getItem("device_id");
    if (known) return known;
    const id = `${Math.floor(platform.now())}-${String(platform.random()).replace(".", "")}`;
    platform.storage.setItem("device_id", id);
    return id;
  }

  /** "" before the first login. */
  static getStoredClientId(): string {
    return platform.storage.getItem("client_id") ?? "";
  }

  static storeClientId(clientId: string | number): void {
    platform.storage.setItem("client_id", String(clientId));
  }

  /** The phone's system, or the page's own name for its portal; undefined when its profile has none. */
  static getRunningPlatform(): string | undefined {
    if (platform.phone) return platform.phone.system;
    const { profile } = platform.host;
    return profile ? profile.platform : "undefined";
  }

  static getUpdateUrl(): string {
    const running = Platform.getRunningPlatform();
    const { ios, android, web } = Config.UPDATE_URLS;
    if (running === "ios") return ios;
    return running === "android" ? android : web;
  }

  /** Names the advertisement that led to the install; pages have none. */
  static getAppsFlyerId(): string {
    if (!platform.phone) return "";
    try {
      const id = new PhoneLogins(platform.phone).getAppsFlyerId();
      platform.log.log("Got AppsFlyer ID!");
      return id;
    } catch (problem) {
      platform.log.error(describeError(problem));
      return "";
    }
  }

  /** Throws when the page names no player, or the phone's answer cannot be read. */
  static getAuthData(): AuthData {
    if (platform.phone) return signedInPlayer(new PhoneLogins(platform.phone));
    const { profile } = platform.host;
    if (!profile) throw new Error("getAuthData(): profile is null");
    const { platform: network, name, uid, token, avatar_url } = profile;
    const locale = profile.locale || Platform.getLocale();
    return { platform: network, name, uid, token, avatar_url, locale };
  }

  /** The language of all texts: the player's choice, else the page's, else the device's. */
  static getStoredLocale(): Language {
    const locale =
      platform.storage.getItem("cfg.locale") ||
      (!platform.isNative && platform.host.profile?.locale) ||
      Platform.getLocale().slice(0, 2);
    return locale === "en" || locale === "ru" ? locale : Config.DEFAULT_LANGUAGE;
  }

  static storeLocale(language: Language): void {
    platform.storage.setItem("cfg.locale", language);
  }

  static getLocale(): string {
    return platform.deviceLanguage();
  }
}

/** The networks give no proof with the id, hence the empty token. */
function signedInPlayer(logins: PhoneLogins): AuthData {
  const shared = { token: "", locale: Platform.getLocale() };
  const vk = logins.getResult("VK");
  if (vk) {
    const [user] = JSON.parse(vk).response;
    const name = user.nickname || `${user.first_name} ${user.last_name}`;
    return { platform: "VK", name, uid: String(user.id), avatar_url: user.photo_200, ...shared };
  }
  const facebook = logins.getResult("FACEBOOK");
  if (!facebook) return { platform: null, name: "Player" };
  const { name, id } = JSON.parse(facebook);
  return { platform: "FACEBOOK", name, uid: String(id), ...shared };
}
