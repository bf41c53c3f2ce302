// The page around the game: the player's profile, the portal it runs in, full screen, links.
import { platform } from "../globals";
import { runAll } from "../run_all";

interface HostProfile {
  platform: string;
  name: string;
  uid: string;
  token: string;
  avatar_url: string;
  locale: string;
  /** The player's own money and what a dollar is worth in it, where the portal has told them. */
  currency?: string;
  currency_exchange_rate?: number;
}

export interface Portal {
  kind: "VK" | "FB" | "kongregate" | "portal";
  api: object;
}

export interface HostPage {
  /** Must be there before the login. */
  profile: HostProfile | undefined;
  portal: Portal | undefined;
  openUrl(url: string): void;
  /** Not on iPhones, nor in a portal's frame that forbids it. */
  canBeFullScreen(): boolean;
  isFullScreen(): boolean;
  /** Only within a player's gesture. `onChange` also hears of all later changes. */
  requestFullScreen(onChange?: () => void): void;
  exitFullScreen(): void;
  /** Also for changes by the page's own key. Returns the way to stop listening. */
  onFullScreenChange(callback: () => void): () => void;
}

/** What the page may have put on its window. */
interface HostWindow {
  profile?: HostProfile;
  VK?: object;
  FB?: object;
  kongregate?: object;
  portal?: object;
}

/** Keeps who wants to hear of full screen; the same callback is kept once. */
abstract class ListenedPage {
  private readonly listeners = new Set<() => void>();

  onFullScreenChange(callback: () => void): () => void {
    this.listeners.add(callback);
    return () => this.listeners.delete(callback);
  }

  protected tellFullScreenChange(): void {
    runAll([...this.listeners], (listener) => listener());
  }
}

/** The page's objects are read at each call: portals set them whenever their scripts arrive. */
export class BrowserHostPage extends ListenedPage implements HostPage {
  /** `holder` goes full screen: it holds the picture and the text boxes. */
  constructor(private readonly holder: HTMLElement) {
    super();
    document.addEventListener("fullscreenchange", () => this.tellFullScreenChange());
  }

  get profile(): HostProfile | undefined {
    return hostWindow().profile;
  }

  set profile(profile: HostProfile | undefined) {
    hostWindow().profile = profile;
  }

  get portal(): Portal | undefined {
    for (const kind of ["VK", "FB", "kongregate", "portal"] as const) {
      const api = hostWindow()[kind];
      if (api) return { kind, api };
    }
    return undefined;
  }

  openUrl(url: string): void {
    // Links come from the server, too: an address that is a program must not run in our page.
    // Read by a link, since it also takes what is no address at all.
    const { protocol } = Object.assign(document.createElement("a"), { href: url });
    // Mail programs open without a window of their own, which would stay behind empty.
    if (protocol === "mailto:") window.location.href = url;
    else if (protocol === "https:" || protocol === "http:") window.open(url, "_blank", "noopener");
    else platform.log.error(`Link "${url}" is not opened: it leads to no page`);
  }

  canBeFullScreen(): boolean {
    return Boolean(document.fullscreenEnabled);
  }

  isFullScreen(): boolean {
    // Undefined where there is no full screen.
    return Boolean(document.fullscreenElement);
  }

  requestFullScreen(onChange?: () => void): void {
    if (onChange) this.onFullScreenChange(onChange);
    // Refused by the browser or not allowed in the portal's frame: the game stays as it is.
    this.holder.requestFullscreen?.().catch(() => {});
  }

  exitFullScreen(): void {
    if (this.isFullScreen()) document.exitFullscreen().catch(() => {});
  }
}

/** A page that exists only in memory. */
export class HeadlessHostPage extends ListenedPage implements HostPage {
  profile: HostProfile | undefined;
  portal: Portal | undefined;
  readonly openedUrls: string[] = [];
  offersFullScreen = true;
  private isFull = false;

  openUrl(url: string): void {
    this.openedUrls.push(url);
  }

  canBeFullScreen(): boolean {
    return this.offersFullScreen;
  }

  isFullScreen(): boolean {
    return this.isFull;
  }

  requestFullScreen(onChange?: () => void): void {
    if (onChange) this.onFullScreenChange(onChange);
    this.change(true);
  }

  exitFullScreen(): void {
    this.change(false);
  }

  private change(isFull: boolean): void {
    if (isFull === this.isFull) return;
    this.isFull = isFull;
    this.tellFullScreenChange();
  }
}

function hostWindow(): HostWindow {
  return window as unknown as HostWindow;
}
