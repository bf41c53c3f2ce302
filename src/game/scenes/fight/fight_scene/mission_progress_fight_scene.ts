// The stage on which an unfinished mission is taken up again: the team walks in and waits for the next fight.

import { engine } from "#engine/globals";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { Sound } from "#game_core/model/enums";
import { attachPlace } from "../../../client/ui/attach_place";
import { Utils } from "../../../client/ui/utils";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import type { UnitStage } from "../../../player/fight_stage";
import { fightTables } from "../../../player/fight_tables";
import { UnitObject } from "../../../player/objects/unit_object";
import { Player } from "../../../player/player";
import { fightBundles } from "./fight_bundles";
import type { FightSceneConstructionInfo } from "./fight_scene_construction_info";
import { FightSceneNode } from "./fight_scene_node";

const WALK_IN = "transfer_move";
const DELAY_SECONDS = 0.3;
/** px beyond the side edge. */
const BEYOND_EDGE = 200;
/** By slot. */
const LAYERS = [1, 2, 0];

/**
 * Builds the same teams and Player as a fight would need, but only the left team gets units. They
 * are placed outside the edge, and their walk is queued as actions in the player, which update
 * moves on each frame.
 */
export class MissionProgressFightScene extends Scene implements UnitStage {
  player!: Player;
  readonly __units: UnitObject[] = [];
  private readonly field = new FightSceneNode();

  constructor(private readonly info: FightSceneConstructionInfo) {
    super();
  }

  override getRequiredBundles(): string[] {
    return ["res/textures_ui_items_768.json", ...fightBundles()];
  }

  override onEnter(): void {
    super.onEnter();
    // Entering again must not build a second player and a second set of units.
    if (this.__initialized) return;
    this.__initialized = true;
    engine.musicPlayer.play(Sound.MusicFight, true);
    this.buildFight();
    giveRoot(this);
    this.onInit.notify();
  }

  private buildFight(): void {
    attachPlace(this, Utils.getFightBackgroundImage(this.info.__fightInfo));
    const leftTeam = this.info.getLeftTeam();
    this.field.setContentSize(this.getContentSize());
    this.addChild(this.field);
    // The player gets this scene as its stage, so the field is sized and attached before.
    this.player = new Player(this, leftTeam, this.info.getRightTeam());
    leftTeam.characters.forEach((member, index) => {
      // The index links a team member, the player's entry and the place on the field. Unknown
      // fighters are already left out of the team, so those after them move up.
      const entry = this.player.__teams[PartyLeft]?.[index];
      if (!entry) return;
      const unit = new UnitObject(`${index}`, entry.state, this.player, PartyLeft, member);
      // The entry and its unit must refer to each other under the same id, here the index as text.
      entry.unit = unit;
      entry.objectId = `${index}`;
      this.walkIn(unit, index);
      this.__units.push(unit);
    });
    this.scheduleUpdate();
  }

  private walkIn(unit: UnitObject, index: number): void {
    // The height is that of the unit's own slot, so start and goal differ only in x if the slot
    // stays where it is.
    const from = { x: -BEYOND_EDGE, y: unit.getFieldPosition(PartyLeft, index).y };
    unit.addToScene(this, index, from, true);
    const to = unit.getFieldPosition(PartyLeft, index);
    const builder = fightTables.transfer.get(WALK_IN);
    if (!builder) throw new Error(`No transfer builder "${WALK_IN}"`);
    // Slots after the third fall back to layer 0.
    const action = builder.build(unit, DELAY_SECONDS, from, to, LAYERS[index] ?? 0, () => {});
    // The unit is busy with the very action that is queued next; once the walk is over it is free
    // again.
    unit.setBusy(true, action);
    this.player.queueAction(action);
  }

  /** Nobody fights here: only the actions run. */
  override update(_dt: number): void {
    // Without this call the queued walks would stand still.
    this.player.__actions.update();
  }

  override cleanup(): void {
    // A scene that was never entered has no player yet.
    this.player?.cleanup();
    super.cleanup();
  }

  getGameObjectsRootNode(): FightSceneNode {
    return this.field;
  }
}
