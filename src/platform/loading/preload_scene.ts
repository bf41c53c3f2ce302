// The screen that covers the game while files arrive. It needs no files of its own.
import { contains, type Point } from "../geometry";
import { platform } from "../globals";
import { Scene } from "../nodes/scene";
import { PreloadPicture, retryButton, skipButton } from "./preload_picture";

export class PreloadScene extends Scene {
  override readonly isCover = true;
  private readonly look = PreloadPicture.create(this.getContentSize());
  private state: "new" | "loading" | "offering" | "ready" | "done" = "new";
  private missing: string[] = [];
  private offerLeftS = 0;
  private isGone = false;

  /** `givenUp` remembers what was done without before: it is tried again, but not asked about again. */
  constructor(
    private readonly urls: readonly string[],
    private readonly completion: () => void,
    private readonly givenUp = new Set<string>(),
  ) {
    super();
    if (this.look) this.setPicture(this.look.root);
  }

  override onEnter(): void {
    super.onEnter();
    this.scheduleUpdate();
    platform.input.addListener(
      {
        kind: "touch",
        onTouchBegan: () => this.state === "offering",
        onTouchEnded: (touch) => {
          const { x, y } = this.convertToNodeSpace(touch.getLocation());
          this.answerOffer({ x, y: this.height - y });
        },
      },
      this,
    );
    if (this.state === "new") this.load(this.urls);
  }

  override onExit(): void {
    super.onExit();
    platform.input.removeListenersOf(this);
  }

  /** The completion comes from here: never inside the call that asked, nor before the screen was entered. */
  override update(dt: number): void {
    if (this.state === "ready") {
      this.finish();
      return;
    }
    if (this.state === "offering") {
      this.offerLeftS -= dt;
      if (this.offerLeftS <= 0) this.goOn();
    }
    this.look?.show(platform.loader.getProgress(this.urls), dt);
  }

  /** Somebody took the screen away early: whoever waits for its completion still gets it. */
  override cleanup(): void {
    super.cleanup();
    this.isGone = true;
    if (this.state !== "loading") platform.timers.setTimeout(() => this.finish(), 0);
  }

  private finish(): void {
    if (this.state === "done") return;
    this.state = "done";
    this.completion();
  }

  private load(urls: readonly string[]): void {
    this.state = "loading";
    platform.loader.load(urls, undefined, (failed) => {
      this.missing = failed;
      const isNews = failed.some((url) => !this.givenUp.has(url));
      if (isNews && platform.loader.retryOfferS > 0 && !this.isGone) this.offerRetry();
      else this.goOn();
    });
  }

  private offerRetry(): void {
    this.state = "offering";
    this.offerLeftS = platform.loader.retryOfferS;
    this.look?.showOffer(this.missing.length);
  }

  private answerOffer(point: Point): void {
    if (this.state !== "offering") return;
    if (contains(retryButton(this.getContentSize()), point)) {
      this.look?.hideOffer();
      this.load(this.missing);
    } else if (contains(skipButton(this.getContentSize()), point)) this.goOn();
  }

  private goOn(): void {
    for (const url of this.missing) this.givenUp.add(url);
    this.look?.hideOffer();
    this.state = "ready";
    if (this.isGone) this.finish();
  }
}
