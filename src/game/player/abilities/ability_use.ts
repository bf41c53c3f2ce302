// One use of an ability: whom it keeps busy, when it strikes and when its caster is free again.
import type { Dictionary } from "#game_core/fight/dictionary";
import { platform } from "#platform/platform";
import type { IAction } from "../actions/action";
import { wait } from "../actions/wait";
import type { TargetUnit } from "../fight_tables";
import { UnitObject } from "../objects/unit_object";
import { onNext } from "../on_next";
import { partOf } from "../visual_record";

export class AbilityUse {
  /** Those of the targets, each as often as it is aimed at. */
  readonly units: readonly UnitObject[];
  /** Busy until the ability strikes. */
  readonly held: readonly UnitObject[];
  /** The ability's own visuals. */
  readonly self: Dictionary;
  /** State that the caster's model enters by the trigger "on_" + name. */
  readonly animation: string;
  /** Set, the caster goes free. */
  isComplete = false;
  private hasLanded = false;
  private hasStruck = false;

  constructor(
    readonly caster: UnitObject,
    readonly targets: readonly TargetUnit[],
    holdsAll: boolean,
    readonly visuals: Dictionary,
    readonly abilityId: string,
  ) {
    this.units = targets.map(({ unit }) => unit);
    this.held = holdsAll ? this.units : this.units.slice(0, 1);
    const self = partOf(visuals, "self");
    if (!self) throw new Error(`Ability "${abilityId}" has no visuals of its own`);
    this.self = self;
    this.animation = self.getString("animation") ?? "attack";
  }

  /** Effects on those who are hit. */
  get target(): Dictionary | undefined {
    return partOf(this.visuals, "target");
  }

  /** A step that ends once the ability counts as complete. */
  completion(): IAction {
    return wait(() => !this.isComplete);
  }

  /** Starts the caster's animation; from then on all who take part are busy. */
  begin(animation = this.animation): void {
    UnitObject.setGroupBusy([this.caster, ...this.held], true);
    this.caster.evokeAnimTrigger(`on_${animation}`);
  }

  /** Runs the handler when the caster's blow lands. Should it fail, the fight goes on without the show. */
  onBlow(handler: () => void): void {
    onNext(this.caster.dealDamage, () => {
      this.hasLanded = true;
      try {
        handler();
      } catch (error) {
        platform.log.error(`Ability "${this.abilityId}" cannot be shown: ${error}`);
        this.strike();
        this.isComplete = true;
      }
    });
  }

  /**
   * The end of the animation completes the use, and lands a blow that was not reported before, unless
   * shots are still in the air: these land it.
   */
  endWithAnimation(hasShotsInTheAir = () => false): void {
    this.caster.waitIdleAndExec(() => {
      this.isComplete = true;
      if (!this.hasLanded && !hasShotsInTheAir()) this.caster.dealDamage.notify();
    });
  }

  /** The moment that the fight waits for: once a use, however often it is told. */
  strike(): void {
    if (this.hasStruck) return;
    this.hasStruck = true;
    this.caster.__attackSoundHitPlayer.play();
    UnitObject.setGroupBusy(this.held, false);
    this.caster.abilityUsed.notify(this.abilityId);
  }
}
