// A mission's preview as it lies over the map: the team in the mission's place, what waits and what is to be
// won there, the runes. Its controller decides; the tutorial of the runes points at its first slot.

import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import { units } from "#engine/units";
import { AutofightCheckResult } from "#game_core/model/enums";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import type { CostButton } from "../../../client/ui/buttons/buttons_factory";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import type { AvatarState } from "../../../client/ui/heroes/hero_state";
import { HeroStateBanner, type HeroStateReason } from "../../../client/ui/heroes/hero_state_banner";
import { EffectChangeNumber } from "../../../client/ui/numbers/effect_change_number";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { RuneSlots } from "../../../client/ui/runes/rune_slots";
import { highlight } from "../../../client/ui/tutorial/highlight";
import { TutorialTouches } from "../../../client/ui/tutorial/tutorial_touches";
import { Utils } from "../../../client/ui/utils";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Lifetime } from "../../../core/navigation/lifetime";
import { rootOf } from "../../../core/navigation/root_of";
import { runningScene } from "../../../core/navigation/running_scene";
import type { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { choiceButton, mainChoiceButton, showChoicePopup } from "./choice_popup";
import type { MissionInfoController } from "./mission_info_controller";
import { ENEMY_TILE, ITEM_TILE, makeEnemyTile, makeRow, rowWidth } from "./preview_tiles";
import { TeamFigures } from "./team_figures";

const FIGHT_FONT_SIZE = 25;
/** The panels of rewards and enemies grow with their tiles, from the layout's width up to this. */
const WIDEST_PANEL = "0.52vw";
/** Px of such a panel beside its row of tiles. */
const BESIDE_ENEMIES = 40;
/**
 * Three tiles, say, ask for the width of a row of three plus these 210 px; `widen` then keeps that
 * within its limits.
 */
const BESIDE_ITEMS = 210;

/**
 * `Ok` has no entry, and a status without one opens no popup.
 */
const LOCK_REASONS = new Map<AutofightCheckResult, TextKey>([
  [AutofightCheckResult.WeakHero, "mission_preview_autofight_lock_reason_01"],
  [AutofightCheckResult.NotEnoughStars, "mission_preview_autofight_lock_reason_02"],
  [AutofightCheckResult.UncompletedMission, "mission_preview_autofight_lock_reason_03"],
]);

/** The map puts its own controls away while it is covered. */
type Underlay = Scene & { disableUI?(): void; enableUI?(): void };

/**
 * Draws the preview and passes taps on to the controller, which in turn calls back to fill the
 * parts. Most setters can be called before the first `show` and then do nothing, whereas the
 * tutorial's methods throw. A later `show` builds a new tree.
 */
export class MissionInfoView {
  /** Ends when the preview is hidden, or its screen is dropped. */
  whileShown = new Lifetime();
  runeSlots: RuneSlots | undefined;
  /**
   * Stays set after `hide`, so it tells whether the preview was ever built and not whether it is
   * on screen; `scene` tells that.
   */
  private __ui: ChildrenMap | undefined;
  private __autofightStatus: AutofightCheckResult | undefined;
  private __trainNotification: HeroStateBanner | undefined;
  private __darkening: Widget | undefined;
  /**
   * Set just while the preview is up. It is kept so that `hide` resumes the same scene that `show`
   * paused, whatever scene is running by then.
   */
  private scene: Underlay | undefined;
  private figures: TeamFigures | undefined;

  constructor(private readonly __controller: MissionInfoController) {}

  show(): void {
    const scene: Underlay | undefined = runningScene();
    if (!scene) return;
    const controller = this.__controller;
    const parent = rootOf(scene);
    // The controller opens no hero popup without this host.
    controller.__parent = parent;
    const root = this.__initPreview();
    scene.disableUI?.();
    scene.onPause();
    parent.addChild(root);
    this.scene = scene;

    const whileShown = new Lifetime();
    this.whileShown = whileShown;
    // Whichever ends first ends the other's concern: a dropped scene ends the preview's lifetime,
    // and what the scene's `onEnd` returned is run when the preview ends by itself.
    whileShown.onEnd(scene.lifetime.onEnd(() => whileShown.end()));
    // Bound to this showing, so a hidden preview does not react to the profile.
    whileShown.listen(game.Profile.changed, () => controller.handleConsumableReplaced());
  }

  hide(): void {
    const { scene } = this;
    if (!scene) return;
    // Cleared before the rest, so a second call, even one made from within the steps below,
    // returns at once and the scene is not resumed twice.
    this.scene = undefined;
    this.whileShown.end();
    this.__controller.__hidePopups();
    this.__ui?.get("root")?.removeFromParent();
    // An empty team cleans up the hero tiles and empties the figures.
    this.showTeam([]);
    scene.onResume();
    scene.enableUI?.();
  }

  // ── Building ──

  private __initPreview(): Widget {
    const controller = this.__controller;
    const ui = this.__buildUiPreview();
    // Has to be set before the steps below, since `costButton` and the setters called by the
    // controller look the widgets up here.
    this.__ui = ui;
    const root = ui.require("root", Widget);
    // From now on the controller's `update` runs with the tree.
    root.addComponent(controller);
    const onClick = (name: string, act: () => void) =>
      ui.require(name, Button).onClicked.connect(act);
    onClick("touch_swallower", () => controller.__hidePopups());
    onClick("btn_fight", () => controller.__onFightPressed());
    onClick("btn_autofight", () => controller.__onAutofightPressed());
    onClick("btn_autofight_locked", () => this.explainAutofightLock());
    // Goes before the refresh: it works out the enemies' power, which the refresh shows beside the
    // team's.
    this.showMission(ui);
    controller.refreshHeroesInfo();
    return root;
  }

  private __buildUiPreview(): ChildrenMap {
    const controller = this.__controller;
    const root = loadLayout("ui:campaign/mission_info/mission_preview.json");
    const part = (name: string) => root.requireChild(name, Widget);
    // Else the wheel would move the map beneath.
    part("touch_swallower").__handleMouseScroll = () => true;
    addBackButton(part("background"), () => controller.__onBackButtonPressed());

    this.runeSlots = new RuneSlots();
    this.runeSlots.slotPressed.connect(controller, controller.onConsumableSlotPressed);
    part("consumables_block").addChild(this.runeSlots.widget);

    this.__trainNotification = new HeroStateBanner();
    const banner = this.__trainNotification.widget;
    // The tag is read at the tap and not now, since the banner has not yet been shown any states.
    banner.onClicked.connect(() => controller.editHeroAt(Number(banner.getTag())));
    part("notification_block").addChild(banner);

    this.__darkening = part("slot_darkening");
    this.figures = new TeamFigures([1, 2, 3].map((box) => part(`hero_box_${box}`)));
    // Comes last, so that the back button, runes and banner added above are already in the tree it
    // is made from. The tutorial looks up `btn_consumable_1` in this map.
    return Widget.buildChildrenMap(root);
  }

  private showMission(ui: ChildrenMap): void {
    const controller = this.__controller;
    const mission = controller.__mission;
    const { account, heroes } = mission.rewards;
    const [firstFight] = mission.fights;
    // A mission without fights leaves the layout's own picture in place.
    const place = firstFight && Utils.getFightBackgroundImage(firstFight);
    if (place) ui.require("place", Image).setBitmap(place);
    ui.require("mission_name", Label).setText(new LocalizedString(mission.uid));
    this.costButton("btn_fight")?.setCost(mission.energyCost);
    ui.require("soft_reward_lbl", Label).setText(
      NumberFormatter.numberToStringWithSpace(account.softCurrency),
    );
    ui.require("exp_reward_lbl", Label).setText(
      NumberFormatter.numberToStringWithSpace(heroes.exp),
    );
    // Missing items count as none: the row is empty and the panel is asked to fit the spare width
    // alone.
    const items = (account.items ?? []).map((item) => controller.__buildItemWidget(item));
    ui.require("items_reward_block", Widget).addChild(makeRow(items, ITEM_TILE));
    widen(ui.require("rewards_panel", Widget), rowWidth(items.length, ITEM_TILE) + BESIDE_ITEMS);
    const { powerCalculator } = game.services;
    // Kept on the controller, because the comparison is written again whenever the team changes.
    controller.__enemyPower = powerCalculator.calculateMissionPower(mission, game.MobDatabase);
  }

  /**
   * The ids give the order of the tiles and the map their levels; an id without a level is shown
   * at 1. The row is added to the block, not put in place of an earlier one, so call this once
   * after each `show`.
   */
  initEnemiesPreview(levels: ReadonlyMap<string, number>, mobIds: readonly string[]): void {
    if (!this.__ui) return;
    const tiles = mobIds.flatMap((id) => this.__buildEnemyAvatar(id, levels.get(id) ?? 1) ?? []);
    const row = makeRow(tiles, ENEMY_TILE);
    row.setName("enemies_scroll");
    this.__ui.require("enemies_block", Widget).addChild(row);
    // Counts the tiles that were made, not the ids: five ids of which one is unknown to the
    // database make room for four.
    widen(
      this.__ui.require("enemies_panel", Widget),
      rowWidth(tiles.length, ENEMY_TILE) + BESIDE_ENEMIES,
    );
  }

  private __buildEnemyAvatar(mobId: string, lvl: number): Widget | undefined {
    const character = game.MobDatabase.getMob(mobId);
    const tile = character && makeEnemyTile({ character, lvl });
    // The controller is passed as the receiver, as the bare method would lose its `this`.
    tile?.onClicked.connect(this.__controller, this.__controller.__onCharacterPressed);
    return tile;
  }

  // ── The team ──

  showTeam(avatars: readonly AvatarTile[]): void {
    const list = this.__ui?.get("heroes_list");
    // Taking the first child until none is left avoids skipping any while the list shrinks. Old
    // tiles are cleaned up, not just detached, as each refresh brings new ones.
    while (list?.hasChildren()) list.takeChildAt(0)?.cleanup(true);
    for (const avatar of avatars) list?.addChild(avatar);
    this.figures?.show(avatars.map((avatar) => avatar.getTag().playerHero));
  }

  /** From a former power other than 0 the team's number counts to the new one. */
  showPowers(team: number, enemies: number, former: number): void {
    if (!this.__ui) return;
    Utils.formatPowerLabel(this.__ui.require("enemy_power_lbl", Label), team, enemies, true);
    const label = this.__ui.require("heroes_power_lbl", Label);
    const format = NumberFormatter.numberToStringWithSpace;
    // From 1200 to 1350 the number counts up; an unchanged 1350, or a former 0, is written
    // straight away.
    if (former && former !== team) new EffectChangeNumber(label, former, team, format).start();
    else label.setText(format(team));
  }

  /**
   * The banner picks the reason out of the states. Its answer goes back to the controller, which
   * locks the fight button's look by it.
   */
  showHeroStates(states: readonly AvatarState[]): HeroStateReason | undefined {
    return this.__trainNotification?.show(states);
  }

  // ── The two ways to start ──

  /** Only its look: a tap on it shows who holds the team back. */
  setFightButtonLocked(isLocked: boolean): void {
    const button = this.costButton("btn_fight");
    button?.setStyle(isLocked ? "locked" : "positive");
    button?.setFontSize(FIGHT_FONT_SIZE);
  }

  /**
   * The locked twin of this button takes no taps, unlike the locked look above, under which the
   * button itself still works.
   */
  setFightButtonEnabled(isEnabled: boolean): void {
    this.switchTwins("btn_fight", isEnabled, false);
  }

  setAutoFightButtonEnabled(isEnabled: boolean, mayExplain = true): void {
    this.switchTwins("btn_autofight", isEnabled, mayExplain);
  }

  changeAutofightStatus({ status, energyCost }: AutofightStatus): void {
    if (!this.__ui) return;
    const isEnabled = status === AutofightCheckResult.Ok;
    this.setAutoFightButtonEnabled(isEnabled);
    // The price is left as it was when autofight is locked or the cost is 0.
    if (isEnabled && energyCost) this.costButton("btn_autofight")?.setCost(energyCost);
    // Remembered for the tap on the locked twin, which may come much later.
    this.__autofightStatus = status;
  }

  /**
   * Two widgets share a place in turn: `btn_autofight` and `btn_autofight_locked`, for example.
   * One is shown and the other hidden, so they must be switched together. `mayExplain` decides
   * whether the locked one takes taps.
   */
  private switchTwins(name: string, isEnabled: boolean, mayExplain: boolean): void {
    const locked = this.__ui?.get(`${name}_locked`);
    this.__ui?.get(name)?.setVisible(isEnabled);
    locked?.setHidden(isEnabled);
    locked?.setEnabled(mayExplain);
    locked?.findChildByName("icon")?.setHidden(true);
  }

  private costButton(name: string): CostButton | undefined {
    // The lookup asks for a `TextButton`, and the cast adds the rest unchecked. Use it just for
    // names under which the layout has a button with a cost, or `setCost` will fail when called.
    return this.__ui?.require(name, TextButton) as CostButton | undefined;
  }

  private explainAutofightLock(): void {
    const host = this.__controller.__parent;
    const button = this.__ui?.get("btn_autofight_locked");
    const text = this.__autofightStatus && LOCK_REASONS.get(this.__autofightStatus);
    if (!host || !button || !text) return;
    this.__controller.__hidePopups();
    showChoicePopup(button, { host, text }).setBigButton();
  }

  // ── Runes ──

  showLockedConsumablePopup(index: number): void {
    const controller = this.__controller;
    controller.__consumablePopup?.removePopup();
    const host = controller.__parent;
    // Without a host or slots this becomes undefined, which the controller reads as no open popup.
    controller.__consumablePopup = host && this.runeSlots?.explainLock(index, host);
  }

  showShopPopup(index: number): void {
    const controller = this.__controller;
    const host = controller.__parent;
    if (!host || !this.runeSlots) return;
    const select = mainChoiceButton("btn_select", "mission_preview_consumables_select", () => {
      // Closed before the event is raised, so the listener can open its own screen over a clear
      // preview.
      controller.__hidePopups();
      controller.onConsumableSelectPressed.notify(index, controller);
    });
    const shop = choiceButton("btn_shop", "mission_preview_consumables_shop", () => {
      controller.__hidePopups();
      controller.onConsumableShopPressed.notify(controller);
    });
    // An open rune popup would be lost from sight once the field is overwritten, and could no
    // longer be closed.
    controller.__consumablePopup?.removePopup();
    const slot = this.runeSlots.getButton(index);
    controller.__consumablePopup = showChoicePopup(slot, { host, buttons: [select, shop] });
  }

  // ── For the tutorial ──

  /** Gives the first slot, which alone can be touched until `unselectSlot`. */
  selectSlot(): Button {
    const { ui } = this.shown();
    this.highlightSlot(true);
    Utils.setTutorialScaleAnimation(ui.require("consumable_hl", Widget));
    return this.allowOnly(ui.require("btn_consumable_1", Button));
  }

  unselectSlot(): void {
    this.highlightSlot(false);
    this.allowAll();
  }

  /** Opens the first slot's popup and gives a copy of its select button, which lies above the darkening. */
  selectShopButton(): Button {
    const { host } = this.shown();
    this.showShopPopup(0);
    // Looked up from the host, where `showShopPopup` has just put the popup; the name is the one
    // given to the button there.
    const select = host.requireChild("btn_select", Button);
    const selection = loadLayout("ui:shared/tutorial_selection.json");
    selection.setHidden(false);
    // A tap on the copy is passed to the real button, so the popup closes and the event is raised
    // in the usual way.
    const copy = mainChoiceButton("btn_copy", "mission_preview_consumables_select", () =>
      select.onClicked.notify(select),
    );
    // The copy is added after the selection, and both after the popup, which puts it on top.
    for (const widget of [selection, copy]) host.addChild(widget);
    // The popup is new, so its layout is worked out now; otherwise the coordinates read next could
    // be those from before it was placed.
    host.__updateLayout();
    const { x, y } = Utils.getWidgetScreenCoord(select);
    copy.setOrigin(x, y);
    highlight(selection.requireChild("hl", Widget), copy);
    return this.allowOnly(copy);
  }

  unselectShopButton(): void {
    const { host } = this.shown();
    // Both were added to the host and not to the popup, so they do not go when it closes. One that
    // is already gone is passed over.
    for (const name of ["tutorial_selection", "btn_copy"]) {
      host.findChildByName(name)?.removeFromParent();
    }
    this.allowAll();
  }

  private highlightSlot(isOn: boolean): void {
    this.__darkening?.setVisible(isOn);
    this.__ui?.get("consumable_hl")?.setVisible(isOn);
  }

  private allowOnly(button: Button): Button {
    // Set on the host, so it covers the preview and its popups together. `allowAll` puts the usual
    // handling back.
    this.shown().host.setTouchesHandler(new TutorialTouches(button));
    return button;
  }

  private allowAll(): void {
    this.shown().host.setTouchesHandler(DefaultTouchesInterceptionStrategy.getInstance());
  }

  /**
   * For steps that make no sense without a preview: failing here names the cause, where a silent
   * return would leave the tutorial waiting. Both values outlast `hide`, so it does not notice a
   * preview that was closed again.
   */
  private shown(): { ui: ChildrenMap; host: Widget } {
    const host = this.__controller.__parent;
    if (!this.__ui || !host) throw new Error("The mission's preview has not been shown yet");
    return { ui: this.__ui, host };
  }
}

function widen(panel: Widget, width: number): void {
  // If the widest is 500 px and the panel has 300, asking for 420 gives 420, for 700 gives 500,
  // and for 200 leaves 300. The outer `max` means that a panel is never made narrower.
  panel.setWidth(Math.max(panel.getWidth(), Math.min(width, units.map(WIDEST_PANEL))));
}

interface AutofightStatus {
  status: AutofightCheckResult;
  energyCost: number;
}
