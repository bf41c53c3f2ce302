import { HeroStatus, TrainingStatus } from "../model/enums";
import type { ConsumablePack } from "../model/items/consumable_pack";
import type { PlayerHero } from "../model/player/player_hero";
import type { HeroLevelProgression } from "../model/units/hero_level_progression";
import type { ITrainingServiceServer } from "./i_training_service_server";

/** Who may train and what it costs; paying and starting is the server's side. */
export class TrainingService<Context = unknown, Signal = unknown> {
  /** Attached by the client; told a hero's id when its level-up has been shown. */
  declare heroHasLeveledUp: Signal;

  constructor(
    private readonly heroLvlProgress: HeroLevelProgression,
    private readonly server: ITrainingServiceServer<Context>,
  ) {}

  isHeroAtMaxLevel(hero: PlayerHero): boolean {
    return hero.levelId >= this.heroLvlProgress.getMaxLevelId();
  }

  /** Looks at experience alone: the account's cap on hero levels is the caller's question. */
  isHeroReadyForTraining(hero: PlayerHero, extraExperience = 0): boolean {
    const needed = this.heroLvlProgress.getExperience(hero.levelId + 1);
    return !this.isHeroAtMaxLevel(hero) && hero.exp + extraExperience >= needed;
  }

  /** Soft currency for the training from that level to the next. */
  getTrainCost(level: number): number {
    return this.heroLvlProgress.getCost(level + 1);
  }

  startTraining(hero: PlayerHero, context: Context): void {
    this.server.sendToTraining(hero.instanceId, this.getTrainCost(hero.levelId), context);
  }

  skipTraining(hero: PlayerHero, skipCost: number, context: Context): void {
    this.server.skipTraining(hero.instanceId, skipCost, context);
  }

  applyExpSphere(hero: PlayerHero, packs: ConsumablePack[], context: Context): void {
    this.server.applyExpSphere(hero.instanceId, packs, context);
  }

  completeTraining(hero: PlayerHero): void {
    if (hero.trainingState) hero.trainingState.status = TrainingStatus.Completed;
  }

  isTrainingCompleted(hero: PlayerHero): boolean {
    return (
      hero.status === HeroStatus.Training && hero.trainingState?.status === TrainingStatus.Completed
    );
  }
}
