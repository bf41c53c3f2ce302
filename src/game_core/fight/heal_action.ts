import { toLookMap } from "../visuals/look";
import { particles } from "../visuals/presets";
import type { Calculator } from "./calculator";
import type { Unit } from "./unit";

/** The glow on a healed unit. */
export const HEAL_VISUALS = toLookMap({ target: particles("ps_heal_t", "ch_attach_body") });

/** Heals one unit by the whole part of an amount. */
export class HealAction {
  constructor(
    private readonly target: Unit,
    private readonly value: number,
  ) {}

  execute(calc: Calculator): void {
    calc.healUnits([this.target], Math.trunc(this.value), { visuals: HEAL_VISUALS });
  }
}
