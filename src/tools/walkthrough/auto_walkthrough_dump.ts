import type { WalkingHero } from "./auto_walkthrough_fight";

/** How one fight ended. */
export class AutoWalkthroughDump {
  /** Of a fight that broke off. */
  errorLog: unknown;
  result = true;
  heroes: readonly WalkingHero[] = [];

  constructor(readonly fightUid: string) {}

  /** Fields end in ";"; an error follows the last of them. */
  toLine(): string {
    const fields = [this.fightUid, ...this.heroes.map(({ id }) => id)];
    const result = this.result ? "victory" : "defeat";
    const error = this.errorLog === undefined ? "" : String(this.errorLog);
    return `${[...fields, result].map((field) => `${field};`).join("")}${error}\n`;
  }
}
