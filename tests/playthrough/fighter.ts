// The good hand of the campaign's simulator, with fingers: slot, choice of ability, target.
import type { Target } from "#game/player/target";
import { AbilitySelectionController } from "#game/scenes/fight/fight_scene/ability_selection_controller";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { ImageButton } from "#platform/nodes/image_button";
import { chooseCast, chooseRune, type Move } from "../campaign/hands";
import type { Guest } from "./guest";

/** Between two looks at the slots. */
const REACTION_S = 0.2;
const LONGEST_FIGHT_S = 1800;
/** Until the abilities to choose from have risen. */
const PICKER_S = 1;

/** The controls of a fight are checked once, while it stands still for the first aim. */
const lookedAt = new WeakSet<FightScene>();

/** For as long as nothing holds the fight; whether it ran at all. In a lesson he only watches. */
export async function fightOn(
  guest: Guest,
  scene: FightScene,
  isTaught: () => boolean,
): Promise<boolean> {
  const runs = () =>
    scene.state === FightScene.StateFight && !scene.calculator.finished && !scene.hasBrokenOff();
  if (!runs() || scene.isPaused()) return false;
  for (let seconds = 0; seconds < LONGEST_FIGHT_S; seconds += REACTION_S) {
    await guest.visitor.wait(REACTION_S);
    if (!runs() || isTaught()) return true;
    if (!(await throwRune(guest, scene))) await cast(guest, scene);
  }
  throw new Error(`The fight does not end\n${guest.visitor.describe()}`);
}

async function throwRune(guest: Guest, scene: FightScene): Promise<boolean> {
  const { visitor } = guest;
  const move = chooseRune(scene.calculator);
  const isSlot = (tag: unknown) => tag === move?.slot;
  const [button] = move
    ? visitor.findAll({ name: "btn_consumable", where: (slot) => isSlot(slot.getTag()) })
    : [];
  if (!move || !button?.isEnabled()) return false;
  await visitor.tap(button);
  if (await aim(guest, scene, move)) guest.count("runes thrown");
  return true;
}

async function cast(guest: Guest, scene: FightScene): Promise<void> {
  if (!scene.__abilities.some((slot) => slot.isEnabled())) return;
  const move = chooseCast(scene.calculator);
  if (!move || !scene.__abilities[move.slot]?.isEnabled()) return;
  await guest.visitor.tap(`btn_ability_${move.slot + 1}`);
  await pick(guest, scene, move.abilityId);
  if (await aim(guest, scene, move)) guest.count("abilities cast");
}

/** Where the slot offers several abilities. */
async function pick(guest: Guest, scene: FightScene, abilityId: string): Promise<void> {
  const { visitor } = guest;
  const picker = scene.getChildren().find((node) => node instanceof AbilitySelectionController);
  if (!picker) return;
  await visitor.wait(PICKER_S);
  const icons = picker.getChildren().filter((node) => node instanceof ImageButton);
  const icon = icons.find(({ name }) => name === abilityId)!;
  const { x, y } = picker.convertToWorldSpace(icon.getPosition());
  await visitor.tap({ x, y: scene.height - y });
  if (picker.parent) throw new Error(`"${abilityId}" cannot be picked at ${x}, ${y}`);
  guest.count("choices between abilities");
}

/** The field lags behind the simulation: where it doesn't offer whom he meant, he takes the first. */
async function aim(guest: Guest, scene: FightScene, { targets }: Move): Promise<boolean> {
  const offered = scene.getSelectTargetWorkflow()?.getTargets();
  if (!offered) return false;
  const { field } = scene.calculator;
  const meant = offered.find(
    (one) => field.getPartyForId(one.getPartyId())?.getUnit(one.getIndex()) === targets[0],
  );
  if (!lookedAt.has(scene)) await guest.look();
  lookedAt.add(scene);
  const target = meant ?? offered[0]!;
  const { x, y } = target.getPosition();
  const { onTargetSelected } = scene.targetIndicatorsLayer;
  let hit: Target | undefined;
  const connection = onTargetSelected.connect((chosen) => {
    hit = chosen;
  });
  await guest.visitor.tap({ x, y: scene.height - y });
  onTargetSelected.disconnect(connection);
  const mark = `The mark of ${targets[0]?.getId()} at ${Math.round(x)}, ${Math.round(y)}`;
  if (scene.isSelectionActive())
    throw new Error(`${mark} takes no tap\n${guest.visitor.describe()}`);
  if (hit && hit !== target) guest.note([`${mark} loses the tap to another`]);
  return true;
}
