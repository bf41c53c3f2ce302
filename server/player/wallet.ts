// Prices are the server's own. What a request names is no more than the hard currency that the player has
// agreed to spend.
import type { Price } from "#game_core/proto/api";
import { Refusal } from "../request/refusal";
import type { World } from "../world/world";
import type { PlayerState } from "./player_state";

/** Soft currency that is missing is paid in hard. */
export function paySoft(player: PlayerState, price: number, agreed: Price, world: World): void {
  if (player.soft >= price) {
    player.soft -= price;
    return;
  }
  const soft = player.soft;
  payHard(player, world.softCosts.getCostInHard(price - soft), agreed.hard);
  player.soft = 0;
}

export function payHard(player: PlayerState, price: number, agreed = price): void {
  if (price > player.hard || price > agreed) throw new Refusal("NOT_ENOUGH_MONEY");
  player.hard -= price;
}
