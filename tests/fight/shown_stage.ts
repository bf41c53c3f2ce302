import { Event } from "#engine/events/event";
import type { SelectionStage } from "#game/player/select_target_workflow";
import type { Target } from "#game/player/target";
import { FightPitch } from "#game/player/testing/fight_pitch";

/** The field of a shown fight; its markers can be tapped by code. */
export class ShownStage extends FightPitch implements SelectionStage {
  readonly targetSelected = new Event("fight.target_selected");
  readonly targetIndicatorsLayer = {
    onTargetSelected: new Event<[target: Target]>("fight.tapped"),
    markTargets() {},
    unmarkTargets() {},
  };
  /** The caller drives playback and simulation itself. */
  override isPlaying = false;

  override showDamage(): void {}
}
