// Lets the player pick one of the abilities that a single slot offers. The fight stands still meanwhile.
import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import { delayTime, fadeIn, moveTo, scaleTo, sequence, spawn } from "#platform/actions/actions";
import { easeBackOut, easeSineInOut } from "#platform/actions/easing";
import { ImageButton } from "#platform/nodes/image_button";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../../../client/effects/fight_assets";
import { game } from "../../../globals";
import type { FightStage } from "../../../player/fight_stage";

/** px before the node's own scale; there is room for three. */
const WIDTH = 130;
/**
 * The distance between the centres of two neighbours. Three of them stand at 65, 180 and 295 of
 * the 360 px height.
 */
const ROOM = 115;
const HEIGHT = 360;
const RISE = 100;
const ICON = 95;

/**
 * Stops the fight as soon as it is constructed and reports a choice through onAbilitySelected. It
 * neither closes itself nor resumes the fight after a pick; that is left to its owner.
 */
export class AbilitySelectionController extends SceneNode {
  readonly onAbilitySelected = new Event<[abilityId: string]>("ability_selection.selected");

  constructor(
    private readonly stage: Pick<FightStage, "setPause">,
    abilityIds: readonly string[],
  ) {
    super();
    this.setContentSize(WIDTH, HEIGHT);
    this.addFrame();
    abilityIds.forEach((id, index) => void this.addAbility(id, index));
    stage.setPause(true);
  }

  /**
   * The counterpart of the pause in the constructor. cleanup merely drops the listeners, so the
   * owner has to call this for the fight to go on.
   */
  end(): void {
    this.stage.setPause(false);
  }

  override cleanup(): void {
    super.cleanup();
    this.onAbilitySelected.disconnectAll();
  }

  private addFrame(): void {
    const frame = new Sprite(loadPicture("fight:ui/fr_abilities.png"));
    frame.setAnchor(0.5, 0);
    // A picture without a width counts as 1 px wide, which avoids a division by zero.
    const scaleX = WIDTH / (frame.width || 1);
    // Full width but no height: anchored at its lower edge, the frame unfolds upwards.
    frame.setScale(scaleX, 0);
    frame.opacity = 0;
    const grow = easeSineInOut(scaleTo(0.2, scaleX, HEIGHT / (frame.height || 1)));
    frame.runAction(spawn(fadeIn(0.1), grow));
    this.addChild(frame, 0);
  }

  private addAbility(id: string, index: number): void {
    const icon = game.AbilityDatabase.getAbility(id)?.getIconResourceId();
    const url = icon && engine.assets.getPictureUrl(icon);
    const button = new ImageButton(url ?? "", id, () => this.onAbilitySelected.notify(id));
    // Without its picture it can still be picked.
    if (!url) button.setContentSize(ICON, ICON);
    button.setScale(1.15);
    // Index 1 is the middle, so two abilities fill the lower two places.
    const y = HEIGHT / 2 + ROOM * (index - 1);
    button.setPosition(0, y - RISE);
    button.opacity = 0;
    // The buttons follow the frame, which has grown after 0.2 seconds: they start at 0.2, 0.35 and
    // 0.5. Each rises by RISE, the first from -35 to 65.
    button.runAction(
      sequence(delayTime(0.2 + 0.15 * index), spawn(fadeIn(0.2), easeBackOut(moveTo(0.5, 0, y)))),
    );
    this.addChild(button, 1);
  }
}
