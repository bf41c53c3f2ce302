// The phone's rewarded videos. A location names a place in the game; all reports come later, never inside a call.

export interface VideoReports {
  cached(location: string): void;
  shouldDisplay(location: string): void;
  displayed(location: string): void;
  /** It has left the screen, watched or not. */
  dismissed(location: string): void;
  /** The game is in front again. */
  closed(location: string): void;
  clicked(location: string): void;
  /** Watched to its end. May come before or after `closed`. */
  rewarded(location: string, reward: number): void;
  failedToLoad(location: string, error: string): void;
  failedToRecordClick(location: string, error: string): void;
  confirmation(): void;
  storeCompleted(): void;
}

export type VideoListener = Partial<VideoReports>;

export interface Videos {
  /** Gets a video ready. */
  cache(location: string): void;
  isAvailable(location: string): boolean;
  /** One for the whole game: in place of the one before. */
  setListener(listener: VideoListener): void;
  /** Goes to the server with the next video's reward, and says whose it is. */
  setCustomId(id: string): void;
  show(location: string): void;
}
