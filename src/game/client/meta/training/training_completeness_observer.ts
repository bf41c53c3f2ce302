// Notices by the client's clock that a training is over; the server is not asked. It lives as long as the page.
import { EventType, HeroStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { platform } from "#platform/platform";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";
import { newLocalEvent } from "../../events/new_local_event";

const PERIOD_S = 0.5;

export class TrainingCompletenessObserver {
  beginCountdownObserving(): void {
    const key = "training_completeness_status_observer";
    platform.scheduler.schedule(this, key, () => this.checkCoundown(), PERIOD_S);
  }

  beginLevelUpObserving(): void {
    const key = "training_completeness_levelup_observer";
    platform.scheduler.schedule(this, key, () => this.checkLevelUp(), PERIOD_S);
  }

  checkCoundown(): void {
    for (const hero of heroes()) {
      const end = hero.status === HeroStatus.Training && hero.trainingState?.completionTime;
      if (end && end.getTime() <= serverNow()) game.TrainingService.completeTraining(hero);
    }
  }

  /** The event's handler sets the hero free, so one training raises one event. */
  checkLevelUp(): void {
    for (const hero of heroes()) {
      if (!game.TrainingService.isTrainingCompleted(hero)) continue;
      const event = newLocalEvent(EventType.HeroTrainingCompleted, { objectId: hero.heroId });
      game.eventsQueue.enqueueEvent(event);
    }
  }
}

/** None while a login is under way. */
function heroes(): PlayerHero[] {
  const isLoggedIn = game.has("Profile") && game.has("PlayerEntity");
  return isLoggedIn ? game.Profile.getHeroes().getAll() : [];
}
