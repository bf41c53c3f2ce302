// What the server has to hear in the end, though it did not answer: how a fight has ended, that a mission was left,
// that a tutorial is over. It is told again until it answers, also after a reload; so a repeat must do no harm.
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { call } from "./transport";

const KEY = "server.unheard";

const PATHS = [
  "campaign/finishFight",
  "campaign/abortMission",
  "pvp/finishFight",
  "tutorials/update",
] as const;

export interface Message {
  path: (typeof PATHS)[number];
  data: object;
}

/** Once, however often it goes unheard. */
export function keepUnheard(message: Message): void {
  store([...othersThan(message), message]);
}

export function forgetUnheard(message: Message): void {
  store(othersThan(message));
}

/** `onTold` comes once each has been answered or has failed once more; at once when there is none. */
export function tellUnheard(onTold: () => void): void {
  const messages = unheard();
  let open = messages.length;
  if (open === 0) onTold();
  for (const message of messages) {
    const settle = () => --open === 0 && onTold();
    const forget = () => {
      forgetUnheard(message);
      settle();
    };
    // The server can't read it: an older version of the game has kept it.
    const isSenseless = () => Math.floor(game.session.lastStatus / 100) === 4;
    const fail = () => (isSenseless() ? forget() : settle());
    call(message.path, "POST", message.data, undefined, forget, fail, true);
  }
}

function unheard(): Message[] {
  try {
    const kept: unknown = JSON.parse(platform.storage.getItem(KEY) ?? "[]");
    return Array.isArray(kept) ? kept.filter(isMessage) : [];
  } catch {
    return [];
  }
}

function isMessage(kept: Partial<Message> | null): kept is Message {
  return PATHS.some((path) => path === kept?.path) && typeof kept?.data === "object";
}

function othersThan({ path, data }: Message): Message[] {
  const text = JSON.stringify(data);
  return unheard().filter((kept) => kept.path !== path || JSON.stringify(kept.data) !== text);
}

function store(messages: readonly Message[]): void {
  if (messages.length > 0) platform.storage.setItem(KEY, JSON.stringify(messages));
  else platform.storage.removeItem(KEY);
}
