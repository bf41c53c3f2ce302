// The ability of one hero: ready when the rage suffices, nothing disables it and it has cooled down.
import type { Event } from "#engine/events/event";
import type { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Ability } from "#game_core/fight/composite/ability";
import { loadPicture } from "../../../client/effects/fight_assets";

export class AbilitySlotController {
  private readonly icon: Image;
  private readonly timer: Label;
  private readonly deadDecal: Image;
  private readonly lockedDecal: Image;
  private readonly inactiveDecal: Image;
  private readonly selectedDecal: Image;
  private ability: Ability | undefined;
  private rage = 0;
  /** Seconds of fight time. */
  private cooldown = 0;
  private elapsed = 0;
  private isLocked = false;
  private isWaiting = false;
  private isDead = false;

  /** `pressed` tells the button's tag, which is the slot's index. */
  constructor(
    private readonly widget: Button,
    private readonly pressed: Event<[index: number]>,
  ) {
    this.icon = widget.requireChild("img_icon", Image);
    this.timer = widget.requireChild("lbl_timer", Label);
    this.deadDecal = widget.requireChild("img_dead_decal", Image);
    this.lockedDecal = widget.requireChild("img_locked_decal", Image);
    this.inactiveDecal = widget.requireChild("img_inactive_decal", Image);
    this.selectedDecal = widget.requireChild("img_selected_decal", Image);
    widget.onClicked.connect(() => this.press());
    this.showReady(false);
  }

  /** Becomes ready with the next word of the rage. */
  setAbility(ability: Ability): void {
    if (this.isDead) this.forgetFallenHero();
    this.isWaiting = false;
    this.ability = ability;
    this.icon.setBitmap(loadPicture(ability.getIconResourceId()));
    this.icon.setHidden(false);
    this.lockedDecal.setHidden(true);
  }

  /** The hero has fallen: the slot stays dark until another one takes his place. */
  clearAbility(): void {
    this.isDead = true;
    this.icon.setHidden(true);
    this.deadDecal.setHidden(false);
    this.setLocked(true);
  }

  onRageUpdated(rage: number): void {
    this.rage = rage;
    this.refresh();
  }

  startCooldown(seconds: number): void {
    this.cooldown = seconds;
    this.elapsed = 0;
    this.setWaiting(false);
  }

  /** From an order on, until the fight tells what became of it. */
  setWaiting(isWaiting: boolean): void {
    this.isWaiting = isWaiting;
    this.refresh();
  }

  setSelected(isSelected: boolean): void {
    this.selectedDecal.setHidden(!isSelected);
  }

  /** For a while, until the next word of the rage; a slot that is not ready stays as it is. */
  setEnabled(isEnabled: boolean): void {
    if (this.isReady()) this.showReady(isEnabled);
  }

  setLocked(isLocked: boolean): void {
    // A hero's stun ends with him, too.
    this.isLocked = isLocked || this.isDead;
    this.refresh();
  }

  getAbility(): Ability | undefined {
    return this.ability;
  }

  isEnabled(): boolean {
    return this.widget.isEnabled();
  }

  /** In fight time; it stands still while the hero is disabled. */
  updateTimer(dt: number): void {
    if (this.isLocked || this.elapsed >= this.cooldown) return;
    this.elapsed = Math.min(this.cooldown, this.elapsed + dt);
    this.refresh();
  }

  private forgetFallenHero(): void {
    this.isDead = false;
    this.isLocked = false;
    this.cooldown = this.elapsed = 0;
    this.deadDecal.setHidden(true);
  }

  private isReady(): boolean {
    if (!this.ability) return false;
    const isFree = !this.isLocked && !this.isWaiting;
    return this.rage >= this.ability.getRage() && isFree && this.elapsed >= this.cooldown;
  }

  private refresh(): void {
    if (!this.ability) return;
    this.showReady(this.isReady());
    this.timer.setHidden(this.isDead || this.elapsed >= this.cooldown);
    this.timer.setText(Math.ceil(this.cooldown - this.elapsed));
  }

  private showReady(isReady: boolean): void {
    this.inactiveDecal.setHidden(isReady);
    this.widget.setEnabled(isReady);
  }

  private press(): void {
    if (this.ability && !this.isDead) this.pressed.notify(this.widget.getTag() as number);
  }
}
