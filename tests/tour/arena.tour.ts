/*
 * Two walks through the arena, each with the account it starts from. A walk leads the visitor by
 * taps and calls stop with a name wherever the screen is worth keeping. The first goes from the
 * team to a fight that is given up, the second ends at a hero who is not free to fight.
 */
import { game } from "#game/globals";
import { HeroStatus } from "#game_core/model/enums";
import { findOpponent, inLobby, openArena, startArenaFight } from "../play/arena";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "an arena fight that is given up",
    account: {
      act: 3,
      consumables: 5,
      name: "Wilhelmina the Unforgiving III",
      // With 5 gold the skip in the lobby cannot be paid, which leads to the "no_gold" stop.
      edit: (player) => Object.assign(player, { soft: 5, rating: 1480 }),
    },
    async walk(visitor, stop) {
      await openArena(visitor);
      await stop("team");
      await findOpponent(visitor);
      await stop("lobby");
      await visitor.tap("btn_skip");
      await stop("no_gold");
      await visitor.tap("OK");
      await startArenaFight(visitor);
      await visitor.wait(3);
      await visitor.tap("btn_pause");
      await visitor.tap("btn_quit");
      await stop("give_up");
      await visitor.tap("btn_ok");
      await visitor.isOn("FightResultScene");
      await visitor.wait(4);
      await stop("defeat");
    },
  },
  {
    name: "a newcomer to the arena whose hero goes training",
    account: { act: 1, level: 4 },
    async walk(visitor, stop) {
      await openArena(visitor);
      await findOpponent(visitor);
      // Set on the client's own hero after the opponent is found, so the lobby is reached first
      // and the training shows on the way back.
      game.Profile.getPvpTeam()[0]!.status = HeroStatus.Training;
      await visitor.tap("btn_consumable_3");
      await stop("locked_rune");
      await visitor.tap({ x: 5, y: 300 });
      await visitor.tap(inLobby("btn_back"));
      await stop("training");
    },
  },
];
