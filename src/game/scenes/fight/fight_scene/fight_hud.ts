// Puts together what lies over the field: slots, pause button, rage bars.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import type { Button } from "#engine/ui/button";
import { keepTouches } from "#engine/ui/default_touches_interception_strategy";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { ButtonsFactory } from "../../../client/ui/buttons/buttons_factory";
import { AbilitySlotController } from "./ability_slot_controller";
import { ConsumableSlotController } from "./consumable_slot_controller";
import { FightUIController } from "./fight_ui_controller";

const PAUSE_PICTURE = "fight:ui/pause";
/**
 * Indices count from 0 while the layouts' names count from 1, so slot 0 is btn_ability_1 and
 * consumable_block_1.
 */
const SLOTS = [0, 1, 2];

export interface FightHud {
  root: Widget;
  /** Holds every control: disabled, it disables them all. */
  pane: Widget;
  /** Holds the popup texts: above the controls, below menus and dialogs. */
  popups: Widget;
  btnPause: Button;
  abilities: readonly AbilitySlotController[];
  consumables: readonly ConsumableSlotController[];
  /** Both tell the slot's index. */
  abilityPressed: Event<[index: number]>;
  consumablePressed: Event<[index: number]>;
  controller: FightUIController;
}

/**
 * Hands out the parts unattached and with nobody listening: the caller puts root on the screen and
 * connects the two events.
 */
export function buildFightHud(openConsumableSlots: number): FightHud {
  const root = new Widget();
  const pane = new Widget();
  pane.setName("pane");
  const popups = new Widget();
  popups.setName("popups");
  // The order counts: popups comes after pane, which keeps the texts above the controls.
  for (const layer of [pane, popups]) root.addChild(layer);

  const abilityBlocks = loadLayout("ui:fight/fight_scene/abilities.json");
  // The block's lower left corner stands on the lower edge, 2 % of the width in from the left. The
  // consumables mirror this at 98 %.
  abilityBlocks.setAnchor({ self: { x: 0, y: 1 }, parent: { x: 0.02, y: 1 } });
  const consumableBlocks = loadLayout("ui:fight/fight_scene/consumables_fight.json");
  consumableBlocks.setAnchor({ self: { x: 1, y: 1 }, parent: { x: 0.98, y: 1 } });
  // The marks of the targets may reach beneath them.
  for (const blocks of [abilityBlocks, consumableBlocks]) pane.addChild(keepTouches(blocks));

  const btnPause = makePauseButton();
  pane.addChild(btnPause);

  // One event serves the three slots of its row, so listeners tell them apart by the index alone.
  const abilityPressed = new Event<[index: number]>("fight.ability_pressed");
  const consumablePressed = new Event<[index: number]>("fight.consumable_pressed");
  const abilities = SLOTS.map((index) => {
    const button = abilityBlocks.requireChild(`btn_ability_${index + 1}`, ImageButton);
    // The ability controller is given no index, unlike the consumable one below; the tag carries
    // it.
    button.setTag(index);
    return new AbilitySlotController(button, abilityPressed);
  });
  const consumables = SLOTS.map((index) => {
    const block = consumableBlocks.requireChild(`consumable_block_${index + 1}`, Widget);
    // Slots open from the first on: with openConsumableSlots = 2, indices 0 and 1 lose the decal
    // and index 2 keeps it. With 0 all three stay locked.
    if (index < openConsumableSlots) block.requireChild("locked_decal", Image).setHidden(true);
    return new ConsumableSlotController(block, consumablePressed, index);
  });
  const controller = new FightUIController(pane);
  return {
    root,
    pane,
    popups,
    btnPause,
    abilities,
    consumables,
    abilityPressed,
    consumablePressed,
    controller,
  };
}

function makePauseButton(): Button {
  // Serves only to measure the bitmap and is never added to the tree.
  const picture = new Image();
  picture.setBitmap(PAUSE_PICTURE);
  const { width, height } = picture.getBitmapSize();
  const button = new ButtonsFactory().userButton({
    name: "btn_pause",
    states: { normal: PAUSE_PICTURE, pressed: PAUSE_PICTURE, disabled: PAUSE_PICTURE },
  });
  button.setSizePolicy(SizePolicy.Fixed);
  button.setSize(width, height);
  // The same fraction on both sides: in a parent 768 high, a button 100 high has its top at 0.02 *
  // 768 - 0.02 * 100 = 13.36.
  button.setAnchor({ self: { x: 0.5, y: 0.02 }, parent: { x: 0.5, y: 0.02 } });
  return button;
}
