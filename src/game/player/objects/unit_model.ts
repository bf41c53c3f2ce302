// Builds a unit's model, from what the catalogue says about its kind.

import { engine } from "#engine/globals";
import { StatsDatabase } from "#game_core/model/databases/stats_database";
import { AttackType } from "#game_core/model/enums";
import { Mob } from "#game_core/model/units/mob";
import { MobState } from "#game_core/model/units/mob_state";
import { platform } from "#platform/platform";
import { makeParticles } from "../../client/effects/fight_assets";
import { Utils } from "../../client/fight/utils";
import { fightTables, type WeaponController } from "../fight_tables";
import { loadAnimationSet } from "../load_animation_controller";
import { Skeleton } from "../skeleton";
import type { UnitObject } from "./unit_object";
import { describeUnit, type UnitState } from "./unit_object_visuals";
import { UnitNode } from "./visuals/unit_node";

const FIBBET_SLOT = "ch_attach_fibbet";
const FIBBET_MODEL = "fight:models/fibbet_base_sd";
const FIBBET_SCALE = 0.2;
/** Gap to a struck target, as a share of the model's declared width. */
const WIDTH_SHARE = 0.14;

/** Again when the fight turns the unit into another mob: `state` is then that mob's. */
export function setUpModel(unit: UnitObject, state: UnitState, attachFibbet: boolean): void {
  // Kept until the last line, which still needs the old node after `__unitNode` has been
  // overwritten.
  const previous = unit.__unitNode;
  unit.__scene?.getGameObjectsRootNode().removeUnit(unit);

  const kind = describeUnit(state);
  // The kind of attack picks the record, and the record may name a template. A ranged unit whose
  // record names none gets "ranged"; if the table has no such entry the builder stays undefined,
  // and `handleAttack` throws on the first blow.
  const { attack } = unit.visuals;
  const template =
    kind.getAttackType() === AttackType.Ranged
      ? (attack.ranged?.getString("template") ?? "ranged")
      : (attack.melee?.getString("template") ?? "melee");
  unit.__attackActionBuilder = fightTables.attacks.get(template);
  unit.__iconResourceId = kind.getIconResourceId();

  const controller = loadAnimationSet(kind.getAnimationSetId());
  const scale = UnitNode.getDefaultLoadScale() * Utils.getCrowdFactor();
  const node = new UnitNode(findModelOf(state), kind.getSkinId(), controller, scale);
  // Strikes and shots of the animation reach the unit through this listener, so each new node
  // needs its own.
  node.__skeleton.setEventListener((_, event) => unit.__onAnimationEvent(event));
  if (attachFibbet) seatFibbet(node);
  // Entry 1 of the attack sounds belongs to the shots; entry 0 goes to the player that the unit's
  // constructor makes.
  arm(unit, node, kind instanceof Mob ? kind : undefined, kind.getAttackSoundsResourcesIds()[1]);
  node.showDefaultShadow();
  node.loadEffects(kind.getEffectBoneAttachment(), kind.getEffectResourceId());

  // Without a health attribute the bar is built for a maximum of 0 rather than failing.
  const health = unit.__teamMember.getAttribute(StatsDatabase.StatHealth);
  unit.attachStatusBar(node, {
    boneId: "ch_attach_statusbar",
    barId: "main",
    levelId: unit.__state.getLevelId(),
    maxHealth: health?.eval() ?? 0,
    averageHealthAttr: unit.__teamMember.getAttribute(StatsDatabase.StatAverageHealthCoeff),
    statHealthBaseValue: health?.getBaseValue() ?? 0,
  });

  // Set before the calls on the unit below, which place, turn and layer its node and must find the
  // new one.
  unit.__unitNode = node;
  takeWidth(unit, node);
  unit.setDirection(unit.__direction);
  unit.__scene?.getGameObjectsRootNode().addUnit(unit);
  unit.__placeNode();
  unit.setLayer(unit.__layer);
  node.setAnimationSpeed(1);
  addBlood(unit, node);
  // Whoever waited for the old model's animation would wait in vain once that model is off the
  // field, so the waits pass to the new node.
  if (previous) node.takeOverWaits(previous);
}

