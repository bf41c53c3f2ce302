// The first fight with a healing rune: an enemy's blow is made to hurt, and the player heals the wound.
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { DamageCalculator, type DamageValue } from "#game_core/fight/damage_calculator";
import { PartyRight } from "#game_core/fight/fight_constants";
import type { Unit } from "#game_core/fight/unit";
import type { Random } from "#game_core/random";
import { game } from "../../../globals";
import type { Target } from "../../../player/target";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import { InfoPopup } from "../../ui/popups/info_popup";
import { pulse } from "../../ui/tutorial/highlight";
import { FightStep, makeFightSpeech } from "./fight_step";
import { Tutorial } from "./tutorial";
import { makeTooltip } from "./tutorial_step";

/**
 * Makes one enemy blow cost a fixed share of health, then walks the player through choosing a
 * healing rune and a hero to heal. The first step acts as the global damage rule and hands the
 * rule back at the first enemy strike. The next two look the rune up through `findRune`, each at
 * its own moment, because the fight runs on between them and slots may change. Abilities are
 * disabled in the second step and come back when the whole run ends.
 */
const HEALING_RUNES = ["cons_heal_1", "cons_heal_2", "cons_healAll_1"];
const DARKENING = "textures_ui:hl_darkening_bg";
/** Of the hero's whole health. */
const WOUND = 0.3;

/**
 * A slot's id may be null or undefined; such a slot counts as not healing.
 */
const isHealing = (id: string | null | undefined) => HEALING_RUNES.includes(id ?? "");

export class ConsumableUsageTutorial extends Tutorial {
  static readonly __makeFibbetModal = makeFightSpeech;

  readonly id = "consumables_usage";
  protected override readonly isSkippable = true;
  protected override readonly steps = [
    ConsumableUsageTutorialStep01,
    ConsumableUsageTutorialStep02,
    ConsumableUsageTutorialStep03,
    ConsumableUsageTutorialStep05,
    ConsumableUsageTutorialStep06,
  ];

  /**
   * One filled slot is enough, but a healing rune with a `number` of 0 does not count.
   */
  static canStart(): boolean {
    const slots = game.Profile.getConsumables().getEquippedConsumablesSlots();
    return slots.some(({ id, number }) => isHealing(id) && number > 0);
  }
}

/** The first healing rune that is still at hand: the player may have been quicker than the guide. */
function findRune(scene: FightScene, root: Widget): { block: Widget; button: Button } {
  // Slots count from 0 and their blocks from 1: slot 0 belongs to `consumable_block_1`.
  for (const [index, slot] of scene.__consumables.entries()) {
    const block = root.requireChild(`consumable_block_${index + 1}`, Widget);
    const button = block.requireChild("btn_consumable", Button);
    if (isHealing(slot.getConsumableId()) && button.isEnabled()) return { block, button };
  }
  throw new Error("No healing rune is left in the slots");
}

/** It is the fight's damage rule until an enemy strikes. */
class ConsumableUsageTutorialStep01 extends FightStep {
  protected override readonly name = "player_hero_attacked";

  protected play(): void {
    this.setDamageRule(this);
    this.hidePauseButton();
  }

  /**
   * Blows of the player's side go through the default formula and leave the rule in place, so the
   * step can wait through several of them.
   */
  calculateDamage(attacker: Unit, target: Unit, random: Random): DamageValue {
    if (attacker.getPartyId() !== PartyRight) {
      return DamageCalculator.calculateDamageDefaultImpl(attacker, target, random);
    }
    // Handed back before the blow is even returned. The step lives on until 700 ms after the
    // landing, and a second enemy blow in that time must not get the fixed wound too.
    DamageCalculator.setImplementation(undefined);
    this.whenBlowLands(attacker, () => this.after(700, this.complete));
    // Taken from the maximum, not from what is left: a hero with a maximum of 1000 gets a value of
    // 300, at 1000 health or at 400.
    const value = WOUND * target.getMaxHealth();
    return { value, criticalModifier: 2, randomModifier: 0, incomeDamageModifier: 0 };
  }
}

class ConsumableUsageTutorialStep02 extends FightStep {
  protected override readonly name = "fibbet_first_tip";

  protected play(): void {
    const { scene } = this;
    // Bound to the whole run, not to this step: the abilities have to stay disabled while the
    // later steps have the rune and its target chosen.
    this.wholeRun.onEnd(() => scene.setAbilitiesSlotsEnabled(true));
    this.interrupt(makeFightSpeech("tutorial_consumables_selection_text"), () => {
      // Called just for its throw. The guide may have waited for a free moment, and if the rune
      // was used meanwhile, the step fails here before the abilities are disabled.
      findRune(scene, this.root);
      scene.setAbilitiesSlotsEnabled(false);
      this.dimField(DARKENING);
    });
  }
}

class ConsumableUsageTutorialStep03 extends FightStep {
  protected override readonly name = "select_consumable";

  protected play(): void {
    const { block, button } = findRune(this.scene, this.root);
    const ring = block.requireChild("consumable_hl", Widget);
    // The pause ends with the step, so the click on the rune also lets the fight run again.
    this.pause();
    this.allowOnly(block);
    this.needsControl(button);
    this.reveal(ring);
    pulse(ring);
    const tooltip = makeTooltip("tutorial_consumables_selection_tooltip", "0.4vh");
    this.point(tooltip, block, InfoPopup.TailBottom);
    this.dimField(DARKENING);
    this.on(button.onClicked, this.complete);
  }
}

/** The choice of the hero keeps the abilities disabled. A second tap on the rune takes it back. */
class ConsumableUsageTutorialStep05 extends FightStep {
  protected override readonly name = "consumable_used";

  protected play(): void {
    const { scene } = this;
    this.on(scene.targetSelected, this.complete);
    this.giveUpWhen("the rune was taken back", () => !scene.isSelectionActive());
    const targets = scene.getSelectTargetWorkflow()?.getTargets() ?? [];
    // Sorted by share of health, so 0.4 comes before 0.9; equals keep their order. Without targets
    // there is no tip, and the step still waits for a choice.
    const [weakest] = targets.toSorted((one, other) => this.healthOf(one) - this.healthOf(other));
    if (weakest) this.pointAtTargets([weakest], "tutorial_consumables_targeting_text", "0.3vw");
  }

  /**
   * A hero without a unit on the left field counts as full, so he is not preferred to a wounded
   * one.
   */
  private healthOf(hero: Target): number {
    return this.scene.calculator.field.left.getUnit(hero.getIndex())?.getNormalizedHealth() ?? 1;
  }
}

class ConsumableUsageTutorialStep06 extends FightStep {
  protected override readonly name = "fibbet_last_spich";

  protected play(): void {
    const guide = makeFightSpeech("tutorial_consumables_last_tip");
    this.after(2000, () => this.interrupt(guide, () => this.dimField(DARKENING)));
  }
}
