// The pitch without a page: small models, no pictures, and frames that the test counts.
import { setClientServices } from "#engine/globals";
import type { AnimationControllerFile, AnimationStateRecord } from "#engine/reflect/layout_file";
import { Bundle } from "#engine/resources/bundle";
import { startTestStage } from "#engine/testing/test_stage";
import { AttackType } from "#game_core/model/enums";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { SoundMap } from "#game_core/model/sounds/sound_map";
import { CharacterLevel } from "#game_core/model/units/character_level";
import { Mob } from "#game_core/model/units/mob";
import { describeUnit } from "../objects/unit_object_visuals";
import { FightPitch, startGameData } from "./fight_pitch";

/** A hero of the game, with the test's model. */
export const HERO = "korvald_base";
/** A mob of the test. */
export const MOB = "dummy";
/**
 * The mob and the hero name their controller by this path, and startTestPitch mounts the file
 * under it, so both sides must keep using the same constant.
 */
const CONTROLLER = "heroes/AnimationController_test.json";

const at = (time: number, name: string) => ({ time, name });
/**
 * Two keys on the root bone, at zero and at the given second, give an animation its length;
 * neither names an angle. The attack below thus lasts 0.5 seconds and reports its damage at 0.2.
 */
const lasting = (seconds: number) => ({
  bones: { root: { rotate: [{ time: 0 }, { time: seconds }] } },
});

/** Declares 1000 by 2000 of the file's own units. */
const MODEL = {
  skeleton: { width: 1000, height: 2000 },
  bones: [
    { name: "root" },
    { name: "ch_attach_shadow", parent: "root" },
    { name: "ch_attach_body", parent: "root", y: 700 },
    { name: "ch_attach_head", parent: "root", y: 1200 },
    { name: "ch_attach_statusbar", parent: "root", y: 1500 },
    { name: "ch_attach_statusbar_main", parent: "root", x: -300, y: 1500 },
    { name: "ch_attach_body_additional", parent: "root", x: 300, y: 700 },
  ],
  slots: [
    "ch_weapon_slot_main",
    "ch_weapon_slot_additional",
    "wp_grenade_yellow",
    "ch_eye_closed_9",
    "ch_eye_closed_10",
  ].map((name) => ({ name, bone: "root" })),
  events: { ch_event_deal_damage: {}, ch_event_animate_weapon: {} },
  animations: {
    idle: lasting(1),
    attack: { ...lasting(0.5), events: [at(0.2, "ch_event_deal_damage")] },
    ability: { ...lasting(0.5), events: [at(0.2, "ch_event_deal_damage")] },
    hit: lasting(0.2),
    death: lasting(0.4),
    in: lasting(0.5),
    out: lasting(0.5),
  },
};

/**
 * Plays the animation of the same name and then goes back to idle. The fields of `more` are spread
 * last, so they win over these defaults.
 */
const state = (name: string, more: Partial<AnimationStateRecord> = {}): AnimationStateRecord => ({
  __class: "engine.anim.AnimationState",
  name,
  anim: name,
  exit: "idle",
  ...more,
});

/**
 * Idle loops and is the one state with triggers: on_attack leads to attack, and likewise for
 * ability, death and out. The states hit and in have no trigger here. Death is written out without
 * the helper, so it has no exit to idle. The arrow function around `state` keeps the index that
 * map passes from arriving as `more`.
 */
const CONTROLLER_FILE: AnimationControllerFile = {
  __class: "engine.anim.AnimationController",
  default: "idle",
  states: [
    {
      __class: "engine.anim.AnimationState",
      name: "idle",
      anim: "idle",
      loop: true,
      transitions: ["attack", "ability", "death", "out"].map((name) => ({
        type: "trigger",
        name: `on_${name}`,
        state: name,
      })),
    },
    state("attack"),
    state("ability"),
    ...["hit", "in", "out"].map((name) => state(name)),
    { __class: "engine.anim.AnimationState", name: "death", anim: "death" },
  ],
};

/**
 * Each call makes a new mob, and another id changes nothing but the id: the model and the
 * controller stay those that startTestPitch mounts.
 */
export function describeMob(id = MOB): Mob {
  const mob = new Mob(id);
  mob.setAttackType(AttackType.Melee);
  mob.setMeshResourceId("models/dummy");
  mob.setAnimationSetId(CONTROLLER);
  mob.setSkinId("default");
  mob.announceable = true;
  mob.setLevel(new CharacterLevel(5, CharacterLevel.MakeDefaultStats()));
  return mob;
}

/**
 * Every picture of the test gets this one size, so a layout measured in a test follows from 16 by
 * 8 and not from the game's art.
 */
const PICTURE = { width: 16, height: 8 };
/**
 * Names within the "fight" bundle. A picture that a test needs besides these has to be added here
 * or passed to `mount`.
 */
