// Gives every phrase of the dialogue database its line of the screenplays.
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { ARCS } from "../bundles";
import { makeDialogDatabase } from "../data/dialogues/dialogue_database";
import { speakerId } from "../data/dialogues/speakers";
import { readStory } from "./read_story";

/** Phrases and screenplays must agree line by line on who speaks. */
export function makeDialogueTexts(): Record<"en" | "ru", Record<string, string>> {
  // readStory refuses a dialogue that stands twice in one file; across files, the later arc in
  // ARCS replaces the earlier.
  const lines = new Map(
    ARCS.flatMap((arc) => {
      const file = `${arc}.txt`;
      return [...readStory(file, readFileSync(join(import.meta.dirname, file), "utf8"))];
    }),
  );
  const texts = { en: {} as Record<string, string>, ru: {} as Record<string, string> };
  for (const { id, phrases } of makeDialogDatabase(new Map()).map.values()) {
    // A dialogue without a script gets no lines, so the comparison below reports it as soon as it
    // has phrases.
    const script = lines.get(id) ?? [];
    const speakers = script.map((line) => speakerId(line.speaker)).join(" ");
    const expected = phrases.map((phrase) => phrase.speakerNameKey).join(" ");
    // Comparing the whole row of speakers also catches a missing or surplus line. The lookups by
    // index below rely on this, since they take for granted a script line for each phrase.
    if (speakers !== expected) {
      throw new Error(`In dialogue "${id}" should speak: ${expected}; do speak: ${speakers}`);
    }
    for (const [index, { phraseKey }] of phrases.entries()) {
      texts.en[phraseKey] = script[index]!.en;
      texts.ru[phraseKey] = script[index]!.ru;
    }
  }
  return texts;
}
