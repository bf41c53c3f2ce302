// A player who cannot keep still: aims abilities and runes, changes his mind, pauses and looks at other pages.

import { Utils } from "#game/client/fight/utils";
import { makeSelectionStyle, SelectTargetWorkflow } from "#game/player/select_target_workflow";
import type { Target } from "#game/player/target";
import { chooseAbilityId } from "#game_core/fight/ability_choice";
import { PartyLeft } from "#game_core/fight/fight_constants";
import type { Target as TargetType } from "#game_core/model/enums";
import { pick, type Random } from "#game_core/random";
import type { HeadlessPlatform } from "#platform/platform";
import type { ShownStage } from "./shown_stage";

/** Chances for each frame. */
const PRESS = 0.06;
/**
 * Rolled only in frames in which the rolls for a pause and for an ability have both failed.
 */
const RUNE = 0.004;
const PAUSE = 0.003;
/**
 * Rolled in each frame, even while a selection or a pause is open.
 */
const LOOK_AWAY = 0.001;
/**
 * Not for each frame: rolled when the time of a selection is up, to drop it instead of choosing a
 * target.
 */
const CHANGE_OF_MIND = 0.25;
/** Frames for which a selection or a pause stays open. */
const LONGEST_PAUSE = 25;

/**
 * Plays the left side by chance. Either a selection or a pause is open, not both; they share one
 * countdown, and no new press starts until it is over.
 */
export class RestlessPlayer {
  /**
   * Set by select and cleared by the workflow's own end callback, so it stays set for as long as
   * the workflow is open.
   */
  private selection: SelectTargetWorkflow | undefined;
  private isPausing = false;
  private framesLeft = 0;

  constructor(
    private readonly platform: HeadlessPlatform,
    private readonly stage: ShownStage,
    private readonly random: Random,
  ) {}

  /** Before each frame. */
  act(): void {
    // The draws come from one source in a fixed order; a draw added or moved here changes
    // everything the player does afterwards with the same seed.
    const { random } = this;
    if (random() < LOOK_AWAY) this.lookAway();
    if (this.selection || this.isPausing) {
      this.framesLeft -= 1;
      // The countdown is not renewed, so a selection that stays open is tried again in the next
      // frame.
      if (this.framesLeft <= 0) this.goOn();
    } else if (random() < PAUSE) {
      this.isPausing = true;
      this.stage.setPause(true);
      this.rest();
    } else if (random() < PRESS) this.pressAbility();
    else if (random() < RUNE) this.pressRune();
  }

  /** The browser draws no frames then, while timers go on; the first frame after it is a long one. */
  private lookAway(): void {
    this.platform.advanceMs(15_000);
    this.platform.step(15);
  }

  private rest(): void {
    // From 1 to 25 frames: a draw of 0.5 gives ceil(12.5) = 13. A draw of 0 gives 0, which ends in
    // the next frame just as 1 does.
    this.framesLeft = Math.ceil(this.random() * LONGEST_PAUSE);
  }

  private goOn(): void {
    const { selection, stage } = this;
    if (this.isPausing) {
      this.isPausing = false;
      stage.setPause(false);
    } else if (this.random() < CHANGE_OF_MIND) {
      selection?.end();
    } else {
      const target = pick(selection?.getTargets() ?? [], this.random);
      // Answers through the signal of the indicators. Without targets nothing is sent and the
      // selection stays open.
      if (target) stage.targetIndicatorsLayer.onTargetSelected.notify(target);
    }
  }

  private pressAbility(): void {
    const { calculator: calc, player } = this.stage;
    const slot = Math.floor(this.random() * 3);
    const ability = calc.field.left.units[slot]?.getPrimaryAbility();
    const caster = player.__parties[PartyLeft]![slot]!.character;
    const unit = calc.field.left.units[slot];
    // An empty slot, a missing model or a failed precondition makes the press do nothing; an
    // ability that has no precondition ends here too.
    if (!unit || !ability?.precondition?.check(calc, unit) || !caster?.hasModel()) return;
    // Chosen when the button is pressed, while the ability is used only after a target is chosen.
    const abilityId = chooseAbilityId(calc, ability);
    const targets = player.getPossibleUnitsForTarget(ability.target, caster);
    const icon = ability.getIconResourceId();
    this.select(ability.target, targets, icon, caster, () =>
      calc.useAbility(PartyLeft, slot, abilityId),
    );
  }

  private pressRune(): void {
    const { calculator: calc, player } = this.stage;
    const rune = calc.field.left.consumables.find(
      ({ isUsed, consumable }) => consumable && !isUsed,
    );
    const targeting = rune?.consumable?.getTargeting();
    if (!rune || !targeting) return;
    const targets = player.getPossibleUnitsForTarget(targeting);
    this.select(targeting, targets, undefined, undefined, () =>
      calc.useConsumable(PartyLeft, rune.index, false),
    );
  }

  private select(
    type: TargetType,
    targets: readonly Target[] | undefined,
    iconResId: string | undefined,
    caster: ConstructorParameters<typeof SelectTargetWorkflow>[3],
    use: () => void,
  ): void {
    // Without a target no workflow opens and the countdown is left alone.
    if (!targets?.length) return;
    const { stage } = this;
    this.selection = new SelectTargetWorkflow(
      targets,
      stage,
      makeSelectionStyle(Utils.isPositiveTarget(type), iconResId),
      caster,
      Utils.isAreaOfEffTarget(type),
      (chosen) => {
        // useAbility and useConsumable are given no targets, so these must be in the calculator
        // before use runs, and the former ones gone.
        stage.calculator.clearTargets();
        for (const target of chosen) {
          stage.calculator.addTarget(target.getPartyId(), target.getIndex());
        }
        use();
      },
      () => {
        this.selection = undefined;
      },
    );
    // Runs only after the field is set; an end during run then still leaves the field cleared.
    this.selection.run();
    this.rest();
  }
}
