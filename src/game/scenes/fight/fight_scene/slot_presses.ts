// What a press on an ability or a consumable starts: perhaps a choice between abilities, then the choice
// of targets, and at last the order to the simulation. The next press cancels what is open.
import { MaxRage, PartyLeft } from "#game_core/fight/fight_constants";
import { ValueArray } from "#game_core/fight/value_array";
import { Utils } from "../../../client/fight/utils";
import { game } from "../../../globals";
import type { UnitObject } from "../../../player/objects/unit_object";
import {
  makeSelectionStyle,
  type SelectionStage,
  SelectTargetWorkflow,
} from "../../../player/select_target_workflow";
import type { Target } from "../../../player/target";
import { AbilitySelectionController } from "./ability_selection_controller";
import type { AbilitySlotController } from "./ability_slot_controller";
import type { ConsumableSlotController } from "./consumable_slot_controller";
import type { FightUIController } from "./fight_ui_controller";

/**
 * An ability of this class is not aimed itself. Its "uids" property lists the abilities that the
 * player picks from.
 */
const SEVERAL_ABILITIES = "MultipleCasting";
const PICKER_SCALE = 0.9;
/** px left of the middle of the party that the abilities aim at. */
const PICKER_OFFSET = 100;
const ABOVE_THE_FIELD = 0;

/** What the presses need of the fight's scene. */
interface PressedStage extends SelectionStage {
  readonly __abilities: readonly AbilitySlotController[];
  readonly __consumables: readonly ConsumableSlotController[];
  readonly __fightUIController: FightUIController;
  setAbilitiesSlotsEnabled(enabled: boolean): void;
  isPaused(): boolean;
}

/**
 * Holds what a press has opened: `picker` for the choice between abilities, `selection` for the
 * choice of targets. Once a press has paused the fight, it must end in an order to the calculator
 * or in takeBackPress, or else the price stays on the rage bar and the fight stands still.
 */
export class SlotPresses {
  /**
   * Set while targets are being chosen. The two finish handlers clear it, and the presses read it
   * to know whether they have to cancel instead of start.
   */
  selection: SelectTargetWorkflow | undefined;
  private picker: AbilitySelectionController | undefined;

  constructor(private readonly scene: PressedStage) {}

  /**
   * A press that cancels something does nothing more, so going from one open choice to another
   * ability takes two presses. `index` names the slot and also the caster's place in the left
   * party.
   */
  __handleAbilitySlotPressed(index: number): void {
    if (this.cancelSelection() || this.cancelPicker()) return;
    const { scene } = this;
    const ability = scene.__abilities[index]?.getAbility();
    if (!ability) return;
    scene.setStatePause(true);
    const caster = scene.player.__parties[PartyLeft]?.[index]?.character;
    // The bar works in fractions: a price of 20 out of 100 is passed as 0.2. takeBackPress removes
    // it again.
    scene.__fightUIController.showPrice(ability.getRage() / MaxRage, PartyLeft);
    if (ability.getAbilityClassName() !== SEVERAL_ABILITIES) {
      this.__onStartAbilitySelection(ability.getId(), caster, index);
      return;
    }
    // These targets serve only to place the picker; the ability that is picked looks up its own in
    // __onStartAbilitySelection.
    const targets = scene.player.getPossibleUnitsForTarget(ability.getTarget(), caster) ?? [];
    const uids = ability.getProperties().get("uids");
    // A "uids" property that is absent or no array gives an empty list, and the picker opens
    // without choices.
    const ids = uids instanceof ValueArray ? uids.impl.map((value) => value.asString()) : [];
    this.openPicker(ids, targets, (id) => this.__onStartAbilitySelection(id, caster, index));
    scene.__abilities[index]?.setSelected(true);
  }

  /**
   * Only an open choice of targets is cancelled here. An open picker stays, which is why its
   * handler ends a running selection before it goes on.
   */
  __handleConsumableSlotPressed(index: number): void {
    if (this.cancelSelection()) return;
    const slot = this.scene.__consumables[index];
    if (!slot) return;
    this.scene.setStatePause(true);
    this.__onStartConsumableSelection(slot, index);
  }

  // ── Abilities ──

  private openPicker(
    ids: readonly string[],
    targets: readonly Target[],
    onPicked: (id: string) => void,
  ): void {
    const { scene } = this;
    const picker = new AbilitySelectionController(scene, ids);
    const units = scene.player.extractUnitsFromTargets(targets);
    const { x, y } = Utils.getPartyCenterInWorldSpace(units);
    picker.setPosition(x - PICKER_OFFSET, y);
    picker.setScale(PICKER_SCALE * Utils.getScaleFactor());
    picker.onAbilitySelected.connect((id) => {
      // While the pause menu is up a pick is ignored, and the picker stays open for a later one.
      if (scene.isPauseMenuActive()) return;
      // A consumable may have been pressed meanwhile.
      this.selection?.end();
      // Must come before onPicked: closing takes the highlight off all ability slots, and the
      // selection that follows sets it on the caster's slot again. The price and the pause are
      // left as they are, since the press is still under way.
      this.closePicker();
      onPicked(id);
    });
    this.picker = picker;
    scene.addChild(picker, ABOVE_THE_FIELD);
  }

