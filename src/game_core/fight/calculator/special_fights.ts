// Which fights run by a script of their own. The first row that fits a fight decides.
import type { FightInfo } from "../../campaign/fight_info";
import type { MissionState } from "../../campaign/mission_state";
import { FightAIForemother } from "./boss_foremother/fight_ai_foremother";
import { FightAIForemotherFinal } from "./boss_foremother/fight_ai_foremother_final";
import { VictoryConditionForemother } from "./boss_foremother/victory_condition_foremother";
import { FightAIGeneralInfected } from "./boss_general/fight_ai_general_infected";
import { FightAIGeneralNormal } from "./boss_general/fight_ai_general_normal";
import { VictoryConditionGeneralInfected } from "./boss_general/victory_condition_general_infected";
import { FightAIGrausel } from "./boss_grausel/fight_ai_grausel";
import { VictoryConditionGrausel } from "./boss_grausel/victory_condition_grausel";
import { FightAIQuor01 } from "./boss_quor/fight_ai_quor01";
import { FightAIQuor02 } from "./boss_quor/fight_ai_quor02";
import { VictoryConditionQuor } from "./boss_quor/victory_condition_quor";
import { FightAIOskeltFinal } from "./bossoskelt/fight_ai_oskelt_final";
import { FightAIOskeltSpawn } from "./bossoskelt/fight_ai_oskelt_spawn";
import { VictoryConditionOskelt } from "./bossoskelt/victory_condition_oskelt";
import { VictoryCondition } from "./generic/victory_condition";
import type { IFightAI } from "./i_fight_ai";
import type { IVictoryCondition } from "./i_victory_condition";
import { FightAIPibbo } from "./special_pibbo/fight_ai_pibbo";
import { FightAIRilk01, FightAIRilk02 } from "./special_rilk/fight_ai_rilk";

export interface FightScript {
  fightAI: IFightAI;
  victoryCondition: IVictoryCondition;
}

interface SpecialFight {
  /**
   * Asked in table order until one row says yes, so it should only look at the fight and change
   * nothing.
   */
  matches(fight: FightInfo): boolean;
  /**
   * Called only for the chosen row. The mission state may be undefined, and a row that uses it has
   * to cope with that.
   */
  make(fight: FightInfo, missionState: MissionState | undefined): FightScript;
}

/**
 * The whole uid has to be equal to one of those listed; a shared beginning is not enough.
 */
const hasUid =
  (...uids: string[]) =>
  ({ uid }: FightInfo) =>
    uids.includes(uid);

/** Whether the fight's enemies include all of the first and none of the others. */
const hasEnemies =
  (wanted: string[], unwanted: string[] = []) =>
  ({ enemies }: FightInfo) => {
    // With no enemy list the optional call yields undefined, and the comparison with true turns
    // that into a plain false.
    const has = (mobId: string) => enemies?.some(({ id }) => id === mobId) === true;
    // Enemies with head1 and head2 but no head3 fit neither Oskelt row: the first refuses head2,
    // the second misses head3. An empty wanted list would fit every fight that has none of the
    // unwanted mobs.
    return wanted.every(has) && !unwanted.some(has);
  };

const ordinary = (fightAI: IFightAI): FightScript => ({
  fightAI,
  victoryCondition: new VictoryCondition(),
});

/**
 * The condition is built around the same AI object that is returned with it. A second instance
 * would leave the condition tied to a script that is not running.
 */
const foremother = (fightAI: FightAIForemother): FightScript => ({
  fightAI,
  victoryCondition: new VictoryConditionForemother(fightAI),
});

/**
 * Rows that look at enemies stand before those that look at uids, so a fight with "df_grausel"
 * gets that script even if its uid is listed further down. Scripts are built inside make, which
 * gives each fight a new AI and condition with no state left over from an earlier one.
 */
const SPECIAL_FIGHTS: readonly SpecialFight[] = [
  {
    matches: hasEnemies(["poloz_oskelt_head1"], ["poloz_oskelt_head2", "poloz_oskelt_head3"]),
    make: () => ordinary(new FightAIOskeltSpawn()),
  },
  {
    matches: hasEnemies(["poloz_oskelt_head1", "poloz_oskelt_head2", "poloz_oskelt_head3"]),
    make: () => {
      // Kept in a variable because the condition needs this very instance as well.
      const fightAI = new FightAIOskeltFinal();
      return { fightAI, victoryCondition: new VictoryConditionOskelt(fightAI) };
    },
  },
  {
    matches: hasEnemies(["df_grausel"]),
    // The only row that passes the mission state on; the others leave that argument unused.
    make: (_fight, missionState) => {
      const fightAI = new FightAIGrausel(missionState);
      return { fightAI, victoryCondition: new VictoryConditionGrausel(fightAI) };
    },
  },
  {
    matches: hasUid("arc04_step010_point003_fight01"),
    make: () => ({
      fightAI: new FightAIQuor01(),
      victoryCondition: new VictoryConditionQuor(),
    }),
  },
  {
    matches: hasUid("arc04_step010_point003_fight02"),
    make: () => ({
      fightAI: new FightAIQuor02(),
      victoryCondition: new VictoryConditionQuor(),
    }),
  },
  {
    matches: hasUid("arc04_step003_point004_fight01"),
    make: () => ordinary(new FightAIRilk01()),
  },
  {
    matches: hasUid("arc04_step003_point004_fight02"),
    make: () => ordinary(new FightAIRilk02()),
  },
  {
    matches: hasUid(
      "arc05_step009_point001_fight01",
      "arc05_step009_point001_fight02",
      "arc05_step011_point001_fight01",
      "arc05_step011_point001_fight02",
    ),
    // The flag is false for these four fights and true in the two Foremother rows below.
    make: (fight) => foremother(new FightAIForemother(false, fight)),
  },
  {
    matches: hasUid("arc05_step009_point001_fight03"),
    make: (fight) => foremother(new FightAIForemother(true, fight)),
  },
  {
    matches: hasUid("arc05_step011_point001_fight03"),
    make: (fight) => foremother(new FightAIForemotherFinal(true, fight)),
  },
  {
    matches: hasUid("arc04_step200_point009_fight03"),
    make: () => ordinary(new FightAIPibbo()),
  },
  {
    matches: hasUid("arc06_step010_point001_fight03"),
    make: () => ordinary(new FightAIGeneralNormal()),
  },
  {
    matches: hasUid("arc06_step011_point001_fight02"),
    make: () => {
      const fightAI = new FightAIGeneralInfected();
      return { fightAI, victoryCondition: new VictoryConditionGeneralInfected(fightAI) };
    },
  },
];

export function makeSpecialFight(
  fight: FightInfo,
  missionState: MissionState | undefined,
): FightScript | undefined {
  // The result is undefined when no row fits, so the caller has to bring its own script and
  // condition for such a fight.
  return SPECIAL_FIGHTS.find((special) => special.matches(fight))?.make(fight, missionState);
}
