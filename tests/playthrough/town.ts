// What he does beside the story: shop, arena, clan and the missions of the day.

import { DailyMissionsService } from "#game/client/meta/daily_missions/daily_missions_service";
import { stockOf } from "#game/client/meta/stock";
import { game } from "#game/globals";
import { Feature } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { CONTAINERS, SPHERE_PACKS } from "#server/world/shop_goods";
import { RUNES } from "../campaign/career";
import { findOpponent, inLobby } from "../play/arena";
import type { Target } from "../play/sight/target";
import type { Guest } from "./guest";
import { savingsFor } from "./training";

/**
 * Must match the clan's name as the search shows it, since the name itself is the button that
 * visitClan opens.
 */
const CLAN = "Lanterns of Norvale";
const LONGEST_ADMISSION_S = 120;

const isOpen = (feature: Feature) => !game.UnlockFeatureInfoService.isFeatureLocked(feature);

/**
 * Joins both currencies into one string, so a single comparison notices a change in either. With
 * 500 gold and 20 crystals it reads "500 20".
 */
function purse(): string {
  const { softCurrency, hardCurrency } = game.Profile.getResources();
  return `${softCurrency} ${hardCurrency}`;
}

/**
 * Finds a card by the goods in its tag. A uid goes before an id, so goods that carry both are
 * found by uid alone, and a card without a tag matches nothing.
 */
const cardOf = (id: string): Target => ({
  where(card) {
    const goods = card.getTag() as { id?: string; uid?: string } | undefined;
    return (goods?.uid ?? goods?.id) === id;
  },
});

/**
 * Buys one piece and goes back to the map. Success is told by the purse: if neither currency has
 * changed after the tap, it throws. The goods must therefore cost something, as a free one would
 * count as not sold.
 */
async function buy(guest: Guest, tab: string, id: string): Promise<void> {
  await guest.open("btn_shop", tab);
  await guest.reach(cardOf(id));
  await guest.look();
  const before = purse();
  await guest.open("btn_buy_with_cost");
  if (purse() === before) throw new Error(`${id} is not sold\n${guest.visitor.describe()}`);
  // A purchase is confirmed in the same kind of dialog that tells a refusal.
  if (guest.visitor.shows("btn_close")) await guest.visitor.tap("btn_close");
  await guest.toMap();
}

/** One of each kind that has a slot, as far as the crystals go. The preview fills the slots by itself. */
export async function buyRunes(guest: Guest): Promise<void> {
  if (!isOpen(Feature.Runes)) return;
  // An id in RUNES that the database lacks breaks the filter below, so the two lists must agree.
  const runes = RUNES.map((id) => game.ConsumablesDatabase.getConsumable(id)!)
    .filter(({ requiredAccLvl }) => requiredAccLvl <= game.Profile.getAccountLvl())
    .slice(0, game.UnlockFeatureInfoService.getConsumablesSlotsNumber());
  for (const { id, cost } of runes) {
    // Stock and crystals are read anew for each rune, because the purchase before has lowered
    // them. One that is too dear is passed over without ending the loop, since a later one may be
    // cheaper.
    if (stockOf(id) > 0 || cost > game.Profile.getResources().hardCurrency) continue;
    await buy(guest, "shop_consumables", id);
  }
}

/** Orbs, and a container for the team's level, with the gold that the trainings leave. */
export async function goShopping(guest: Guest, team: readonly PlayerHero[]): Promise<void> {
  // The weakest hero decides: with levels 5, 7 and 9 the container may be of level 5 at most. Of
  // those that fit, the last in the list is taken.
  const level = Math.min(...team.map(({ levelId }) => levelId));
  const container = CONTAINERS.findLast((one) => one.price.type === "soft" && one.level <= level);
  const wishes = { shop_exp_spheres: SPHERE_PACKS[0], shop_containers: container };
  for (const [tab, goods] of Object.entries(wishes)) {
    // Half of the savings is one training for each hero. If two trainings cost 100 and 150,
    // savingsFor gives 500, so of 600 gold 350 are free to spend. Gold is read again on each turn,
    // as the first purchase may have used it up.
    const gold = game.Profile.getResources().softCurrency - savingsFor(team) / 2;
    if (goods && goods.price.count <= gold) await buy(guest, tab, goods.uid);
  }
}

/**
 * Starts a fight without playing it to its end: it is enough that the fight scene comes up. The
 * leaderboard is opened from the map afterwards.
 */
export async function fightInArena(guest: Guest): Promise<void> {
  if (!isOpen(Feature.Arena) || game.Profile.getResources().pvpEnergy === 0) return;
  await guest.open("btn_arena");
  await findOpponent(guest.visitor);
  await guest.look();
  await guest.visitor.tap(inLobby("btn_fight"));
  await guest.visitor.isOn("FightScene");
  await guest.toMap();
  await guest.open("btn_leaderboard");
  await guest.toMap();
}

/** Asks to be let in if he is in none, and says a word. */
export async function visitClan(guest: Guest): Promise<void> {
  if (!isOpen(Feature.Clans)) return;
  const { visitor } = guest;
  await guest.open("btn_clans");
  if (!game.PlayerEntity.clanId) {
    await guest.open(CLAN);
    await guest.open("btn_join");
    // The clan's answer comes later than the tap, so he waits until his own entity has a clan. If
    // none comes within the limit, the run ends with this message.
    await visitor.until(() => game.PlayerEntity.clanId, "Nobody lets him in", LONGEST_ADMISSION_S);
    await guest.look();
    await guest.open({ text: "OK" });
  }
  await visitor.tap("chat_bookmark");
  await visitor.type(`Rank ${game.Profile.getAccountLvl()}!`, { enter: true });
  await guest.look();
  await guest.toMap();
}

export async function collectDailyRewards(guest: Guest): Promise<void> {
  // Counted before the first reward is taken, so the number of taps below stays fixed even when a
  // collected mission changes its status.
  const done = game.services.dailyMissionsService
    .getCurrentMissions()
    .filter(({ status }) => status === DailyMissionsService.MissionStatusCompleted);
  if (done.length === 0) return;
  await guest.visitor.tap("player_info");
  await guest.carryOn();
  for (const _ of done) await guest.open("btn_collect");
  await guest.toMap();
}
