// Who visits with which seed. The lists' lengths share no factor, so each account meets each device in time.
import type { Account } from "../play/account";
import { withDailyMissions } from "../play/daily_missions";
import { LESSONS } from "../play/pupil";
import type { VisitOptions } from "../play/visit";
import { giveWardrobe } from "../play/wardrobe";

const dailyMissions = withDailyMissions({ status: "done", progress: 3 }, { progress: 2 }, {});
/**
 * Spread first in two of the accounts, so that what they list after it can add to it or override
 * it.
 */
const late = { rich: true, heroes: "all", items: 60, consumables: 5, offers: true } as const;

/**
 * The order is part of what a seed means: an account put in the middle moves those after it to
 * other seeds. Nine rows and two campaigners make 11, a sum that must not become a multiple of the
 * five devices.
 */
const ACCOUNTS: [string, Account | undefined][] = [
  ["a new guest", undefined],
  ["a rich admin in act 6", { ...late, act: 6, clan: "admin", edit: dailyMissions }],
  ["a player in act 2", { act: 2, items: 12, consumables: 1, offers: true }],
  [
    "a pupil in act 1",
    {
      at: LESSONS.orbs.at,
      tutorials: ["exp_sphere_loot", "exp_sphere_apply", "consumable_equip", "consumables_usage"],
      consumables: 2,
    },
  ],
  ["a rich member at the story's end", { ...late, act: 8, heroLevel: 20, clan: "member" }],
  [
    "a beggar in act 3",
    {
      act: 3,
      items: 25,
      heroLevel: 6,
      edit(player) {
        Object.assign(player, { soft: 40, hard: 3 });
        player.energy = { pve: { value: 1 }, pvp: { value: 1 } };
      },
    },
  ],
  [
    "a rich and tired loner in act 1",
    {
      act: 1,
      level: 12,
      heroLevel: 12,
      rich: true,
      items: 30,
      consumables: 3,
      // An account holds a single edit, so the daily missions have to be called from within this
      // one.
      edit(player) {
        dailyMissions(player);
        player.energy = { pve: { value: 0 }, pvp: { value: 0 } };
      },
    },
  ],
  ["a player whom a hero is about to join", { at: "arc01_step012_point001", consumables: 2 }],
  [
    "a well-dressed player before a fight with a guest",
    { at: "arc03_step001_point006", level: 12, heroLevel: 15, edit: giveWardrobe },
  ],
];

/** Of so many visits more than there are accounts. */
const CAMPAIGNERS = 2;

const DEVICES: VisitOptions[] = [
  { width: 1366, language: "en" },
  { width: 1024, language: "ru" },
  { width: 1366, language: "ru", phone: "android" },
  { width: 1024, language: "en" },
  { width: 1024, language: "en", phone: "ios" },
];

export interface Guest {
  title: string;
  account: Account | undefined;
  options: VisitOptions;
  /** Plays missions, each as a new player, and their fights to the end. */
  isCampaigner: boolean;
}

/**
 * Seed 20 falls on index 9 of 11, past the last account, and on device 0: a campaigner on the web
 * at 1366 in English. The pairs repeat after 55 seeds. A seed such as -1 or 0.5 finds no device,
 * and reading its phone throws.
 */
export function guestOf(seed: number): Guest {
  const row = ACCOUNTS[seed % (ACCOUNTS.length + CAMPAIGNERS)];
  // The new guest has no account either, so a campaigner is told by the missing row, not by an
  // undefined account.
  const [who, account] = row ?? ["one who plays his fights to the end", undefined];
  const device = DEVICES[seed % DEVICES.length]!;
  const title = `${who}, ${device.phone ?? "web"}, ${device.width}, ${device.language}`;
  return { title, account, options: { ...device, seed }, isCampaigner: !row };
}
