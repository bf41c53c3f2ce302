// What the server has to hear in the end, though it did not answer: that a mission was left, that a tutorial is
// over. It is told again until it answers, also after a reload; so a repeat must do no harm.
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { call } from "./transport";

const KEY = "server.unheard";

interface Message {
  path: "campaign/abortMission" | "tutorials/update";
  data: object;
}

export function keepUnheard(path: Message["path"], data: object): void {
  store([...unheard(), { path, data }]);
}

/** `onTold` comes once each has been answered or has failed once more; at once when there is none. */
export function tellUnheard(onTold: () => void): void {
  const messages = unheard();
  let open = messages.length;
  if (open === 0) onTold();
  for (const { path, data } of messages) {
    const settle = () => --open === 0 && onTold();
    const forget = () => {
      const told = JSON.stringify(data);
      store(unheard().filter((kept) => kept.path !== path || JSON.stringify(kept.data) !== told));
      settle();
    };
    // The server can't read it: an older version of the game has kept it.
    const isSenseless = () => Math.floor(game.session.lastStatus / 100) === 4;
    const fail = () => (isSenseless() ? forget() : settle());
    call(path, "POST", data, undefined, forget, fail, true);
  }
}

function unheard(): Message[] {
  return JSON.parse(platform.storage.getItem(KEY) ?? "[]");
}

function store(messages: readonly Message[]): void {
  if (messages.length > 0) platform.storage.setItem(KEY, JSON.stringify(messages));
  else platform.storage.removeItem(KEY);
}
