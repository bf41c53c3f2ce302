// Knows which tutorial is due and which one runs. It starts none by itself: screens and dialogs ask it. Each login
// makes a new one.
import { Event } from "#engine/events/event";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { TutorialId } from "#game_core/tutorial/tutorial_ids";
import type { TutorialState } from "#game_core/tutorial/tutorial_state";
import { platform } from "#platform/platform";
import type { Scene } from "../../../core/navigation/scene";
import { Server } from "../../../core/network/server";
import { keepUnheard } from "../../../core/network/unheard_messages";
import { game } from "../../../globals";
import { ApplyExpSphereTutorial } from "./apply_exp_sphere_tutorial";
import { CampaignTutorial } from "./campaign_tutorial";
import { ConsumableBuyTutorial } from "./consumable_buy_tutorial";
import { ConsumableEquipTutorial } from "./consumable_equip_tutorial";
import { ConsumableUsageTutorial } from "./consumable_usage_tutorial";
import { ExpSphereLootTutorial } from "./exp_sphere_loot_tutorial";
import { FightTutorial } from "./fight_tutorial";
import { HeroTrainingTutorial } from "./hero_training_tutorial";
import type { Tutorial } from "./tutorial";
import type { TutorialContext } from "./tutorial_context";

/**
 * Pairs the constructor with the static `canStart`, so that `isTutorialNeeded` can ask the class
 * itself and no tutorial is built just to find out.
 */
interface TutorialClass {
  new (): Tutorial;
  canStart(context: TutorialContext): boolean;
}

/**
 * Keyed by plain string, so that any id can be looked up and an unknown one gives undefined.
 * `satisfies` still makes the compiler demand an entry for each `TutorialId`.
 */
const TUTORIALS = new Map<string, TutorialClass>(
  Object.entries({
    fight: FightTutorial,
    campaign: CampaignTutorial,
    consumables_usage: ConsumableUsageTutorial,
    consumable_buy: ConsumableBuyTutorial,
    consumable_equip: ConsumableEquipTutorial,
    hero_training: HeroTrainingTutorial,
    exp_sphere_loot: ExpSphereLootTutorial,
    exp_sphere_apply: ApplyExpSphereTutorial,
  } satisfies Record<TutorialId, TutorialClass>),
);

export class TutorialService {
  /**
   * These values have to match the keys of `TUTORIALS`. With an id that is not in the map,
   * `isTutorialNeeded` answers false and `startTutorial` logs an error and starts nothing.
   */
  static readonly FightTutorial = "fight";
  static readonly CampaignTutorial = "campaign";
  static readonly ConsumableUsageTutorial = "consumables_usage";
  static readonly ConsumableBuyTutorial = "consumable_buy";
  static readonly ConsumableEquipTutorial = "consumable_equip";
  static readonly HeroTrainingTutorial = "hero_training";
  static readonly ExpSphereLootTutorial = "exp_sphere_loot";
  static readonly ApplyExpSphereTutorial = "exp_sphere_apply";

  /** From map, shop, rune list and heroes screen, while they enter. */
  readonly onNewSceneAppeared = new Event<[scene: Scene]>("tutorial.scene_appeared");
  /**
   * While this is set, `isTutorialNeeded` answers false for every id, so it has to be cleared
   * however a tutorial ends.
   */
  private running: Tutorial | undefined;

  getRunningTutorialId(): TutorialId | undefined {
    return this.running?.id;
  }

  newSceneAppeared(scene: Scene): void {
    this.onNewSceneAppeared.notify(scene);
  }

  /** Also one that was only started since the last login. */
  isTutorialCompleted(id: string): boolean {
    return game.Profile.getCompletedTutorials().includes(id);
  }

  isTutorialNeeded(id: string, context: TutorialContext = {}): boolean {
    // The order matters: `isTutorialCompleted` reads `game.Profile`, so the check that there is a
    // profile has to come before it.
    if (this.running || !game.has("Profile") || this.isTutorialCompleted(id)) return false;
    return TUTORIALS.get(id)?.canStart(context) ?? false;
  }

  /** Ask `isTutorialNeeded` first. */
  startTutorial(id: string, context: TutorialContext): void {
    const Kind = TUTORIALS.get(id);
    if (!Kind) {
      platform.log.error("Failed to start tutorial with");
      return;
    }
    const tutorial = new Kind();
    // Connected before `start`, because a tutorial can already end inside that call, and it
    // notifies `finished` only once.
    tutorial.finished.connect(() => {
      this.running = undefined;
    });
    tutorial.start(context);
    // A tutorial whose start fails, say because no screen is on show, has by now ended and
    // notified `finished`. Storing it all the same would leave an ended tutorial in `running` and
    // keep `isTutorialNeeded` at false.
    if (!tutorial.isOver) this.running = tutorial;
  }

  nextStep(): void {
    if (this.running) this.running.nextStep();
    else platform.log.warn("No tutorial runs that could go on");
  }

  skipTutorial(): void {
    if (this.running) this.running.skip();
    else platform.log.log("No tutorial runs that could be skipped");
  }

  /** When the session is lost: the server is not told, and decides at the next login what comes again. */
  abandonTutorial(): void {
    const { running } = this;
    // `abandon` does not notify `finished`, so the handler from `startTutorial` will not clear the
    // field. Cleared first, it stays cleared even if `abandon` throws.
    this.running = undefined;
    running?.abandon();
  }

  /** Nobody waits for the answer. */
  updateTutorial(id: TutorialId, state: TutorialState): void {
    const data = { id, state: SerializationService.serialize(state) };
    Server.updateTutorial(data, undefined, null, () =>
      keepUnheard({ path: "tutorials/update", data }),
    );
  }
}
