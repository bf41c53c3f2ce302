import type { ConsumablePack } from "../model/items/consumable_pack";
import type { PlayerHero } from "../model/player/player_hero";

/** The server's side of training. The context is the caller's own and passes through untouched. */
export interface ITrainingServiceServer<Context = unknown> {
  /** `price` in soft currency. */
  sendToTraining(instanceId: PlayerHero["instanceId"], price: number, context: Context): void;
  /** `price` in hard currency. */
  skipTraining(instanceId: PlayerHero["instanceId"], price: number, context: Context): void;
  applyExpSphere(
    instanceId: PlayerHero["instanceId"],
    packs: ConsumablePack[],
    context: Context,
  ): void;
}
