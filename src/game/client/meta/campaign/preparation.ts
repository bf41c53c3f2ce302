// Where a mission's preview leads while the player gets his team ready, and what it learns when he is back.
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { Navigator } from "../../../core/navigation/navigator";
import { runningScene } from "../../../core/navigation/running_scene";
import type { TrainingRequestContext } from "../../../core/network/training_service_server_impl";
import { game } from "../../../globals";
import type { MissionInfoController } from "../../../scenes/campaign/mission_info/mission_info_controller";

/**
 * The signal passes the place that was pressed, and the hero is looked up at that moment, so a
 * team changed since connecting is respected.
 */
const TAB_RUNES = "runes";

/**
 * Starting and skipping training differ in the service call and in the handler name under which
 * the context carries the preview's callback. A press without a usable context sends nothing.
 */
export function connectHeroActions(preview: MissionInfoController): void {
  preview.onReplaceHero.connect(replaceHero);
  preview.onInventoryPressed.connect(showInventory);
  preview.onTrainPressed.connect((place) => {
    const context = trainingContext(place, preview, "startTrainingHandler");
    if (context) game.TrainingService.startTraining(context.playerHero, context);
  });
  preview.onSkipTrainingPressed.connect((place, cost) => {
    const context = trainingContext(place, preview, "finishTrainingHandler");
    if (context) game.TrainingService.skipTraining(context.playerHero, cost, context);
  });
}

export function connectRuneActions(preview: MissionInfoController): void {
  preview.onConsumableSelectPressed.connect((slot) =>
    Navigator.navigateToConsumableSelection(slot),
  );
  preview.onConsumableShopPressed.connect(() => Navigator.showShop(TAB_RUNES));
}

/**
 * The signal supplies all three arguments, so their order must match what it sends. An empty place
 * still opens the selection, with `playerHero` undefined. The chosen team is stored by `takeTeam`
 * before the preview handles the changed places.
 */
function replaceHero(
  position: number,
  preview: MissionInfoController,
  disabledHeroesUids: string[],
): void {
  const team = game.Profile.getTeam();
  const playerHeroData = { playerHero: team[position], position, disabledHeroesUids };
  Navigator.navigateToHeroSelection({ team, playerHeroData }, (scene) =>
    scene.replaceCharacter.connect((chosen) => preview.handleHeroReplaced(takeTeam(chosen))),
  );
}

/** Gives the places that have changed. */
function takeTeam(team: readonly (PlayerHero | undefined)[]): number[] {
  // Copied so that replacing one hero cannot disturb the comparison for a later place. With A, B
  // and nobody before, and B, A and nobody chosen, places 0 and 1 differ and the result is [0, 1].
  // An empty chosen place is skipped: it is neither stored nor reported.
  const before = [...game.PlayerEntity.team];
  return team.flatMap((hero, place) => {
    if (!hero || hero.heroId === before[place]) return [];
    game.Profile.replaceHeroInTeam(place, hero);
    return [place];
  });
}

function showInventory(place: number, preview: MissionInfoController): void {
  const currentPlayerHero = game.Profile.getTeam()[place];
  if (!currentPlayerHero) return;
  Navigator.showHeroInventory({ currentPlayerHero }, (scene) =>
    scene.onFinished.connect(() => preview.refreshHeroesInfo()),
  );
}

/**
 * Gives undefined when the place is empty or there is no running scene with a root widget; the
 * callers must check for that.
 */
function trainingContext(
  place: number,
  controller: MissionInfoController,
  handler: "startTrainingHandler" | "finishTrainingHandler",
): TrainingRequestContext | undefined {
  const playerHero = game.Profile.getTeam()[place];
  const widget = runningScene()?.getRootWidget();
  if (!playerHero || !widget) return undefined;
  // The computed key puts the same callback under whichever handler name the caller chose, and
  // leaves the other one unset.
  return { widget, playerHero, controller, [handler]: controller.__handleTrainingAction };
}
