// Which records of the catalogue and which scripts a run of fights has used so far.
import { ABILITY_TABLES } from "#game_core/balance/abilities";
import type { AbilityRow } from "#game_core/balance/ability_row";
import { CONSUMABLES } from "#game_core/balance/consumables";
import { EFFECTS } from "#game_core/balance/effects";
import { SKILLS } from "#game_core/balance/skills";
import type { Calculator } from "#game_core/fight/calculator";
import { CollectableFactType } from "#game_core/model/enums";
import type { Watcher } from "./play_fight";

/**
 * Compared with the class name of the fight's AI, so renaming such a class means renaming it here,
 * or it stays missing for good.
 */
const SCRIPTS = [
  "FightAI",
  "FightAIOskeltSpawn",
  "FightAIOskeltFinal",
  "FightAIForemother",
  "FightAIForemotherFinal",
  "FightAIGeneralNormal",
  "FightAIGeneralInfected",
  "FightAIGrausel",
  "FightAIQuor01",
  "FightAIQuor02",
  "FightAIRilk01",
  "FightAIRilk02",
  "FightAIPibbo",
];

/** The catalogue holds them, but no unit has them. */
const WITHOUT_OWNER = ["abl_hero_basic", "abl_df_ufodrone_suicide", "skill_disable_attacks"];

/**
 * Begins with everything there is to use and strikes out what it sees. One instance can watch many
 * fights in a row; what `missing` still holds at the end was never used.
 */
export class Coverage implements Watcher {
  readonly missing = new Set([
    ...ABILITY_TABLES.flatMap((table) => Object.entries<AbilityRow>(table))
      // Selectors only offer others.
      .filter(([, row]) => row.class !== "MultipleCasting")
      .map(([id]) => id),
    ...Object.keys(EFFECTS),
    ...Object.keys(SKILLS),
    ...Object.entries(CONSUMABLES)
      .filter(([, row]) => row.class !== "SphereExp")
      .map(([id]) => id),
    ...SCRIPTS,
  ]);

  constructor() {
    for (const id of WITHOUT_OWNER) this.missing.delete(id);
  }

  /**
   * Has to come before the first step, because it hooks into the trace that the steps write to.
   */
  onStart(calc: Calculator): void {
    this.missing.delete(calc.fightAI.constructor.name);
    calc.trace = (text) => {
      // "Applying skill skill_x" gives "skill_x". The match hangs on the wording of the trace: if
      // the calculator words it otherwise, these ids stay missing.
      const id = /^(?:Casting effect|Applying skill) (\S+)/.exec(text)?.[1];
      if (id) this.missing.delete(id);
    };
  }

  onStep(calc: Calculator): void {
    // Finds effects by their lying on the field, whether or not a trace line or command named
    // them.
    for (const { description } of calc.effectsManager.effects) this.missing.delete(description.id);
  }

  onCommand(command: Parameters<NonNullable<Watcher["onCommand"]>>[0]): void {
    if (command.name === "use_ability") this.missing.delete(command.args.ability_id);
    if (command.name === "apply") this.missing.delete(command.args.effect_id);
  }

  onEnd(calc: Calculator): void {
    // Runes are read from the fight's statistics, which is why they are struck out only when it is
    // over.
    for (const fact of calc.statistics.getData().get(CollectableFactType.ConsumableUsed) ?? []) {
      this.missing.delete(fact.params.get("consumable_id") ?? "");
    }
  }
}
