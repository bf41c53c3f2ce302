// Animation controllers: which clip follows which. States that a fight may enter must be here even where a
// figure rarely uses them: a state that is missing leaves the fight waiting for ever.

export interface StateSource {
  clip: string;
  loops?: true;
  /** The state that follows when the clip has ended. */
  exit?: string;
  /** States entered from here by the trigger "on_" and their name. */
  leadsTo?: readonly string[];
}

export type ControllerSource = Readonly<Record<string, StateSource>>;

const FIGHTER: ControllerSource = {
  idle: { clip: "idle", loops: true, leadsTo: ["attack", "ability", "aim_out", "death"] },
  attack: { clip: "attack", exit: "idle" },
  ability: { clip: "ability", exit: "idle" },
  // A demon that changes its form while aiming gets this controller back and still fires its aimed shot.
  aim_out: { clip: "attack", exit: "idle" },
  hit: { clip: "hit", exit: "idle" },
  death: { clip: "death" },
};

const { aim_out: _, ...PLAIN } = FIGHTER;

/** A fighter with further clips that play once; each can be triggered from "idle". */
function fighterWith(...clips: string[]): ControllerSource {
  const further = clips.map((clip): [string, StateSource] => [clip, { clip, exit: "idle" }]);
  const leadsTo = ["attack", "ability", ...clips, "death"];
  return {
    ...PLAIN,
    idle: { clip: "idle", loops: true, leadsTo },
    ...Object.fromEntries(further),
  };
}

function standing(idleClip: string, controller: ControllerSource): ControllerSource {
  return { ...controller, idle: { ...controller.idle, clip: idleClip } };
}

const HERO_SETS = [
  "ranged1h_single",
  "magic",
  "melee1h",
  "melee2h",
  "ranged2h_single",
  "ranged1h_autofire",
  "ranged2hGrenade_single",
  "ranged2h_flamer",
  "rangedHeavy_autofire",
  "special_solvane",
  "meleeUnarmed",
  "special_pibbo",
  "special_dorren",
  "special_galdemar",
  "special_elwyn",
  "special_hallek",
  "special_veltran",
  "special_vorrel",
] as const;

const SPECIAL_SETS = {
  // Attack and ability belong here too: the end of a stun can switch them on while the unit still aims.
  aim_range2h: {
    ...FIGHTER,
    idle: {
      clip: "aim_idle",
      loops: true,
      leadsTo: ["attack", "ability", "aim_in", "aim_out", "death"],
    },
    aim_in: { clip: "aim_in", exit: "idle" },
    aim_out: { clip: "aim_out", exit: "idle_normal" },
    idle_normal: { clip: "idle", loops: true },
  },
  special_foremother_phase01: fighterWith("in", "out"),
  special_foremother_phase02: standing("idle_phase2", fighterWith("in", "out")),
  special_alien_fly_cocoon: {
    ...standing("cocoon", fighterWith()),
    hit: { clip: "cocoon_hit", exit: "idle" },
    death: { clip: "cocoon_death" },
  },
  special_alien_quorVesh_printing: standing("printing", fighterWith()),
  special_oskelt_head: {
    ...fighterWith("in", "out"),
    attack_ready: { clip: "attack_ready", loops: true },
    attack_finish: { clip: "attack_finish", exit: "idle" },
  },
  special_df_grausel: fighterWith("attack_single_1", "attack_autofire_2"),
  special_in_out: fighterWith("in", "out", "awake"),
} satisfies Record<string, ControllerSource>;

export type AnimationSetId = (typeof HERO_SETS)[number] | keyof typeof SPECIAL_SETS;

const heroSets = Object.fromEntries(HERO_SETS.map((name) => [name, FIGHTER])) as Record<
  (typeof HERO_SETS)[number],
  ControllerSource
>;

export const ANIMATION_SETS: Record<AnimationSetId, ControllerSource> = {
  ...heroSets,
  ...SPECIAL_SETS,
};

/** For missiles that are models: they only ever fly. */
export const PROJECTILE: ControllerSource = { idle: { clip: "idle", loops: true } };

/** The controller as the client's reader of class records wants it. */
export function controllerFile(source: ControllerSource): string {
  const states = Object.entries(source).map(([name, state]) => ({
    __class: "engine.anim.AnimationState",
    name,
    anim: state.clip,
    loop: state.loops ?? false,
    ...(state.exit && { exit: state.exit }),
    track_index: 0,
    transitions: (state.leadsTo ?? []).map((next) => ({
      type: "trigger",
      name: `on_${next}`,
      state: next,
    })),
  }));
  return JSON.stringify({ __class: "engine.anim.AnimationController", states, default: "idle" });
}
