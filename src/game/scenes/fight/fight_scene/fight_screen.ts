// What lies over the field, and what the fight and the tutorials ask of it. fight_scene.ts runs the fight.
import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Ability } from "#game_core/fight/composite/ability";
import { PartyLeft } from "#game_core/fight/fight_constants";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type { Team } from "#game_core/model/player/team";
import type { Action } from "#platform/actions/action";
import type { Point } from "#platform/geometry";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import type { ShownText } from "../../../player/fight_stage";
import type { AbilitySlotController } from "./ability_slot_controller";
import type { ConsumableSlotController } from "./consumable_slot_controller";
import { buildFightHud, type FightHud } from "./fight_hud";
import { makeFightScenePauseMenu } from "./fight_scene_pause_menu";
import type { FightUIController } from "./fight_ui_controller";

/** Above the field (0) and the marks of the targets (1). */
const HUD_ORDER = 2;

/**
 * Holds the interface and the pause menu, and passes orders on to the slots and to
 * FightUIController. A subclass runs the fight and supplies setPause. It has to call __buildUi
 * before anything that goes through getHud, which throws until then.
 */
export abstract class FightScreen extends Scene {
  readonly btnQuitPressed = new Event("fight.escape");
  readonly btnBackPressed = new Event();
  /** Below the enemies' rage. */
  protected override readonly loaderInset = { x: 64, y: 84 };
  private hud: FightHud | undefined;
  /**
   * Defined just while the menu is open: this field is the only record of that state.
   */
  private __pauseMenu: Widget | undefined;

  abstract setPause(paused: boolean): void;

  protected __buildUi(openConsumableSlots: number): FightHud {
    const hud = buildFightHud(openConsumableSlots);
    this.hud = hud;
    // Connected here and not at each opening: every new menu shares this event, so handlers would
    // pile up.
    this.btnBackPressed.connect(() => this.closePauseMenu());
    hud.btnPause.onClicked.connect(() => this.openPauseMenu());
    giveRoot(this, HUD_ORDER, hud.root);
    return hud;
  }

  private getHud(): FightHud {
    if (!this.hud) throw new Error("The fight's interface comes with its start");
    return this.hud;
  }

  get __abilities(): readonly AbilitySlotController[] {
    return this.getHud().abilities;
  }

  get __consumables(): readonly ConsumableSlotController[] {
    return this.getHud().consumables;
  }

  get __fightUIController(): FightUIController {
    return this.getHud().controller;
  }

  // ── Pause menu ──

  private openPauseMenu(): void {
    // A second menu would replace the reference to the first, which could then no longer be
    // removed.
    if (this.__pauseMenu) return;
    const { root, pane } = this.getHud();
    this.__pauseMenu = makeFightScenePauseMenu(this.btnQuitPressed, this.btnBackPressed);
    this.setPause(true);
    root.addChild(this.__pauseMenu);
    // The menu hangs on root and not on the pane that is switched off here; closePauseMenu
    // switches the pane on again.
    pane.setEnabled(false);
  }

  private closePauseMenu(): void {
    // The event is public and may be notified with no menu open; the pause and the pane then stay
    // as they are.
    if (!this.__pauseMenu) return;
    this.setPause(false);
    this.__pauseMenu.removeFromParent();
    this.__pauseMenu = undefined;
    this.getHud().pane.setEnabled(true);
  }

  /** It would look out behind the question that it has led to. */
  override onPause(): void {
    this.__pauseMenu?.setHidden(true);
  }

  /**
   * Only the menu comes back into sight. The fight stays paused until closePauseMenu runs.
   */
  override onResume(): void {
    this.__pauseMenu?.setHidden(false);
  }

  isPauseMenuActive(): boolean {
    return this.__pauseMenu !== undefined;
  }

  /** A finished fight is left by itself; only when that fails does the player need the menu again. */
  setPauseButtonEnabled(isEnabled: boolean): void {
    this.getHud().btnPause.setEnabled(isEnabled);
  }

  // ── For tutorials ──

  setAbilitiesBlockVisibility(isVisible: boolean): void {
    this.showBlock("ability_widgets_block", isVisible);
  }

