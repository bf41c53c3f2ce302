// A hatch in the floor under a slot. It belongs to the field and opens once.

import type { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../../../client/effects/fight_assets";
import { SpriteAnimation } from "../../../client/effects/sprite_animation";
import { Utils } from "../../../client/fight/utils";
import type { Player } from "../../player";
import { need } from "../../visual_record";
import { PlayerObject } from "../player_object";

const PICTURES = "fight:spritesheets/reactor/";
/**
 * Names without a file ending, unlike the single pictures, which get ".png" when loaded. The first
 * frame is the picture that also serves as the closed lid.
 */
const LID_FRAMES = [1, 2, 3, 4].map((frame) => `${PICTURES}hatch_${frame}`);
const OPENING = { scale: 1, angle: 0, delta: 0.15, iterations: 1, fade: 0.1 };
/** px that the hatch measures across, whatever the resolution of its picture. */
const WIDTH = 2103 * 0.14;

export class HatchwayPlayerObject extends PlayerObject {
  /**
   * Holds all the pictures, so that placing and scaling it once moves them together.
   */
  readonly hatchRoot = new SceneNode();
  /** The lid, as long as there is one. */
  hatchAnim: SceneNode;

  constructor(objectId: string, player: Player, info: Dictionary | undefined) {
    super(objectId);
    // Checked before anything is added to the scene, so a failed creation leaves no node behind.
    if (!info) throw new Error("A hatch needs a slot to lie in");
    const partyId = need(info, "party_id").asNumber();
    const index = need(info, "position").asNumber();
    const { position } = player.getSlot(partyId, index);
    const picture = (name: string) => new Sprite(loadPicture(`${PICTURES}${name}.png`));
    const ground = picture("hatch_ground");
    this.hatchAnim = picture("hatch_1");
    this.hatchRoot.addChild(ground, 0);
    this.hatchRoot.addChild(this.hatchAnim, 1);
    this.hatchRoot.addChild(picture("hatch_frame"), 2);
    const fight = player.getFight();
    // The slot's position is a fraction of the field: x = 0.5 lies at half its width.
    this.hatchRoot.setPosition(position.x * fight.width, position.y * fight.height);
    // WIDTH is about 294, so with a crowd factor of 1 a ground picture 589 wide gives a scale of
    // about 0.5. The check avoids dividing by a width of zero.
    if (ground.width > 0) this.hatchRoot.setScale((WIDTH * Utils.getCrowdFactor()) / ground.width);
    fight.getGameObjectsRootNode().addChild(this.hatchRoot, -1);
    this.registerCommandHandlers<"hatchway">({ open_hatch: () => this.open() });
  }

  private open(): void {
    // The fade is split off because the animation takes it as a separate argument.
    const { fade, ...look } = OPENING;
    // The old lid must go before the field is overwritten, as no other reference to it is kept
    // here.
    this.hatchAnim.removeFromParent();
    this.hatchAnim = new SpriteAnimation({ ...look, resId: toValueArray(LID_FRAMES) }, fade);
    // Goes in at the ground's order, 0, and no longer at the closed lid's 1; the frame at 2 still
    // covers its rim.
    this.hatchRoot.addChild(this.hatchAnim, 0);
  }
}
