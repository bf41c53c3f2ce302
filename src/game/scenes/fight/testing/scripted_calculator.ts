// Stands in for the simulation: it queues what the test pushes and writes down what it is told.
import type { Calculator } from "#game_core/fight/calculator";
import { CommandsQueue } from "#game_core/fight/commands_queue";

export class ScriptedCalculator {
  readonly cmd = new CommandsQueue();
  readonly fightAI = { unitsRight: [] };
  finished = false;
  /** Steps since the start. */
  steps = 0;
  /** The player's orders, in their order. */
  readonly orders: unknown[][] = [];
  init = (): void => {};
  update = (dt: number): number => {
    this.steps += 1;
    return dt;
  };

  clearTargets = () => void this.orders.push(["clearTargets"]);
  addTarget = (...target: number[]) => void this.orders.push(["addTarget", ...target]);
  useAbility = (...order: unknown[]) => void this.orders.push(["useAbility", ...order]);
  useConsumable = (...order: unknown[]) => void this.orders.push(["useConsumable", ...order]);
  addUnitToFight = (...order: unknown[]) => void this.orders.push(["addUnitToFight", ...order]);

  asCalculator(): Calculator {
    return this as unknown as Calculator;
  }

  /** Puts a unit into its slot at once. */
  enter(party_id: number, index: number, unit_id: string): string {
    const object_id = `${party_id === 0 ? "left" : "right"}${index}`;
    const where = { party_id, index, object_id };
    this.cmd.push("player", "bind_unit", { ...where, unit_id, inheritor: "UnitObject" });
    this.cmd.push("player", "set_unit", {
      ...where,
      delay: 0,
      transfer_anim: "transfer_instantly",
      attach_fibbet: 0,
    });
    return object_id;
  }
}