const FIGHT_PICTURES = [
  "ui/hp_bar/health_bar_full_bg.png",
  "ui/hp_bar/health_bar_full_red.png",
  "ui/hp_bar/health_bar_full_green.png",
  "icons/level.png",
  "icons/stun.png",
  "icons/bleed.png",
  "fr_ability.png",
  "shadow.png",
  "abilities_using/choose_shadow_goes.png",
  "abilities_using/choose_shadow_all.png",
  "abilities_using/darkening_2.png",
  "abilities_using/backlit_green.png",
  "abilities_using/bracket_text_green.png",
  "abilities_using/backlit_red.png",
  "abilities_using/bracket_text_red.png",
  "abilities_using/aim_center_green.png",
  "abilities_using/aim_side_green.png",
  "abilities_using/aim_center_red.png",
  "abilities_using/aim_side_red.png",
  "ui/fr_abilities.png",
  "ui/pause.png",
];

/**
 * Text already, because `mount` writes strings as they are; the .plist names below therefore hold
 * JSON. With no rate and a burst of one, an effect stays as small as it can be.
 */
const PARTICLES = JSON.stringify({
  duration: 0.05,
  rate: 0,
  burst: 1,
  angle: [0, 0],
  life: [0.1, 0],
  speed: [0, 0],
  size: [1, 0],
  color: [255, 255, 255, 255],
});
/**
 * A single region covers the whole page of 64 by 64. The model has no skins, so nothing in it
 * refers to that region.
 */
const ATLAS = "page.png\nsize: 64,64\npart\n  xy: 0, 0\n  size: 64, 64";

/** The test's model as the files of that folder. */
export const modelFiles = (folder: string) => ({
  [`${folder}/skeleton.json`]: MODEL,
  [`${folder}/skeleton.atlas`]: ATLAS,
});

/**
 * Builds the stage in a fixed order: services and the error log first, then the bundles, the game
 * data, the hero's model, and last the pitch that uses them all. `mount` is returned too, so a
 * test can add bundles of its own later.
 */
export function startTestPitch() {
  const { platform, application } = startTestStage();
  setClientServices({ sounds: new SoundMap() });
  // Replaced before the first bundle is mounted, so errors logged while loading are gathered as
  // well. A test can compare this list with what it expects.
  const errors: string[] = [];
  platform.log.error = (text) => errors.push(text);

  // Both kinds of content end up under res/<id>/: "shadow.png" of the bundle "fight" becomes
  // "res/fight/shadow.png". The bundle's record must list both, and its base path must match the
  // paths written below.
  const mount = (
    id: string,
    files: Readonly<Record<string, string | object>>,
    pictures: readonly string[] = [],
  ) => {
    const assets = [...Object.keys(files), ...pictures];
    const record = { id, assets, base_path: `res/${id}/`, version: 1 };
    const bundle = new Bundle(record, "1.2.3");
    application.assets.mount(bundle);
    // Pictures go straight in as textures, so they are left out of the load at the end.
    for (const name of pictures) platform.textures.put(`res/${id}/${name}`, PICTURE);
    for (const [name, content] of Object.entries(files)) {
      const text = typeof content === "string" ? content : JSON.stringify(content);
      platform.files.set(`res/${id}/${name}`, text);
    }
    // Comes after the loop, when the text of each file is in place for the loader to find.
    platform.loader.load(Object.keys(files).map((name) => `res/${id}/${name}`));
  };
  mount("common", {
    [CONTROLLER]: CONTROLLER_FILE,
    "heroes/AnimationController_special_foremother_phase01.json": CONTROLLER_FILE,
    "particles/ps_blood_t.plist": PARTICLES,
    "particles/ps_stun_t.plist": PARTICLES,
    "shaders/generic_vert_web.vsh": "void main() {}",
    "shaders/generic_frag.fsh": "void main() {}",
    "shaders/outline.fsh": [
      "uniform vec2 u_pixelSize;",
      "uniform vec3 u_outlineColor;",
      "uniform float u_thickness;",
    ].join("\n"),
  });
  const models = {
    ...modelFiles("models/dummy"),
    ...modelFiles("weapons/df_grausel_machineGun_dmg_m"),
  };
  mount("fight", models, FIGHT_PICTURES);
  mount("arcs_arc00_fight", modelFiles("models/dummy_sd"));
  // Gives the loads begun above a few steps before the game data and the pitch are made. A later
  // call of the returned `mount` has no such steps, so the test must advance the platform itself.
  for (let i = 0; i < 5; i++) platform.advanceMs(1);

  startGameData([describeMob()]);
  // The hero comes from the game's data, hence after startGameData, and is pointed at the small
  // model before the pitch is made.
  const hero = describeUnit(new PlayerHero(HERO, 5));
  hero.setMeshResourceId("models/dummy");
  hero.setAnimationSetId(CONTROLLER);
  const pitch = new FightPitch();
  platform.director.runScene(pitch);
  // Tests count their frames from after this first step.
  platform.step();
  return { platform, pitch, errors, mount };
}

export type TestPitch = ReturnType<typeof startTestPitch>;
