// What made-up players say in a clan's chat, in the language of the player they speak to.
import type { PlayerState } from "../player/player_state";

interface Phrases {
  greetings: readonly ((name: string) => string)[];
  thanks: readonly string[];
}

const ENGLISH: Phrases = {
  greetings: [
    (name) => `Welcome, ${name}! Make yourself at home.`,
    (name) => `Good to have you with us, ${name}. See you in the arena!`,
    (name) => `Hello, ${name}! Every fight you win in the arena lifts the whole clan.`,
  ],
  thanks: ["Thanks for having me!", "Hello, all! Glad to be here.", "At your service, chief."],
};

/** They fit men and women alike. */
const RUSSIAN: Phrases = {
  greetings: [
    (name) => `Добро пожаловать, ${name}! Будь как дома.`,
    (name) => `Хорошо, что ты с нами, ${name}. Увидимся на арене!`,
    (name) => `Привет, ${name}! Каждая твоя победа на арене поднимает весь клан.`,
  ],
  thanks: ["Спасибо, что приняли!", "Всем привет! Хорошо тут у вас.", "К вашим услугам, командир."],
};

export const phrasesFor = ({ locale }: PlayerState): Phrases =>
  locale?.toLowerCase().startsWith("ru") ? RUSSIAN : ENGLISH;