  setConsumablesBlockVisibility(isVisible: boolean): void {
    this.showBlock("consumable_widgets_block", isVisible);
  }

  /**
   * A missing root or block is passed over silently, unlike the calls that go through getHud.
   */
  private showBlock(name: string, isVisible: boolean): void {
    this.getRootWidget()?.findChildByName(name, true)?.setHidden(!isVisible);
  }

  setPauseButtonVisibility(isVisible: boolean): void {
    this.hud?.btnPause.setHidden(!isVisible);
  }

  setRageBarVisibility(partyId: number, isVisible: boolean): void {
    this.__fightUIController.setRageBarVisibility(partyId, isVisible);
  }

  /**
   * Without an action nothing happens: one that is already running is not stopped.
   */
  setRageBarAnimation(partyId: number, action: Action | undefined): void {
    this.__fightUIController.setRageBarAnimation(partyId, action);
  }

  highlightRageBar(isOn: boolean): void {
    this.__fightUIController.highlightRageBar(isOn);
  }

  setAbilitiesSlotsEnabled(isEnabled: boolean): void {
    for (const slot of this.__abilities) slot.setEnabled(isEnabled);
  }

  setConsumablesSlotsEnabled(isEnabled: boolean): void {
    for (const slot of this.__consumables) slot.setEnabled(isEnabled);
  }

  // ── For the played commands ──

  setAbilityToSlot(abilities: readonly Ability[] | undefined, index: number): void {
    const slot = this.__abilities[index];
    if (!abilities) slot?.clearAbility();
    else if (abilities[0]) slot?.setAbility(abilities[0]);
  }

  setConsumableToSlot(index: number, consumable: ConsumableDescription, count: number): void {
    const slot = this.__consumables[index];
    slot?.setConsumable(consumable);
    // The slot gets its consumable even when none is left, and is marked as used only after that.
    if (count <= 0) slot?.setUsed();
  }

  /** Before the enemies have come; the simulation then hands them out. */
  protected showConsumables(team: Team): void {
    for (const { index, id, number } of team.getConsumableSlots()) {
      const consumable = game.ConsumablesDatabase.getConsumable(id ?? "");
      // A slot without a known consumable is skipped, and the rest are still shown.
      if (!consumable) continue;
      this.setConsumableToSlot(index, consumable, number);
      this.__consumables[index]?.setWaiting(true);
    }
  }

  /** `index` is the hero's slot. He keeps the rage that his ability would have cost. */
  takeBackAbility(partyId: number, index: number): void {
    // The slots on the screen are the left party's; without this check the same index of the other
    // party would change one of them.
    if (partyId !== PartyLeft) return;
    // Joins the previewed price to the bar again: a bar at 0.8 with a price of 0.3 shows 0.5 with
    // 0.3 behind it, and returns to 0.8.
    this.__fightUIController.removeRageTargetValue(partyId);
    this.__abilities[index]?.setWaiting(false);
  }

  updateRage(partyId: number, value: number, max: number): void {
    // The bar takes a share and the slots the plain value: 30 of 100 moves the bar to 0.3, while
    // the slots are told 30.
    this.__fightUIController.setRage(value, max, partyId);
    if (partyId !== PartyLeft) return;
    for (const slot of this.__abilities) slot.onRageUpdated(value);
  }

  /** `index` is the hero's slot. The simulation knows by itself. */
  enableAbility(partyId: number, index: number, isEnabled: boolean): void {
    if (partyId === PartyLeft) this.__abilities[index]?.setLocked(!isEnabled);
  }

  /** `position` in scene px, y up. */
  showDamage({ x, y }: Point, text: ShownText, style: string): void {
    // Popups are placed by fractions with y down, so the height is turned over: on a screen of
    // 1000 by 500 the point (250, 400) becomes (0.25, 0.2).
    const place = { x: x / units.map("1vw"), y: 1 - y / units.map("1vh") };
    this.__fightUIController.showDamage(this.getHud().popups, place, text, style);
  }

  showAbilityName(name: ShownText): void {
    this.__fightUIController.showAbilityName(this.getHud().popups, name);
  }
}
