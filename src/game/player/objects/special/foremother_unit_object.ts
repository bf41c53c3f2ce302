// The body of the boss with the tentacles: it shuts an eye with every eighth of its health.

import { Event } from "#engine/events/event";
import type { CommandArguments } from "#game_core/fight/commands_queue";
import type { Unit } from "#game_core/fight/unit";
import type { Point } from "#platform/geometry";
import type { Slot } from "#platform/skeleton/skeleton_node";
import { makeParticles } from "../../../client/effects/fight_assets";
import { shake } from "../../../client/effects/shake";
import { Utils } from "../../../client/fight/utils";
import type { Player } from "../../player";
import type { Target } from "../../target";
import { fadeAway } from "../unit_fade";
import { UnitObject } from "../unit_object";
import type { UnitNode } from "../visuals/unit_node";

const FIRST_EYE = 9;
const EYES = 8;
/** Fraction of the scene's width. */
const PLACE_X = 0.66;
const FOG = { particles: "common:particles/ps_foremother_fog.plist", scale: 1.2 };
const FIRST_PHASE = "heroes/AnimationController_special_foremother_phase01.json";
const DEATH_DELAY = 2;
const DEATH_DURATION = 0.7;

export class ForemotherUnitObject extends UnitObject {
  /** Slots with the pictures of closed eyes, in the order in which they close. */
  eyes: Slot[] = [];
  readonly activate2ndPhase = new Event("unit.2nd_phase_activated");

  constructor(...args: ConstructorParameters<typeof UnitObject>) {
    super(...args);
    this.addEvent("2nd_phase_activated", this.activate2ndPhase);
    this.registerCommandHandlers<"foremother">({
      activate_2nd_phase: () => this.onActivate2ndPhase(),
      spawn_fog: () => this.spawnFog(),
    });
  }

  protected override furnish(node: UnitNode): void {
    const skeleton = node.getSkeleton();
    this.eyes = Array.from(
      { length: EYES },
      (_, eye) => skeleton.findSlot(`ch_eye_closed_${FIRST_EYE + eye}`) ?? [],
    ).flat();
    Utils.shuffle(this.eyes);
  }

  override getFieldPosition(partyId: number, index: number): Point {
    const { y } = super.getFieldPosition(partyId, index);
    return { x: this.__player.getFight().width * PLACE_X, y };
  }

  /** In her first phase she is seen, but not in the fight: nothing can hit her. */
  override getSelectionTargets(): Target[] {
    return this.findInFight() ? super.getSelectionTargets() : [];
  }

  /** The dead have left their slot there. */
  private findInFight(): Unit | undefined {
    const party = this.__player.getFight().calculator.field.getPartyForId(this.partyId);
    return party?.units[this.__index];
  }

  override onDamageReceived(player: Player, args: CommandArguments["on_damage_received"]): void {
    super.onDamageReceived(player, args);
    this.closeEyes();
  }

  /** By the health in the fight itself. */
  private closeEyes(): void {
    const health = this.findInFight()?.getNormalizedHealth() ?? 0;
    const closed = EYES - Math.ceil(EYES * health);
    for (const eye of this.eyes.slice(0, closed)) eye.alpha = 1;
  }

  private onActivate2ndPhase(): void {
    this.__player
      .getFight()
      .getGameObjectsLayer()
      .runAction(shake(2, 100, 15));
    this.evokeAnimTrigger("on_in");
    this.waitIdleAndExec(() => this.activate2ndPhase.notify());
  }

  /** A bank over each row of its party. */
  private spawnFog(): void {
    const scene = this.__player.getFight();
    for (const { position, defaultLayer } of this.__player.__parties[this.partyId] ?? []) {
      const fog = makeParticles(FOG.particles);
      fog.setPosition(scene.width / 2, position.y * scene.height);
      fog.setScale(FOG.scale * Utils.getScaleFactor());
      scene.getGameObjectsRootNode().addChild(fog, defaultLayer + 1);
    }
  }

  /** Without "death_behaviour" it withdraws instead, and stays on the field as it first looked. */
  override onDeath(player: Player, args: CommandArguments["on_death"]): void {
    const { delay = DEATH_DELAY, death_behaviour: dies = true, weapon_type } = args;
    this.fall(dies ? "death" : "out", weapon_type);
    if (!dies) this.waitIdleAndExec(() => this.changeAnimationController(FIRST_PHASE));
    this.__dead = true;
    player.onDeath(this);
    this.__unitNode?.hideStatusBars(true);
    if (dies) fadeAway(this, delay, DEATH_DURATION);
  }
}
