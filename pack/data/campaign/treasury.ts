// What a mission costs and brings.
import type { AccountRewards, ConsumableReward } from "#game_core/campaign/account_rewards";
import { ItemFactory } from "#game_core/items/item_factory";
import type { Item } from "#game_core/model/items/item";
import { experienceFor } from "../hero_progression";
import { type ItemDatabases, itemUid, rarityOf } from "../items/item_databases";
import { ITEM_TYPES, type ItemType } from "../items/item_types";
import type { ArcRow } from "./arc_row";
import type { Ending, Road } from "./map";

interface Deed {
  uid: string;
  act: ArcRow;
  road: Road;
  level: number;
  fights: number;
  ends: Ending | undefined;
}

interface Income {
  energy: number;
  experience: number;
  account: AccountRewards;
}

/** The first mission pays for the first training. */
const FIRST_MISSION = "arc00_step001_point002";
const FIRST_EXPERIENCE = 100;
const FIRST_SOFT = 100;

/** The tutorial about experience orbs waits for this one. */
const FIRST_ORB_MISSION = "arc01_step004_point001";

const COMMON = ITEM_TYPES.filter((type) => rarityOf(type) === "common");
const RARE = ITEM_TYPES.filter((type) => rarityOf(type) === "rare");
const EPIC = ITEM_TYPES.filter((type) => rarityOf(type) === "epic");
const HARD_FOR_END = { step: 3, road: 10 } as const;

/** Every fourth item is a rare one. */
const RARE_EVERY = 4;
/** Neighbours in the list are alike; this way all come, each after something different. */
const STRIDE = 7;

const ORB = "xpSphere_200";
const ORB_EVERY = 7;
const RUNE_EVERY = 5;
/** By the missions' level at which a player's rank lets him use them. */
const RUNES = [
  { id: "cons_heal_1", fromLevel: 1 },
  { id: "cons_healAll_1", fromLevel: 1 },
  { id: "cons_heal_2", fromLevel: 6 },
  { id: "cons_damageAll_1", fromLevel: 6 },
  { id: "cons_dispel", fromLevel: 11 },
  { id: "cons_stasis", fromLevel: 11 },
] as const;

/** Off the main road: whoever goes everywhere gets richer, but must not outgrow his enemies. */
const BYWAY_SHARES = { experience: 1 / 12, reputation: 1 / 4 } as const;
const shareOf = (gain: keyof typeof BYWAY_SHARES, road: Road) =>
  road === "main" ? 1 : BYWAY_SHARES[gain];
const PROLOGUE_MISSIONS_A_LEVEL = 6;

/** The main road alone lets the heroes rise as fast as its missions do. */
function experienceOf({ act, road, level }: Deed): number {
  const [lowest, highest] = act.levels;
  const missions = act.road.filter((row) => "fights" in row).length;
  const missionsALevel =
    highest > lowest ? Math.floor(missions / (highest - lowest)) : PROLOGUE_MISSIONS_A_LEVEL;
  return Math.ceil((experienceFor(level) * shareOf("experience", road)) / missionsALevel);
}

/** Enough for the main road alone to bring each rank that lifts the heroes' cap before they need it. */
function reputationOf({ road, level, fights }: Deed): number {
  const forFight = level < 5 ? 15 : Math.min(48, 10 + 2 * level);
  return Math.ceil(fights * forFight * shareOf("reputation", road));
}

export class Treasury {
  private readonly factory: ItemFactory;
  private missions = 0;
  private runesGiven = 0;
  private isPastTutorials = false;
  private readonly given = new Map<readonly ItemType[], number>();

  constructor(private readonly items: ItemDatabases) {
    this.factory = new ItemFactory(items.stats);
  }

  payFor(deed: Deed): Income {
    const { uid, level, fights, ends } = deed;
    const isFirst = uid === FIRST_MISSION;
    return {
      energy: fights + Math.floor(level / 15),
      experience: isFirst ? FIRST_EXPERIENCE : experienceOf(deed),
      account: {
        softCurrency: isFirst ? FIRST_SOFT : Math.round((100 * level * (fights + 1)) / 3),
        hard: ends ? HARD_FOR_END[ends] : 0,
        reputation: reputationOf(deed),
        items: [this.nextItem(deed)],
        consumables: this.consumablesOf(deed),
      },
    };
  }

  /** A template for the preview: what the player gets is a new item of the same kind. */
  private nextItem({ level, ends }: Deed): Item {
    this.missions++;
    const types = ends === "road" ? EPIC : this.missions % RARE_EVERY === 0 ? RARE : COMMON;
    const count = this.given.get(types) ?? 0;
    this.given.set(types, count + 1);
    const uid = itemUid(types[(count * STRIDE) % types.length]!, level);
    const description = this.items.descriptions.get(uid);
    if (!description) throw new Error(`There is no item "${uid}"`);
    return this.factory.fillItem(description, 0);
  }

  /** None before the tutorials have shown what they are for. */
  private consumablesOf({ uid, level, ends }: Deed): ConsumableReward[] {
    const orbs = { consumableUid: ORB, amount: 1 + Math.floor(level / 10) };
    if (uid === FIRST_ORB_MISSION) {
      this.isPastTutorials = true;
      return [orbs];
    }
    if (!this.isPastTutorials) return [];
    const runes = RUNES.filter(({ fromLevel }) => fromLevel <= level);
    const nextRune = () => ({
      consumableUid: runes[this.runesGiven++ % runes.length]!.id,
      amount: 1,
    });
    if (ends === "road") return [nextRune(), nextRune(), orbs];
    if (this.missions % RUNE_EVERY === 0) return [nextRune()];
    return this.missions % ORB_EVERY === 0 ? [orbs] : [];
  }
}
