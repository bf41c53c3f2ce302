// The pictures, models and sounds that the records name, under the ids by which the game looks for them.
import { SoundTablesDatabase } from "#game_core/model/sounds/sound_tables_database";
import type { UnitDescription } from "#game_core/model/units/unit_description";
import { ARCS } from "../bundles";
import { makeWorld, type World } from "./world";

/** Any one of the ids will do. */
export interface NamedAsset {
  asker: string;
  /**
   * The first id also tells assets apart, so the list must not be empty, and the same asset must
   * be listed in the same order by whoever asks.
   */
  ids: readonly string[];
}

/**
 * One candidate for each arc, in the order of ARCS.
 */
const inArcs = (part: "fight" | "map", name: string) =>
  ARCS.map((arc) => `arcs_${arc}_${part}:${name}`);

/** Each once, with one of those that ask for it. */
export function namedAssets(): NamedAsset[] {
  const world = makeWorld();
  const assets = [
    ...unitAssets(world),
    ...storyAssets(world),
    ...world.items.descriptions.getAll().map(({ uid, iconResourceId }) => ({
      asker: uid,
      ids: [`textures_ui_items:${iconResourceId}`],
    })),
  ];
  // If several ask for one asset, the last asker is kept, at the place of the first.
  return [...new Map(assets.map((asset) => [asset.ids[0], asset])).values()];
}

function unitAssets({ heroes, mobs }: World): NamedAsset[] {
  const assets: NamedAsset[] = [];
  for (const hero of heroes.map.values()) {
    // The assertions are for the compiler alone: a hero without a default character would throw on
    // the lines below.
    const character = hero.getDefaultCharacter()!;
    const icon = hero.getIconResourceId()!;
    const model = character.getMeshResourceId()!;
    assets.push(
      ...[icon, `${icon}_border`].map((id) => ({ asker: hero.id, ids: [id] })),
      { asker: hero.id, ids: inArcs("fight", `${model}_sd/skeleton.json`) },
      ...sharedAssets(hero.id, character),
    );
  }
  for (const mob of mobs.map.values()) {
    const model = mob.getMeshResourceId();
    // Nothing is asked for a mob without a model, not even sounds. The shield is given none by
    // describeShield.
    if (!model) continue;
    const weapons = [mob.mainWeaponModelResourceId, mob.secondWeaponModelResourceId];
    // The body may lie in the fight bundle of an arc or in the common one, the portrait in the map
    // bundle of an arc, but a weapon is looked for in the common fight bundle alone.
    assets.push(
      { asker: mob.id, ids: inArcs("map", mob.getIconResourceId()!) },
      { asker: mob.id, ids: [...inArcs("fight", model), `fight:${model}`].map(skeleton) },
      ...weapons
        .filter((weapon) => weapon)
        .map((weapon) => ({ asker: mob.id, ids: [skeleton(`fight:weapons/${weapon}`)] })),
      ...sharedAssets(mob.id, mob),
    );
  }
  return assets;
}

const skeleton = (folder: string) => `${folder}/skeleton.json`;

function sharedAssets(asker: string, unit: UnitDescription): NamedAsset[] {
  const sounds = new SoundTablesDatabase().getSoundsTable(unit.soundsTableId);
  // Empty ids are dropped at the end, such as the null with which the attack sounds of mobs begin.
  // An empty sound table still leaves an entry with its name, so that the gap shows up in the list
  // instead of vanishing.
  return [
    `common:${unit.getAnimationSetId()}`,
    unit.getEffectResourceId(),
    ...unit.getAttackSoundsResourcesIds(),
    // A unit whose body has no table makes no sound when it is hit.
    ...(sounds.size > 0 ? sounds.values() : [`sounds of "${unit.soundsTableId}"`]),
  ].flatMap((id) => (id ? [{ asker, ids: [id] }] : []));
}

function storyAssets({ campaign, dialogs }: World): NamedAsset[] {
  // Background pictures of phrases are optional, while the speaker's is asked for every time.
  // Fights ask under their own uid, not that of their mission.
  return [
    ...campaign.missions.flatMap(({ uid, iconResId, fights }) => [
      { asker: uid, ids: inArcs("map", `points/${iconResId}`) },
      ...fights.map((fight) => ({
        asker: fight.uid,
        ids: inArcs("fight", fight.fightBackgroundResId),
      })),
    ]),
    ...[...dialogs.map.values()].flatMap(({ phrases }) =>
      phrases.flatMap(({ id, speakerImgResId, backgroundImgResId }) => [
        { asker: id, ids: [`textures:ui/dialogs/speakers_icons/${speakerImgResId}`] },
        ...(backgroundImgResId ? [{ asker: id, ids: inArcs("fight", backgroundImgResId) }] : []),
      ]),
    ),
  ];
}
