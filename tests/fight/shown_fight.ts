// Plays whole fights through the real presentation, with the asset pack's models but without a page.

import { SpriteAnimation } from "#game/client/effects/sprite_animation";
import { game } from "#game/globals";
import { Flare } from "#game/player/flare";
import { MuzzleFlash } from "#game/player/muzzle_flash";
import { UnitNode } from "#game/player/objects/visuals/unit_node";
import { Player } from "#game/player/player";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import type { AnyCommand } from "#game_core/fight/commands_queue";
import { seededRandom } from "#game_core/random";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import type { HeadlessPlatform } from "#platform/platform";
import { arenaBalance, planFight, type Wishes } from "./arena";
import { RestlessPlayer } from "./restless_player";
import { ShownStage } from "./shown_stage";

/** Smooth, ordinary and jerky. */
const FRAME_RATES = [60, 30, 8];
/** In game time; the real scene gives up after it, too. */
const LONGEST_STANDSTILL_SECONDS = 10;
const LONGEST_FIGHT_SECONDS = 1800;
/** In which what still flies and fades comes to its end. */
const SECONDS_AFTER = 5;
/** The pack's own check names the files that it lacks. */
const MISSING_FILE = /^No bundle holds|^failed to load particle system/;
/** Nodes that hang on a unit for the time of one attack. */
const PASSING = [SpriteAnimation, Flare, MuzzleFlash];

export interface ShownFight {
  result: "victory" | "defeat";
  seconds: number;
}

/** Throws when the fight stands still, reports an error or leaves something behind. */
export function showFight(
  platform: HeadlessPlatform,
  seed: number,
  wishes: Wishes = {},
  onCommand?: (command: AnyCommand) => void,
): ShownFight {
  const errors: string[] = [];
  const recent: string[] = [];
  let furniture = 0;
  let result: ShownFight["result"] | undefined;
  const fail = (problem: string): never => {
    throw new Error(`${problem}. The last that happened:\n  ${recent.slice(-15).join("\n  ")}`);
  };
  platform.log.error = (text) => {
    if (!MISSING_FILE.test(String(text))) errors.push(String(text));
  };
  game.log.log = (text: string) => void recent.push(text);
  const random = seededRandom(seed);
  platform.random = seededRandom(seed);
  const frameSeconds = 1 / FRAME_RATES[seed % FRAME_RATES.length]!;
  const { fightInfo, missionState, left, right } = planFight(seed, random, wishes);
  const calc = CalculatorFactory.create(fightInfo, missionState, undefined, random);
  const stage = new ShownStage();
  stage.calculator = calc;
  platform.director.runScene(stage);
  platform.step(frameSeconds);
  calc.init(arenaBalance, new StatisticsCollector(), undefined, left, right);
  stage.player = new Player(stage, left, right);
  const pop = calc.cmd.pop.bind(calc.cmd);
  calc.cmd.pop = () => {
    const command = pop();
    if (command) {
      recent.push(`${command.target} ${command.name}`);
      if (command.name === "spawn_fog") furniture += 3;
      if (command.name === "add_custom_object") furniture += 1;
      if (command.name === "victory" || command.name === "defeat") result = command.name;
      onCommand?.(command);
    }
    return command;
  };

  const hand = new RestlessPlayer(platform, stage, seededRandom(seed + 0.5));
  let seconds = 0;
  let standstill = 0;
  // The real scene counts anew after each introduction, too.
  stage.setStatePause = () => {
    standstill = 0;
  };
  while (!result) {
    hand.act();
    platform.step(frameSeconds);
    seconds += frameSeconds;
    if (stage.isPaused()) continue;
    const isHeld = stage.player.process(calc.cmd);
    if (errors.length > 0) fail(errors.join("\n"));
    standstill = isHeld ? standstill + frameSeconds : 0;
    if (standstill > LONGEST_STANDSTILL_SECONDS) fail("The fight stands still");
    if (seconds > LONGEST_FIGHT_SECONDS) fail("The fight does not end");
    if (!isHeld) calc.update(frameSeconds);
  }
  for (let after = 0; after < SECONDS_AFTER; after += frameSeconds) {
    platform.step(frameSeconds);
    stage.player.process(calc.cmd);
  }
  if (errors.length > 0) fail(errors.join("\n"));
  const remains = leftovers(stage, furniture);
  if (remains.length > 0) fail(`These were left behind: ${remains.join(", ")}`);
  return { result, seconds };
}

/** What shots, blows and effects should have taken away again, and whom they still hold. */
function leftovers(stage: ShownStage, furniture: number): string[] {
  const { player } = stage;
  const root = stage.getGameObjectsRootNode();
  const loose = [...stage.getChildren(), ...root.getChildren()].filter(
    (node) => node !== root && !(node instanceof UnitNode),
  );
  const units = player.selectCharacters((unit) => unit?.hasModel() ?? false);
  const hanging = units.flatMap((unit) =>
    unit!
      .getUnitNode()!
      .getChildren()
      .filter((node) => PASSING.some((kind) => node instanceof kind))
      // Chains and the like may hold until the end.
      .filter((node) => ![...unit!.__spritesheetEffects.values()].includes(node)),
  );
  const held = units.filter((unit) => unit!.isBusy());
  return [
    // Hatches and fog stay as long as the field.
    ...(loose.length > furniture ? loose.map(nameOf) : []),
    ...hanging.map(nameOf),
    ...held.map((unit) => `unit #${unit!.__objectId}, still busy`),
    ...(player.__actions.isEmpty() ? [] : [`${player.__actions.getActionsLength()} actions`]),
  ];
}

function nameOf(node: SceneNode): string {
  const picture = [node, ...node.getChildren()].find((candidate) => candidate instanceof Sprite);
  return `${node.constructor.name} ${(picture as Sprite | undefined)?.getTexture()?.url ?? ""}`;
}