  /** `index` is the caster's slot. */
  __onStartAbilitySelection(
    abilityId: string,
    caster: UnitObject | undefined,
    index: number,
  ): void {
    const { scene } = this;
    const ability = game.AbilityDatabase.getAbility(abilityId);
    const slot = scene.__abilities[index];
    const targets = ability && scene.player.getPossibleUnitsForTarget(ability.getTarget(), caster);
    // The fight is paused and the price shown by now, so an unknown ability, an empty slot or a
    // lack of targets has to undo both.
    if (!ability || !slot || !targets?.length) {
      this.takeBackPress();
      return;
    }
    const type = ability.getTarget();
    const style = makeSelectionStyle(Utils.isPositiveTarget(type), ability.getIconResourceId());
    const isArea = Utils.isAreaOfEffTarget(type);
    this.selection = new SelectTargetWorkflow(
      targets,
      scene,
      style,
      caster,
      isArea,
      (chosen) => {
        slot.setWaiting(true);
        // The targets must reach the calculator before the use order, which names only the party,
        // the slot and the ability.
        this.hand(chosen);
        // `abilityId` may be one picked from several, so it can differ from the id of the slot's
        // own ability.
        scene.calculator.useAbility(PartyLeft, index, abilityId);
      },
      () => this.__onFinishAbilitySelection(slot),
    );
    this.selection.run();
    slot.setSelected(true);
  }

  /**
   * Clears only the highlight and the field. After a cancel, cancelSelection gives back the price
   * and the pause.
   */
  __onFinishAbilitySelection(slot: AbilitySlotController): void {
    slot.setSelected(false);
    this.selection = undefined;
  }

  // ── Consumables ──

  __onStartConsumableSelection(slot: ConsumableSlotController, index: number): void {
    const { scene } = this;
    const type = slot.getTargeting();
    const targets = type && scene.player.getPossibleUnitsForTarget(type);
    if (!type || !targets?.length) {
      this.takeBackPress();
      return;
    }
    // With no damage type the consumable gets the positive style, where abilities ask
    // isPositiveTarget. There is no caster, so undefined is passed.
    this.selection = new SelectTargetWorkflow(
      targets,
      scene,
      makeSelectionStyle(!slot.getConsumable()?.getDamageType()),
      undefined,
      Utils.isAreaOfEffTarget(type),
      (chosen) => {
        slot.setWaiting(true);
        this.hand(chosen);
        scene.calculator.useConsumable(PartyLeft, index, false);
      },
      () => this.__onFinishConsumableSelection(slot),
    );
    this.selection.run();
    slot.setSelected(true);
    // The ability slots rest while a consumable is aimed; the finish handler enables them again.
    scene.setAbilitiesSlotsEnabled(false);
  }

  __onFinishConsumableSelection(slot: ConsumableSlotController): void {
    slot.setSelected(false);
    this.scene.setAbilitiesSlotsEnabled(true);
    this.selection = undefined;
  }

  // ── Both ──

  private hand(targets: readonly Target[]): void {
    const { calculator } = this.scene;
    // Targets are added one by one, so those of an earlier order have to go first.
    calculator.clearTargets();
    for (const target of targets) calculator.addTarget(target.getPartyId(), target.getIndex());
  }

  /**
   * Closes both kinds of choice, whereas a press on an ability stops at the first that it finds
   * open.
   */
  cancelChoice(): void {
    this.cancelSelection();
    this.cancelPicker();
  }

  private cancelSelection(): boolean {
    if (!this.selection) return false;
    // The field is not reset here: that is left to the finish handler given to the workflow.
    this.selection.end();
    this.takeBackPress();
    return true;
  }

  private cancelPicker(): boolean {
    if (!this.picker) return false;
    this.closePicker();
    this.takeBackPress();
    return true;
  }

  private closePicker(): void {
    // The picker does not record whose slot opened it, so the highlight is taken off each of them.
    for (const slot of this.scene.__abilities) slot.setSelected(false);
    this.picker?.end();
    this.picker?.removeFromParent();
    this.picker = undefined;
  }

  /** The rage that it would have cost is shown again, and the fight goes on unless others hold it. */
  private takeBackPress(): void {
    this.scene.__fightUIController.removeRageTargetValue(PartyLeft);
    if (!this.scene.isPaused()) this.scene.setStatePause(false);
  }
}
