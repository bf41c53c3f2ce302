// Checks what comes from outside and gives it its type. A request that does not have its shape is
// answered with status 400 and changes nothing.

export class BadRequest extends Error {
  readonly statusCode = 400;
}

/** Returns the value with its type, or throws. `path` names the place in errors. */
export type Shape<T> = (value: unknown, path: string) => T;
export type Read<S> = S extends Shape<infer T> ? T : never;

const MAX_ID = Number.MAX_SAFE_INTEGER;

function wrong(path: string, expected: string): BadRequest {
  return new BadRequest(`${path} must be ${expected}`);
}

export const bool: Shape<boolean> = (value, path) => {
  if (typeof value !== "boolean") throw wrong(path, "true or false");
  return value;
};

/** Half of a sign that takes two characters, as a cut text may end with: it could be written nowhere. */
const HALF_SIGNS = /\p{Surrogate}/gu;

export function text(maxLength: number): Shape<string> {
  return (value, path) => {
    if (typeof value !== "string" || value.length > maxLength) {
      throw wrong(path, `a text of up to ${maxLength} characters`);
    }
    return value.replace(HALF_SIGNS, "\ufffd");
  };
}

const BREAKS = /[\t-\r\x85\u2028\u2029]+/g;
/** Control signs, those that turn the direction of writing, and those that show as nothing. */
const UNSEEN_SIGNS = /[\p{Control}\p{Format}\p{Default_Ignorable_Code_Point}\u2800]/u;

/** An emoji with the unseen signs that give it its colours and join it to the next one. */
const EMOJI =
  /\p{Extended_Pictographic}\p{Emoji_Modifier}?\ufe0f?(?:\u200d(?=\p{Extended_Pictographic}))?|[\d#*]\ufe0f\u20e3/u;
const EMOJI_OR_UNSEEN = new RegExp(`(${EMOJI.source})|${UNSEEN_SIGNS.source}`, "gu");

/** What a player has written for others to read: one line that holds only what can be seen. */
export function shownText(maxLength: number): Shape<string> {
  return (value, path) =>
    text(maxLength)(value, path).replace(BREAKS, " ").replace(EMOJI_OR_UNSEEN, "$1");
}

const letters = new Intl.Segmenter();

/** Without the blanks around it. A flag, a joined emoji or an accented letter at the end stays whole or goes. */
export function cutText(written: string, mostCodePoints: number): string {
  const text = written.trim();
  const { length } = [...text].slice(0, mostCodePoints).join("");
  return text.slice(0, letters.segment(text).containing(length)?.index).trimEnd();
}

/** Key of a record in the game's data. */
export const uid = text(100);

export function int(min: number, max = MAX_ID): Shape<number> {
  return (value, path) => {
    if (!Number.isSafeInteger(value) || Number(value) < min || Number(value) > max) {
      throw wrong(path, `a whole number from ${min} to ${max}`);
    }
    return Number(value);
  };
}

/** Our own ids are whole numbers from 1 up; −1 is the client's word for one that it does not know. */
export const id = int(-1);

/** Queries carry everything as text. */
export const idText: Shape<number> = (value, path) => {
  if (typeof value !== "string" || !/^\d{1,15}$/.test(value)) throw wrong(path, "an id");
  return Number(value);
};

/** Whatever it is, nothing reads it. */
export const ignored: Shape<undefined> = () => undefined;

export function optional<T>(shape: Shape<T>): Shape<T | undefined> {
  return (value, path) => (value === undefined || value === null ? undefined : shape(value, path));
}

export function nullable<T>(shape: Shape<T>): Shape<T | null> {
  return (value, path) => (value === undefined || value === null ? null : shape(value, path));
}

export function list<T>(item: Shape<T>, maxLength: number): Shape<T[]> {
  return (value, path) => {
    if (!Array.isArray(value) || value.length > maxLength) {
      throw wrong(path, `a list of up to ${maxLength}`);
    }
    return value.map((entry, index) => item(entry, `${path}[${index}]`));
  };
}

type Fields = Readonly<Record<string, Shape<unknown>>>;

/** Fields that it does not name are left out. */
export function object<F extends Fields>(fields: F): Shape<{ [K in keyof F]: Read<F[K]> }> {
  return (value, path) => {
    if (typeof value !== "object" || value === null) throw wrong(path, "a record");
    const read = Object.entries(fields).map(([name, shape]) => {
      const field = Object.hasOwn(value, name)
        ? (value as Record<string, unknown>)[name]
        : undefined;
      return [name, shape(field, path ? `${path}.${name}` : name)];
    });
    return Object.fromEntries(read) as { [K in keyof F]: Read<F[K]> };
  };
}

export const price = object({ soft: int(0), hard: int(0) });
