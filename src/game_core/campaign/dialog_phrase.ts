/** One line of a dialogue. */
export class DialogPhrase {
  static readonly LEFT_SPEAKER = "left";
  static readonly RIGHT_SPEAKER = "right";

  id: string;
  /** Localization key of the spoken text. */
  declare phraseKey: string;
  declare speakerNameKey: string;
  /** Portrait; absent: no speaker is shown. */
  declare speakerImgResId?: string | null;
  declare speakerPosition: "left" | "right";
  /** Picture from this phrase on; absent: the current one stays. */
  declare backgroundImgResId?: string | null;

  constructor(id: string) {
    this.id = id;
  }
}