/**
 * A hero whose model cannot be found throws here, while a mob's id is handed on as the helper
 * gives it.
 */
function findModelOf(state: UnitState): string {
  const mesh = describeUnit(state).getMeshResourceId() ?? "";
  if (state instanceof MobState) return Utils.getMobModelResId(mesh);
  const model = Utils.getHeroModelResId(mesh);
  if (!model) throw new Error(`No mounted bundle holds the model of hero "${state.getHeroId()}"`);
  return model;
}

/** The little guide rides along, and turns with the unit. */
function seatFibbet(node: UnitNode): void {
  // A skeleton without this slot has no place for the guide, which is no error; a missing bundle
  // is logged, and the unit enters alone.
  if (!node.__skeleton.findSlot(FIBBET_SLOT)) return;
  if (!engine.assets.getUrl(`${FIBBET_MODEL}/skeleton.json`)) {
    platform.log.error(`The guide stays away: no bundle holds "${FIBBET_MODEL}"`);
    return;
  }
  // The crowd factor shrinks the guide and its offset together, so it keeps its place beside the
  // unit. At 0.5 its scale is 0.1 and its x is -10.
  const size = Utils.getCrowdFactor();
  const fibbet = Skeleton.load(FIBBET_MODEL, FIBBET_SCALE * size);
  fibbet.setPosition(-20 * size, 195 * Utils.getScaleFactor() * size);
  node.addChild(fibbet);
  fibbet.setAnimation(0, "ch_fibbet_idle", true);
}

/**
 * Fills the unit's weapon map under "main" and "additional", the names by which the animation's
 * fire events look the controllers up.
 */
function arm(
  unit: UnitObject,
  node: UnitNode,
  mob: Mob | undefined,
  fireSound: string | null | undefined,
): void {
  const weapons = unit.__weapons;
  // A unit that becomes another mob must not keep moving the weapons of its former self.
  weapons.clear();
  const put = (slot: string, key: string | null | undefined, skeleton?: Skeleton) => {
    const controller = makeWeaponController(key, skeleton, fireSound);
    if (controller) weapons.set(slot, controller);
  };
  // Heroes get a controller for both slots without a separate weapon skeleton; mobs load one for
  // each weapon they name.
  if (!mob) {
    put("main", "hero");
    put("additional", "hero");
    return;
  }
  const main = mob.getMainWeaponModelResourceId();
  if (main) {
    // The weapon is loaded before its controller is sought, so it is visible even if no controller
    // exists for it.
    const weapon = node.loadMainWeapon(Utils.getWeaponModelResId(main));
    put("main", mob.getMainWeaponController(), weapon);
  }
  const second = mob.getSecondWeaponModelResourceId();
  if (second) {
    const weapon = node.loadAdditionalWeapon(Utils.getWeaponModelResId(second));
    put("additional", mob.getAdditionalWeaponController(), weapon);
  }
}

/** A key that the table lacks leaves the weapon still and silent. */
export function makeWeaponController(
  key: string | null | undefined,
  weapon: Skeleton | undefined,
  soundId: string | null | undefined,
): WeaponController | undefined {
  return key ? fightTables.weapons.get(key)?.(weapon, soundId) : undefined;
}

function takeWidth(unit: UnitObject, node: UnitNode): void {
  const { visuals } = unit;
  const share = WIDTH_SHARE * Utils.getCrowdFactor();
  // A width that is already set wins. Otherwise it is 14% of the skeleton's, times the crowd
  // factor: 200 px at a factor of 1 gives 28.
  if (visuals.width === undefined) visuals.width = node.__skeleton.width * share;
  else platform.log.log(`using custom model width: ${visuals.width}`);
}

function addBlood(unit: UnitObject, node: UnitNode): void {
  const blood = makeParticles("common:particles/ps_blood_t.plist");
  // Made once per model and kept quiet; each blow moves it and starts it again through
  // `resetSystem`.
  blood.stopSystem();
  blood.setPosition(unit.getDamageEffectSpawnPosition(true));
  blood.setScale(Utils.getScaleFactor());
  node.addChild(blood, 1);
  unit.__damageParticleEmmitter = blood;
}
