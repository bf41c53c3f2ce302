// Our own phone's videos: a sheet stands for the film, and our server is told of one that was watched.
import { platform } from "../../globals";
import type { VideoListener, Videos } from "../videos";
import { askTestService } from "./ask_test_service";
import type { Device } from "./device";

const TEXTS = {
  en: {
    title: "Video",
    text: "This phone is a stand-in: a video would play here.",
    agree: "Watch to the end",
  },
  ru: {
    title: "Видео",
    text: "Это ненастоящий телефон: здесь шёл бы ролик.",
    agree: "Досмотреть",
  },
};
/** The server rewards a view once, however often it hears of it. */
const REWARD_TRIES = 3;

export class OwnVideos implements Videos {
  private listener: VideoListener = {};
  private customId: string | undefined;
  /** Once the server has videos, it has them for every location and never runs out. */
  private isReady = false;

  constructor(private readonly device: Device) {}

  cache(location: string): void {
    askTestService("videos/available", undefined, (answer) => {
      this.isReady = answer !== undefined;
      if (this.isReady) this.listener.cached?.(location);
      else this.listener.failedToLoad?.(location, "There are no videos");
    });
  }

  isAvailable(): boolean {
    return this.isReady;
  }

  setListener(listener: VideoListener): void {
    this.listener = listener;
  }

  setCustomId(id: string): void {
    this.customId = id;
  }

  show(location: string): void {
    const { customId, device } = this;
    this.customId = undefined;
    platform.timers.setTimeout(() => this.listener.displayed?.(location), 0);
    device.sheets.show({ kind: "video", ...TEXTS[device.language] }, (answer) => {
      if (answer === "agree") this.reward(location, customId);
      else if (answer === "cancel") this.close(location);
      else this.listener.failedToLoad?.(location, "The video broke off");
    });
  }

  /** The game hears of the reward when the server has given it. */
  private reward(location: string, customId: string | undefined): void {
    const end = (isRewarded: boolean) => {
      if (isRewarded) this.listener.rewarded?.(location, 1);
      this.close(location);
    };
    if (customId === undefined) {
      end(true);
      return;
    }
    const viewId = `${platform.now()}-${platform.random()}`;
    // No video network vouches for the view: the game's own proof of its player does.
    const clientId = platform.storage.getItem("client_id") ?? "";
    const tell = (triesLeft: number) =>
      askTestService("videos/reward", { viewId, customId, clientId }, (answer) => {
        if (!answer && triesLeft > 1) tell(triesLeft - 1);
        else end(answer !== undefined);
      });
    tell(REWARD_TRIES);
  }

  private close(location: string): void {
    this.listener.dismissed?.(location);
    this.listener.closed?.(location);
  }
}
