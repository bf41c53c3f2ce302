// Tells the server that the player has seen a hero's new level. Only its answer raises the level, so a card
// that goes without one must come again.
import { HeroStatus, TrainingStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { record } from "#game_core/model/record";
import type { HeroLevelUpAnswer } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { TrainingState } from "#game_core/training/training_state";
import { runningScene } from "../../../core/navigation/running_scene";
import { Server } from "../../../core/network/server";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";
import { askServer } from "../../ui/dialogs/ask_server";

/** A card that came back at once would hold the player for as long as the server refuses. */
const PAUSE_AFTER_REFUSAL_MS = 30_000;

export class LevelUpConfirmation {
  private state: "unsent" | "sent" | "refused" | "confirmed" = "unsent";
  private hasLeft = false;

  constructor(private readonly hero: PlayerHero) {}

  /** `onAnswered` comes after a refusal too; without any answer the player may send again. */
  __handleLevelUpRequest(onAnswered: () => void): void {
    const scene = runningScene();
    const host = scene?.getRootWidget();
    if (!scene || !host || this.state === "sent") return;
    const settle = (answer?: HeroLevelUpAnswer) => {
      scene.hideLoader();
      this.__handleLevelUpResponse(answer);
    };
    const request: typeof Server.heroLevelUp = (data, context, onAnswer, onFailure) => {
      this.state = "sent";
      scene.showLoader();
      Server.heroLevelUp(
        data,
        context,
        (answer) => {
          settle(answer);
          onAnswer?.(answer, context);
        },
        () => {
          settle();
          onFailure?.(context);
        },
      );
    };
    askServer(
      request,
      { id: this.hero.instanceId },
      {
        name: "heroLevelUp",
        host,
        onGranted: onAnswered,
        onFailed: (refusal) => refusal && onAnswered(),
      },
    );
  }

  /** The card has gone. An answer that is still on its way decides when it comes. */
  leave(): void {
    this.hasLeft = true;
    if (this.state === "unsent") this.trainAgain(0);
    if (this.state === "refused") this.trainAgain(PAUSE_AFTER_REFUSAL_MS);
  }

  private __handleLevelUpResponse(answer: HeroLevelUpAnswer | undefined): void {
    this.state = answer?.success ? "confirmed" : answer ? "refused" : "unsent";
    if (answer?.success) this.assign(SerializationService.deserialize<PlayerHero>(answer.hero));
    if (this.hasLeft) this.leave();
  }

  private assign(raised: PlayerHero): void {
    if (!game.has("Profile")) return;
    const { heroId, availableSlotsNumber: slots } = raised;
    if (slots > this.hero.availableSlotsNumber) game.Profile.__heroNewSlot.set(heroId, slots);
    // What he wears may not have reached the server yet.
    raised.equipment = this.hero.equipment;
    game.Profile.levelUpsToSee.delete(heroId);
    game.Profile.getHeroes().assign(raised);
    game.Profile.getHeroes().stateChangedNotify(heroId);
  }

  /** As the server still sees him; the observer of trainings then brings the card. */
  private trainAgain(ms: number): void {
    this.hero.status = HeroStatus.Training;
    this.hero.trainingState = record(TrainingState, {
      status: TrainingStatus.Training,
      startTime: new Date(serverNow()),
      completionTime: new Date(serverNow() + ms),
      skipCost: 0,
    });
  }
}
