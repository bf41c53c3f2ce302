// Arms and legs that go together: the choices that figures of all peoples make again and again.

/** Sleeves, trousers and boots of cloth and leather. */
export const CLOTHED = {
  thigh: "cloth",
  shin: "boot",
  foot: "boot",
  upperArm: "cloth",
  forearm: "cloth",
  hand: "glove",
} as const;

export const ARMOURED = {
  thigh: "mail",
  shin: "plate",
  foot: "plate",
  upperArm: "mail",
  forearm: "plate",
  hand: "gaunt",
} as const;

/** A machine, or somebody inside one. */
export const MECHANICAL = {
  hips: "mech",
  thigh: "mech",
  shin: "mech",
  foot: "mech",
  upperArm: "mech",
  forearm: "mech",
  hand: "mech",
  shoulder: "mech",
} as const;
