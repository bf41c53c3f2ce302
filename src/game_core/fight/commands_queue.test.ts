/*
 * Checks the path from simulation to presentation: commands go into the queue, come out in order
 * and can be read as a dictionary or as plain arguments. It also covers the values those arguments
 * are made of, with their type and range checks, and the conversion of ability visuals into a
 * dictionary.
 */
import { describe, expect, test } from "vitest";
import { AbilityVisualConfiguration } from "../model/units/ability_visual_configuration";
import { CommandsQueue } from "./commands_queue";
import { Dictionary } from "./dictionary";
import { convertAbilityVisuals, toValueArray } from "./player_utils";
import { Value, type ValueItem } from "./value";

describe("commands", () => {
  test("leave in the order they came, with both views of their arguments", () => {
    const queue = new CommandsQueue();
    queue.push("1", "attack", { target_id: "4" });
    queue.wait("1", "deal_damage");
    queue.push("7", "tick");

    const attack = queue.pop()!;
    expect([attack.getTarget(), attack.getName()]).toEqual(["1", "attack"]);
    expect(attack.getArguments()?.getString("target_id")).toBe("4");
    expect(attack.getArguments()?.exists("anim_id")).toBe(false);
    const wait = queue.pop()!;
    // The throw narrows the command's type by name, which an expect call would not do; after it,
    // args is known to hold id and event.
    if (wait.name !== "wait") throw new Error(`A wait was expected, not ${wait.name}`);
    expect(wait.args).toEqual({ id: "1", event: "deal_damage" });
    expect(queue.pop()?.getArguments()).toBeUndefined();
    // Popping the last command clears the list and resets the read position; the push that follows
    // shows that the queue still works afterwards.
    expect(queue.pop()).toBeUndefined();

    queue.push("2", "remove");
    expect(queue.pop()?.target).toBe("2");
  });

  test("carry a visual record as it stands", () => {
    const queue = new CommandsQueue();
    const record = Dictionary.fromMap({ bone_id: "head" });
    queue.push("1", "particle_effect", record);
    const command = queue.pop()!;
    // Compared by identity: a dictionary passed in is kept, not copied. The plain view is then
    // built from it on first read.
    expect(command.getArguments()).toBe(record);
    expect(command.args).toEqual({ bone_id: "head" });
  });

  test("refuse plain lists and maps inside their arguments", () => {
    // The cast gets the list past the compiler, so that the check at run time is what refuses it.
    const bad = { resource_id: ["a", "b"] as unknown as ValueItem };
    // The error comes from push itself, as the command checks plain arguments when it is made, not
    // when they are read.
    expect(() => new CommandsQueue().push("1", "spritesheet_effect", bad)).toThrow(
      "Bad value type",
    );
    expect(() => Dictionary.fromMap({ nested: {} as ValueItem })).toThrow("Bad value type");
  });
});

describe("values", () => {
  test("are read as the kind they hold and no other", () => {
    // False and 0 are real values; only a value made from nothing counts as null.
    expect(new Value(false).isNull()).toBe(false);
    expect(new Value(0).asNumber()).toBe(0);
    expect(new Value().isNull()).toBe(true);
    // Text that looks like a number is not converted.
    expect(() => new Value("1").asNumber()).toThrow();
    expect(() => new Value(new Dictionary()).asArray()).toThrow();
  });

  test("stand in a list between 0 and its length", () => {
    const list = toValueArray(["a", "b"]);
    expect(list.at(1).asString()).toBe("b");
    expect(() => list.at(-1)).toThrow("Out of range");
    // Index 2 is one past the end of a list of two, so set cannot be used to append.
    expect(() => list.set(2, new Value())).toThrow("Out of range");
  });

  test("ability visuals hold only the parts that are set; the caster's is called self", () => {
    const visuals = new AbilityVisualConfiguration();
    expect([...convertAbilityVisuals(visuals).keys()]).toEqual([]);
    visuals.unit = new Map([["type", "particle"]]);
    const converted = convertAbilityVisuals(visuals);
    expect([...converted.keys()]).toEqual(["self"]);
    expect(converted.get("self")?.asDictionary().getString("type")).toBe("particle");
  });
});
