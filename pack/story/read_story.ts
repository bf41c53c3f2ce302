// Reads the screenplays of the acts, one file an act:
//
//   # arc00_dlg03
//   korvald: Lead on, and stay where I can see you.
//       Веди. И держись на виду.

export interface Line {
  speaker: string;
  en: string;
  ru: string;
}

export type Story = ReadonlyMap<string, readonly Line[]>;

export function readStory(fileName: string, text: string): Story {
  const story = new Map<string, Line[]>();
  let dialogue: Line[] | undefined;
  for (const [index, row] of text.split("\n").entries()) {
    const wrong = (problem: string) => new Error(`${fileName}:${index + 1}: ${problem}: ${row}`);
    const last = dialogue?.at(-1);
    if (row.startsWith("# ")) {
      const id = row.slice(2);
      if (story.has(id)) throw wrong("this dialogue stands here twice");
      dialogue = [];
      story.set(id, dialogue);
    } else if (row.startsWith("    ")) {
      if (!last || last.ru) throw wrong("no English line before this Russian one");
      last.ru = row.trim();
    } else if (row) {
      const [, speaker, en] = /^(\w+): (.+)$/.exec(row) ?? [];
      if (!dialogue || !speaker || !en) throw wrong('expected "speaker: line"');
      if (last && !last.ru) throw wrong("the line before has no Russian text");
      dialogue.push({ speaker, en, ru: "" });
    }
  }
  return story;
}
