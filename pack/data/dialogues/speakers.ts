// Who may speak in a dialogue.
import type { HeroName } from "#game_core/balance/heroes";

/** Friends whose ids end in "_base". */
type Friend = HeroName | "fibbet";

type Other =
  | "chosen"
  | "comunicator"
  | "cx_deepOne"
  | "daemon_bossFibbet"
  | "daemon_medium"
  | `dark_${HeroName}`
  | "df_grausel"
  | "df_soldier"
  | "df_vakrin"
  | "fibbet_affected"
  | "god_light"
  | "plagSolider_elite"
  | "plagSolider_general"
  | "plagSolider_generalInfected"
  | "plagSolider_medium"
  | "plagueSoldier_small";

type Speaker = Friend | Other;

const OTHERS: ReadonlySet<string> = new Set<Other>([
  "chosen",
  "comunicator",
  "cx_deepOne",
  "daemon_bossFibbet",
  "daemon_medium",
  "df_grausel",
  "df_soldier",
  "df_vakrin",
  "fibbet_affected",
  "god_light",
  "plagSolider_elite",
  "plagSolider_general",
  "plagSolider_generalInfected",
  "plagSolider_medium",
  "plagueSoldier_small",
]);

/** The list itself when it holds speakers only, else a text that names the first wrong one. */
export type Checked<
  List extends string,
  Rest extends string = List,
> = Rest extends `${infer First} ${infer Others}`
  ? First extends Speaker
    ? Checked<List, Others>
    : `No speaker: ${First}`
  : Rest extends Speaker
    ? List
    : `No speaker: ${Rest}`;

/** Id of the portrait, and key of the name. */
export const speakerId = (speaker: string): string =>
  OTHERS.has(speaker) || speaker.startsWith("dark_") ? speaker : `${speaker}_base`;
