// The one queue in which all files come from the server. A lost connection costs them time: they are asked for again
// when it is back. What the server refuses is left to the caller.
import { platform } from "../globals";
import { type FileAccess, isForeign, PAGE, type TakeFile } from "./files";

/** As many connections as browsers open to a server: a file that waited in theirs would pass for a silent one. */
const MOST_UNDER_WAY = 6;
/** For a file whose connection breaks while the server can be reached: something on the way holds it back. */
const MOST_BREAKS = 3;
const SHORTEST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 5000;

type Options = NonNullable<Parameters<FileAccess["fetch"]>[2]> & {
  /** The player sees that it is missing: it comes before what is fetched in advance. */
  isUrgent?: boolean;
};

interface Download {
  url: string;
  done: TakeFile;
  options: Options;
  breaks: number;
}

export class Downloads {
  /** While true nothing is asked for but, now and then, whether the server can be reached. */
  isLineLost = false;
  private readonly queue: Download[] = [];
  private underWay = 0;
  /** They wait to hear whether it was the line. */
  private broken: Download[] = [];
  private pauseMs = SHORTEST_PAUSE_MS;
  /** Whatever the server answers there, it can be reached. Later a file: no other page can pass for that. */
  private landmark = PAGE;

  constructor(private readonly files: FileAccess) {}

  /** Answers like that of `FileAccess`, but never for a lost line. */
  fetch(url: string, done: TakeFile, options: Options = {}): void {
    // Other servers have connections of their own, and a phone's update needs none: they tell nothing about ours.
    if (isForeign(url) || this.files.isReplaced?.(url)) {
      this.files.fetch(url, (bytes, problem) => done(bytes, problem), options);
      return;
    }
    this.queue.push({ url, done, options, breaks: 0 });
    this.startNext();
  }

  private startNext(): void {
    while (this.broken.length === 0 && this.underWay < MOST_UNDER_WAY && this.queue.length > 0) {
      const urgent = this.queue.findIndex(({ options }) => options.isUrgent);
      const [next] = this.queue.splice(Math.max(0, urgent), 1);
      this.start(next!);
    }
  }

  private start(download: Download): void {
    this.underWay += 1;
    const take: TakeFile = (bytes, problem, isBroken) => {
      this.underWay -= 1;
      if (isBroken) this.hold(download, problem);
      else {
        if (bytes && this.landmark === PAGE) this.landmark = download.url;
        this.startNext();
        download.done(bytes, problem);
      }
    };
    this.files.fetch(download.url, take, download.options);
  }

  private hold(download: Download, problem: string): void {
    platform.log.warn(`File "${download.url}" has to wait: ${problem}`);
    this.broken.push(download);
    if (this.broken.length === 1) this.checkLine();
  }

  private checkLine(): void {
    const take: TakeFile = (_bytes, _problem, isBroken) => {
      if (!isBroken) {
        this.goOn();
        return;
      }
      this.isLineLost = true;
      platform.timers.setTimeout(() => this.checkLine(), this.pauseMs);
      this.pauseMs = Math.min(LONGEST_PAUSE_MS, this.pauseMs * 2);
    };
    this.files.fetch(this.landmark, take, { fresh: true });
  }

  private goOn(): void {
    const { broken, isLineLost } = this;
    this.broken = [];
    this.isLineLost = false;
    this.pauseMs = SHORTEST_PAUSE_MS;
    for (const download of broken) download.breaks = isLineLost ? 0 : download.breaks + 1;
    const isHopeless = ({ breaks }: Download) => breaks >= MOST_BREAKS;
    this.queue.unshift(...broken.filter((download) => !isHopeless(download)));
    this.startNext();
    for (const { done } of broken.filter(isHopeless)) {
      done(undefined, "its connection breaks each time", true);
    }
  }
}
