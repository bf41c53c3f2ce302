// Makes the records of all dialogues out of the lists of who speaks.
import { Dialog } from "#game_core/campaign/dialog";
import { DialogPhrase } from "#game_core/campaign/dialog_phrase";
import { DialogDatabase } from "#game_core/model/databases/dialog_database";
import { ARC00_DIALOGUES } from "./arc00";
import { ARC01_DIALOGUES } from "./arc01";
import { ARC02_DIALOGUES } from "./arc02";
import { ARC03_DIALOGUES } from "./arc03";
import { ARC04_DIALOGUES } from "./arc04";
import { ARC05_DIALOGUES } from "./arc05";
import { ARC06_DIALOGUES } from "./arc06";
import { ARC07_DIALOGUES } from "./arc07";
import { type Checked, speakerId } from "./speakers";

/**
 * Turns short lists of speakers into full dialogue records, one phrase for each word of a list.
 * The lists of all arcs are merged into one table, whose keys serve as the type of a dialogue id
 * and whose values the compiler tests against the known speakers. For each entry the sides are
 * worked out over the whole list first, and the phrases are then built from them.
 */
const DIALOGUES = {
  ...ARC00_DIALOGUES,
  ...ARC01_DIALOGUES,
  ...ARC02_DIALOGUES,
  ...ARC03_DIALOGUES,
  ...ARC04_DIALOGUES,
  ...ARC05_DIALOGUES,
  ...ARC06_DIALOGUES,
  ...ARC07_DIALOGUES,
};

export type DialogueId = keyof typeof DIALOGUES;

// Works at compile time only: a wrong speaker turns the expected type into a "No speaker" text,
// which the list itself cannot match.
DIALOGUES satisfies { [Id in DialogueId]: Checked<(typeof DIALOGUES)[Id]> };

/** `places` names the picture behind each dialogue. */
export function makeDialogDatabase(places: ReadonlyMap<DialogueId, string>): DialogDatabase {
  const database = new DialogDatabase();
  for (const [id, speakers] of Object.entries(DIALOGUES) as [DialogueId, string][]) {
    const dialog = new Dialog(id);
    dialog.phrases = makePhrases(id, speakers.split(" "));
    const place = places.get(id);
    // Splitting a string gives at least one word, so a first phrase exists, and it alone carries
    // the picture.
    if (place) dialog.phrases[0]!.backgroundImgResId = place;
    database.add(dialog);
  }
  return database;
}

function makePhrases(dialogueId: DialogueId, speakers: readonly string[]): DialogPhrase[] {
  const sides = sidesOf(speakers);
  return speakers.map((speaker, index) => {
    const id = speakerId(speaker);
    // The number keeps ids apart when somebody speaks twice: arc00_dlg04 gives
    // arc00_dlg04_phr1_fibbet_base and arc00_dlg04_phr2_korvald_base.
    const phrase = new DialogPhrase(`${dialogueId}_phr${index + 1}_${id}`);
    phrase.phraseKey = phrase.id;
    phrase.speakerNameKey = id;
    phrase.speakerImgResId = id;
    phrase.speakerPosition = sides.get(speaker)!;
    return phrase;
  });
}

type Side = DialogPhrase["speakerPosition"];

/** Korvald stands on the left, everybody else faces whoever spoke before and stays there. */
function sidesOf(speakers: readonly string[]): Map<string, Side> {
  const sides = new Map<string, Side>([["korvald", DialogPhrase.LEFT_SPEAKER]]);
  // Before the first line nobody but he can have spoken.
  let before: Side = speakers.includes("korvald")
    ? DialogPhrase.LEFT_SPEAKER
    : DialogPhrase.RIGHT_SPEAKER;
  for (const speaker of speakers) {
    const facing =
      before === DialogPhrase.LEFT_SPEAKER ? DialogPhrase.RIGHT_SPEAKER : DialogPhrase.LEFT_SPEAKER;
    // In arc00_dlg06 daemon_medium gets the right, opposite Korvald, and fibbet the left, since
    // daemon_medium spoke just before.
    const side = sides.get(speaker) ?? facing;
    sides.set(speaker, side);
    before = side;
  }
  return sides;
}
