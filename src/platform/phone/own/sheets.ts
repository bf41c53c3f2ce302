// What a phone lays over the game: a sheet to sign in, pay, watch or rate, which a person answers.

export type SheetAnswer = "agree" | "cancel" | "fail";

export interface Sheet {
  kind: "sign_in" | "pay" | "video" | "review";
  title: string;
  text: string;
  /** On the button that agrees. */
  agree: string;
}

export interface Sheets {
  /** Answers once at most, never inside the call. Several sheets come one after another. */
  show(sheet: Sheet, done: (answer: SheetAnswer) => void): void;
}

/** Keeps the sheets in line. By itself it shows nothing: a test reads `open` and answers. */
export class SheetQueue implements Sheets {
  private readonly waiting: { sheet: Sheet; done: (answer: SheetAnswer) => void }[] = [];

  /** `onOpen` hears of each sheet whose turn has come. */
  constructor(private readonly onOpen?: (sheet: Sheet) => void) {}

  get open(): Sheet | undefined {
    return this.waiting[0]?.sheet;
  }

  show(sheet: Sheet, done: (answer: SheetAnswer) => void): void {
    this.waiting.push({ sheet, done });
    if (this.waiting.length === 1) this.onOpen?.(sheet);
  }

  answer(answer: SheetAnswer): void {
    const answered = this.waiting.shift();
    if (!answered) throw new Error("No sheet is open");
    if (this.open) this.onOpen?.(this.open);
    answered.done(answer);
  }
}
