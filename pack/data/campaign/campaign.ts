// Makes arcs, points and missions out of the acts.

import type { HeroName } from "#game_core/balance/heroes";
import { AccountRewards } from "#game_core/campaign/account_rewards";
import { Arc } from "#game_core/campaign/arc";
import { DialogTrigger } from "#game_core/campaign/dialog_trigger";
import { FightInfo } from "#game_core/campaign/fight_info";
import { HeroUnlockType } from "#game_core/campaign/hero_unlock_type";
import { HeroesRewards } from "#game_core/campaign/heroes_rewards";
import { Mission } from "#game_core/campaign/mission";
import { Point } from "#game_core/campaign/point";
import { PointOpenConditions } from "#game_core/campaign/point_open_conditions";
import { Rewards } from "#game_core/campaign/rewards";
import { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { ArcDatabase } from "#game_core/model/databases/arc_database";
import type { MobDatabase } from "#game_core/model/databases/mob_database";
import { DialogTriggerType, PointType } from "#game_core/model/enums";
import { record } from "#game_core/model/record";
import type { DialogueId } from "../dialogues/dialogue_database";
import type { ItemDatabases } from "../items/item_databases";
import { ACTS } from "./acts";
import type { ArcRow, MissionRow } from "./arc_row";
import { Casting, powerOf } from "./casting";
import { enemiesOf } from "./enemies";
import { placeOf } from "./itinerary";
import { layOut, type PlacedPoint } from "./map";
import { MissionPictures } from "./mission_pictures";
import { Treasury } from "./treasury";

/** Ranks lift the heroes' highest level by so much at a time. */
const LEVELS_A_CAP = 5;

/**
 * The acts are turned into arcs, map points and missions in one pass, by a builder that also
 * counts the heroes won so far and notes where each dialogue plays. A point and its mission share
 * one uid, which ties the two lists together.
 */
export interface Campaign {
  arcs: ArcDatabase;
  points: Point[];
  missions: Mission[];
  /** The picture behind each dialogue. */
  places: Map<DialogueId, string>;
}

/**
 * Each call gets a new builder, because the hero count and the noted places belong to a single
 * pass.
 */
export function makeCampaign(mobs: MobDatabase, items: ItemDatabases): Campaign {
  return new CampaignBuilder(new Casting(mobs), new Treasury(items), new MissionPictures()).build();
}

class CampaignBuilder {
  private readonly campaign: Campaign = {
    arcs: new ArcDatabase(),
    points: [],
    missions: [],
    places: new Map(),
  };
  /** How many the player can choose from. */
  private heroes = 1;

  constructor(
    private readonly casting: Casting,
    private readonly treasury: Treasury,
    private readonly pictures: MissionPictures,
  ) {}

  /**
   * Runs once per builder: a second run would meet every dialogue again and throw. The acts go
   * first, as the random encounter copies a mission they made.
   */
  build(): Campaign {
    for (const act of ACTS) this.addAct(act);
    this.addRandomEncounter();
    return this.campaign;
  }

  /**
   * Points are made in the order layOut returns them. That order counts, since a hero won at one
   * mission raises the number of heroes for the missions made after it, in later acts too.
   */
  private addAct(act: ArcRow): void {
    const placed = layOut(act);
    const arc = new Arc(act.id);
    arc.arcNameKey = `name_${act.id}`;
    arc.arcDescriptionKey = `desc_${act.id}`;
    arc.pointsUids = placed.map(({ uid }) => uid);
    this.campaign.arcs.add(arc);
    for (const point of placed) this.campaign.points.push(this.makePoint(act, point));
  }

  private makePoint(act: ArcRow, placed: PlacedPoint): Point {
    const { uid, x, y, next, row, rank } = placed;
    const point = record(Point, { uid, x, y, nextPointsUids: next, dialogues: [] });
    // Compared with undefined, so that a rank of 0 would still make a gate. Gates come first and
    // get no mission or dialogue: rank 7 simply becomes accountLvl 7.
    if (rank !== undefined) {
      point.type = PointType.Gate;
      point.conditions = record(PointOpenConditions, { accountLvl: rank });
    } else if (row && "talk" in row) {
      point.type = PointType.Dialogue;
      point.dialogues = [this.play(row.talk, DialogTriggerType.POINT_ON_CLICK, placeOf(row.uid))];
    } else if (row) {
      point.type = PointType.Mission;
      point.missionUid = uid;
      const mission = this.makeMission(act, placed, row);
      this.campaign.missions.push(mission);
      // The point holds the very Rewards object of its mission, so a change to one shows in the
      // other.
      if (row.hero) point.rewards = mission.rewards;
    }
    return point;
  }

  private makeMission(act: ArcRow, { level, road, ends }: PlacedPoint, row: MissionRow): Mission {
    const { uid } = row;
    // These talks and the entrance get no trigger among the fights' dialogues; only their place is
    // noted here, which also guards them against playing twice.
    for (const talk of row.during ?? []) this.setPlace(talk, placeOf(row.uid));
    if (row.entrance) this.setPlace(row.entrance.talk, placeOf(row.uid));
    // A hero who makes an entrance counts for all fights of this mission, though he is added to
    // the running number only below. With one hero so far, the enemies are chosen for 2.
    const heroes = this.heroes + (row.entrance ? 1 : 0);
    const numbers = Array.from({ length: row.fights }, (_, index) => index + 1);
    const fights = numbers.map((number) => {
      // The fight's number is padded to two digits: the first fight of arc00_step001_point002 is
      // arc00_step001_point002_fight01.
      return record(FightInfo, {
        uid: `${uid}_fight${`${number}`.padStart(2, "0")}`,
        nameKey: "",
        descriptionKey: "",
        iconResId: "",
        fightBackgroundResId: placeOf(row.uid),
        dialogues: this.dialoguesOf(row, number),
        enemies: enemiesOf(this.casting, { act, row, number, level, road, heroes }),
      });
    });
    const income = this.treasury.payFor({ uid, act, road, level, fights: row.fights, ends });
    const account = record(AccountRewards, income.account);
    // Comes after the fights are made, so a hero without an entrance first counts in the next
    // mission. A level written in the row wins over the computed one.
    if (row.hero) {
      account.unlockedHero = joining(row.hero, row.heroLevel ?? joiningLevel(level), row.entrance);
      this.heroes++;
    }
    // "power" is set only where the row has a threat: 1 gives the rounded power of the mission's
    // level, 1.5 half as much again. Other missions leave the field out.
    return record(Mission, {
      uid,
      fights,
      rewards: record(Rewards, {
        account,
        heroes: record(HeroesRewards, { exp: income.experience }),
      }),
      energyCost: income.energy,
      iconResId: this.pictures.choose(fights),
      level,
      ...(row.threat && { power: Math.round(powerOf(level) * row.threat) }),
    });
  }

  /**
   * Gives a fight none, one or two triggers. In a mission of three fights with "before" and after:
   * { 3: … }, fight 1 gets the opening talk, fight 2 an empty list and fight 3 the closing talk.
   */
  private dialoguesOf(row: MissionRow, number: number): DialogTrigger[] {
    const place = placeOf(row.uid);
    const after = row.after?.[number];
    return [
      ...(row.before && number === 1
        ? [this.play(row.before, DialogTriggerType.FIGHT_START, place)]
        : []),
      ...(after ? [this.play(after, DialogTriggerType.FIGHT_OVER, place)] : []),
    ];
  }

  /**
   * Making the trigger and noting the place go together, so no talk started by a click or a fight
   * lacks its picture.
   */
  private play(dialogueId: DialogueId, type: DialogTriggerType, place: string): DialogTrigger {
    this.setPlace(dialogueId, place);
    return record(DialogTrigger, { type, dialogueId });
  }

  /**
   * A dialogue has one picture, so its id must be unique across all acts; a repeat stops the build
   * instead of overwriting the first place.
   */
  private setPlace(dialogueId: DialogueId, place: string): void {
    if (this.campaign.places.has(dialogueId)) throw new Error(`${dialogueId} plays twice`);
    this.campaign.places.set(dialogueId, place);
  }

  /** Its fights may stand in for one of another mission; no point leads to it. */
  private addRandomEncounter(): void {
    // Takes the second mission made, so the acts must yield at least two. Level, rewards, energy
    // cost and icon are carried over from it.
    const first = this.campaign.missions[1]!;
    const [fight] = first.fights;
    const uid = "random_encounter";
    // Only the first fight is kept, under a uid of its own. Its dialogues are emptied, or the
    // copied fight would play the story's talks again.
    this.campaign.missions.push(
      record(Mission, {
        ...first,
        uid,
        fights: [record(FightInfo, { ...fight, uid: `${uid}_fight01`, dialogues: [] })],
      }),
    );
  }
}

/** Whoever takes a newcomer along must not fall behind for it: he comes ahead, as far as the heroes' cap allows. */
function joiningLevel(level: number): number {
  // The cap is the level rounded up to the next multiple of 5: 7 gives 10, 22 gives 25, and 10
  // stays 10.
  const cap = Math.ceil(level / LEVELS_A_CAP) * LEVELS_A_CAP;
  // Up to level 5 he joins at the mission's level. Beyond that he is one level ahead, from 20 on
  // two, but not over the cap: 7 gives 8, 10 stays 10, 22 gives 24 and 24 gives 25.
  return level <= LEVELS_A_CAP ? level : Math.min(cap, level + (level < 20 ? 1 : 2));
}

/**
 * Without an entrance the unlock type is left untouched. With one, it ties the hero to fight 1 and
 * his talk, and "comes" decides whether he appears after the team or before it.
 */
function joining(hero: HeroName, level: number, entrance: MissionRow["entrance"]): UnlockedHero {
  const joined = record(UnlockedHero, { uid: `${hero}_base`, level, instanceId: 0 });
  if (!entrance) return joined;
  const { HeroUnlockTypeAfterTeam, HeroUnlockTypeBeforeTeam } = HeroUnlockType;
  const unlockType =
    entrance.comes === "after the team" ? HeroUnlockTypeAfterTeam : HeroUnlockTypeBeforeTeam;
  joined.unlockType = record(HeroUnlockType, { fightId: 1, unlockType, dialogId: entrance.talk });
  return joined;
}
