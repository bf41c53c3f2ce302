const MOST_CHARACTERS = 400;
const UNPRINTABLE = /[\p{Control}\p{Format}\p{Line_Separator}\p{Paragraph_Separator}]/gu;

/** One line of what a terminal only shows and never obeys. */
export function printable(text: string): string {
  const code = (sign: string) => `\\u${sign.codePointAt(0)!.toString(16).padStart(4, "0")}`;
  return text.slice(0, MOST_CHARACTERS).replace(UNPRINTABLE, code);
}
