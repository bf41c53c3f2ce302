// Training as the server sees it: the player pays, the server is asked, and its answer reaches the hero.
import type { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import { HeroStatus } from "#game_core/model/enums";
import type { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import type { ConsumablePack } from "#game_core/model/items/consumable_pack";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Envelope, Price } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { ITrainingServiceServer } from "#game_core/training/i_training_service_server";
import type { TrainingService } from "#game_core/training/training_service";
import type { TrainingState } from "#game_core/training/training_state";
import { platform } from "#platform/platform";
import { rereadPlayer } from "../../client/meta/reread_player";
import { askServer } from "../../client/ui/dialogs/ask_server";
import { ShowSuccessFalseModal } from "../../client/ui/dialogs/show_success_false_modal";
import { game } from "../../globals";
import { Server } from "./server";

type Continuation = (context: TrainingRequestContext) => void;

/**
 * One object accompanies a request from payment to the end and is handed to whichever continuation
 * runs. The continuations are optional, and a missing one is skipped.
 */
export interface TrainingRequestContext {
  /** The dialogs of the request lie on it. */
  widget: Widget;
  /**
   * Changed in place when the server grants the request. The id sent to the server is a separate
   * argument, so both must mean the same hero.
   */
  playerHero: PlayerHero;
  startTrainingHandler?: Continuation;
  finishTrainingHandler?: Continuation;
  applyExpSphereHandler?: Continuation;
  /** The request was refused or got no answer, and the player has read so. */
  failureHandler?: Continuation;
  /** For the continuation's own use. */
  controller?: unknown;
}

export type ClientTrainingService = TrainingService<TrainingRequestContext, Event<[string]>>;
type InstanceId = PlayerHero["instanceId"];

/**
 * The methods share one pattern: the hero is touched only in onGranted, and the caller's
 * continuation runs after that, so it finds the new state.
 */
export class TrainingServiceServerImpl implements ITrainingServiceServer<TrainingRequestContext> {
  sendToTraining(id: InstanceId, price: number, context: TrainingRequestContext): void {
    // The price is in soft currency: 120 becomes { soft: 120, hard: 0 }. The server is sent the
    // cost that the payment hands back, not this argument.
    pay({ soft: price, hard: 0 }, context, (cost) =>
      askServer(
        Server.sendHeroToTraining,
        { id, price: cost },
        {
          ...question("sendToTraining", context),
          onGranted: (answer) => {
            // Read before anything is assigned: if deserializing throws, the hero keeps both its
            // old training state and its old status.
            const state = SerializationService.deserialize<TrainingState>(answer.trainingState);
            context.playerHero.trainingState = state;
            context.playerHero.status = HeroStatus.Training;
            context.startTrainingHandler?.(context);
          },
        },
      ),
    );
  }

  /** The hero is free once the completed training has been noticed. */
  skipTraining(id: InstanceId, price: number, context: TrainingRequestContext): void {
    // Here the price is in hard currency, and only that part of the cost is posted.
    pay({ soft: 0, hard: price }, context, (cost) =>
      askServer(
        Server.skipTraining,
        { id, price: cost.hard },
        {
          ...question("skipTraining", context),
          onGranted: () => {
            game.TrainingService.completeTraining(context.playerHero);
            context.finishTrainingHandler?.(context);
          },
        },
      ),
    );
  }

  applyExpSphere(
    heroId: InstanceId,
    packs: ConsumablePack[],
    context: TrainingRequestContext,
  ): void {
    const stock = game.PlayerEntity.getConsumableInventory();
    // Checked before asking: with 2 of a sphere in stock, a pack of 3 shows the dialog and sends
    // nothing. No payment is involved, since the spheres come from the player's own stock.
    if (packs.some(({ uid, amount }) => stock.getItemAmount(uid) < amount)) {
      ShowSuccessFalseModal(context.widget, () => context.failureHandler?.(context));
      return;
    }
    const consumables = packs.map((pack) => SerializationService.serialize(pack));
    askServer(
      Server.applySphere,
      { heroId, consumables },
      {
        ...question("applySphere", context),
        onGranted: (answer) => {
          // The server's inventory replaces the local one as a whole, so nothing is subtracted
          // here. The experience is likewise a total: a hero at 100 answered with 150 ends at 150,
          // not 250.
          game.PlayerEntity.setConsumableInventory(
            SerializationService.deserialize<ConsumableInventory>(answer.consumableInventory),
          );
          context.playerHero.exp = answer.heroXp;
          context.applyExpSphereHandler?.(context);
        },
      },
    );
  }
}

/**
 * The request is sent from onPaid, so nothing reaches the server before the spending command calls
 * it.
 */
function pay(price: Price, context: TrainingRequestContext, onPaid: (cost: Price) => void): void {
  new game.classes.SpendMoneyCommand(price, onPaid, context).execute();
}

/**
 * The part of the options common to the three requests; each spreads it and adds its own
 * onGranted.
 */
function question(name: string, context: TrainingRequestContext) {
  // The refusal is there only when an envelope came, hence the check before logging. The failure
  // continuation is passed to rereadPlayer instead of being called directly.
  const onFailed = (refusal?: Envelope) => {
    if (refusal) platform.log.log(`${name}: success = false, message = ${refusal.errorMessage}`);
    rereadPlayer(() => context.failureHandler?.(context));
  };
  return { name, host: context.widget, onFailed };
}
