import type { HumanoidSpec } from "../humanoid_figure";
import { armedAttack } from "../rig/humanoid_clips";

/** For all whose weapon is a model of its own: the weapon makes the difference. */
export const armed: HumanoidSpec["fighting"] = (rest) => ({
  attack: armedAttack(rest),
  ability: armedAttack(rest),
});
