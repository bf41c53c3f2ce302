import { Effect } from "./effect";

/** Binds the caster's auto-attacks to the effect's target; its abilities rest meanwhile. */
export class PickTarget extends Effect {
  override init(): void {
    this.caster.setAbilitiesActive(false, this);
  }

  override remove(): void {
    this.caster.setAbilitiesActive(true, this);
  }
}
