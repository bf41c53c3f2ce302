// Introduces a kind of enemy that the player meets for the first time, with a living picture of it. The
// fight stands still until the player has pressed the button.
import { AudioPlayer } from "#engine/audio/audio_player";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { Sound } from "#game_core/model/enums";
import type { Mob } from "#game_core/model/units/mob";
import { MobState } from "#game_core/model/units/mob_state";
import { callFunc, delayTime, sequence } from "#platform/actions/actions";
import type { Size } from "#platform/geometry";
import { Utils } from "../../../client/fight/utils";
import { TutorialTouches } from "../../../client/ui/tutorial/tutorial_touches";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { game } from "../../../globals";
import type { FightStage } from "../../../player/fight_stage";
import { loadAnimationSet } from "../../../player/load_animation_controller";
import type { UnitObject } from "../../../player/objects/unit_object";
import { UnitNode } from "../../../player/objects/visuals/unit_node";

/**
 * The upper limit for the picture's scale; fitIntoRoom goes below it for large units.
 */
const PREVIEW_SCALE = 1.5;
/** Where the picture may stand, beside the text and over the button: fractions of the screen, y up. */
const ROOM = { left: 0.58, right: 0.98, ground: 0.3, top: 0.96 };
const ABOVE_THE_INTERFACE = 9999;

/**
 * The constructor does all the opening: panel, touch block, pause, sound and picture. Pressing the
 * button undoes what lasts of it and then reports to the unit.
 */
export class UnitAnnouncementController {
  private readonly panel: Widget;
  private readonly preview: UnitNode | undefined;
  private readonly freeTouches: () => void;

  constructor(
    private readonly parent: Widget,
    private readonly unit: UnitObject,
    private readonly fight: FightStage,
  ) {
    const state = unit.__state;
    // Only a mob's state leads to an entry in the database. For other units `mob` stays undefined:
    // the type falls back to "Unspecified" and no picture is made.
    const mob = state instanceof MobState ? game.MobDatabase.getMob(state.getMobId()) : undefined;
    this.panel = this.buildPanel(mob);
    // installOn returns the function that lifts the restriction again; it is kept for the button.
    this.freeTouches = new TutorialTouches(this.panel).installOn(parent);
    fight.setPause(true);
    new AudioPlayer(Sound.Fight_MobAnnounce).play();
    // Last: the picture is not part of the field, so the pause does not reach it.
    this.preview = mob && makePreview(mob, fight);
    if (this.preview) fight.addChild(this.preview, ABOVE_THE_INTERFACE);
  }

  private buildPanel(mob: Mob | undefined): Widget {
    const panel = loadLayout("ui:fight/fight_scene/unit_announcement.json");
    const children = Widget.buildChildrenMap(panel);
    const write = (name: string, key: string) =>
      children.require(name, Label).setText(new LocalizedString(key));
    write("character_name", mob?.nameKey ?? "");
    write("character_type", `character_type_${mob?.species?.name ?? "Unspecified"}`);
    write("character_description", mob?.descriptionKey ?? "");
    children.require("btn_next", Button).onClicked.connect(() => this.__handleNextPressed());
    this.parent.addChild(panel);
    // Texts can be measured from here on.
    const info = children.require("main_info", Widget);
    const description = children.require("character_description", Widget);
    // The parents take on the least height that their texts need, so this has to follow the
    // writing of the texts.
    for (const block of [info, description]) {
      block.getParent()?.setHeight(block.getMinimumSize()?.height ?? 0);
    }
    // Puts the block against the right edge: in an info block 400 wide, a main info of 150 starts
    // at 250.
    info.setPosition(children.require("info_block", Widget).getWidth() - info.getWidth(), 0);
    description.setAnchor({ self: { x: 1, y: 0 }, parent: { x: 1, y: 0 } });
    return panel;
  }

  /**
   * The announcement is cleared away and the fight resumed before mobAnnounced is notified, so its
   * listeners find the fight running again.
   */
  private __handleNextPressed(): void {
    this.panel.removeFromParent();
    this.preview?.removeFromParent();
    this.freeTouches();
    this.fight.setPause(false);
    this.unit.mobAnnounced.notify();
  }
}

/** Beside the text, striking once. */
function makePreview(mob: Mob, screen: Size): UnitNode {
  const controller = loadAnimationSet(mob.getAnimationSetId());
  const model = Utils.getMobModelResId(mob.getMeshResourceId() ?? "");
  const node = new UnitNode(model, mob.getSkinId(), controller);
  const mainWeapon = mob.getMainWeaponModelResourceId();
  if (mainWeapon) node.loadMainWeapon(Utils.getWeaponModelResId(mainWeapon));
  const secondWeapon = mob.getSecondWeaponModelResourceId();
  if (secondWeapon) node.loadAdditionalWeapon(Utils.getWeaponModelResId(secondWeapon));
  node.showDefaultShadow();
  node.loadEffects(mob.getEffectBoneAttachment(), mob.getEffectResourceId());
  // Comes after the weapons and effects are loaded, since the size is measured on the finished
  // node. A direction that is absent or 0 counts as -1.
  fitIntoRoom(node, mob.visuals?.direction || -1, screen);
  // The unit stands for a quarter of a second before it strikes.
  node.runAction(
    sequence(
      delayTime(0.25),
      callFunc(() => node.getAnimationController().setCurrentState("attack")),
    ),
  );
  return node;
}

/** With its weapons; the large ones are made smaller. */
function fitIntoRoom(node: UnitNode, direction: number, { width, height }: Size): void {
  const cover = node.getSkeleton().getCover();
  // The tightest of three limits wins. On a screen 1000 wide the room is 400 wide: a cover of 500
  // allows 0.8, while one of 200 would allow 2 and is held at 1.5. The height counts from the
  // node's origin, which stands on the ground line.
  const scale = Math.min(
    PREVIEW_SCALE,
    ((ROOM.right - ROOM.left) * width) / cover.width,
    ((ROOM.top - ROOM.ground) * height) / (cover.y + cover.height),
  );
  // A negative direction mirrors the picture; the size is the same either way.
  node.setScale(direction * scale, scale);
  const middle = ((ROOM.left + ROOM.right) / 2) * width;
  // Centres the cover, not the origin, and needs the signed scaleX set above. With the middle at
  // 780, a cover centre of 50 and a scale of -1, the node stands at 830, and the mirrored centre
  // falls on 780.
  node.setPosition(middle - (cover.x + cover.width / 2) * node.scaleX, ROOM.ground * height);
}
