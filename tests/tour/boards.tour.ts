/*
 * Walks through the leaderboard, the profiles and the question before a member is removed. The
 * first route gets there by taps as a player would; the other two call Navigator directly and so
 * begin at the screen they need. Long names and prepared answers bring up the cases that ordinary
 * accounts would seldom show.
 */
import { Navigator } from "#game/core/navigation/navigator";
import type { Route } from "../play/tour/route";

/**
 * Thirty of a very wide letter, to show whether a name still fits its row or its card.
 */
const WIDEST_NAME = "W".repeat(30);

export const routes: Route[] = [
  {
    name: "the hall of fame",
    account: {
      act: 4,
      name: "Wenceslaus Wolfram-Wittgenstei",
      clan: "member",
      edit(player) {
        player.rating = 1700;
      },
    },
    async walk(visitor, stop) {
      await visitor.tap("btn_continue");
      await visitor.tap({ name: "icon", in: "btn_leaderboard" });
      await visitor.isOn("LeaderboardScene");
      await stop("day");
      await visitor.tap("top_1");
      await visitor.sees("heroes_power_lbl");
      await stop("profile");
      await visitor.tap("btn_back");
      await visitor.tap("leaderboard_clans");
      await stop("clans");
      await visitor.tap("leaderboard_rating");
      await visitor.wait(0.6);
      await stop("own_row");
      await visitor.tap("background_player");
      await visitor.isOn("ProfileScene");
      await stop("own_profile");
      await visitor.tap("btn_edit_name");
      await stop("rename");
    },
  },
  {
    name: "a beginner among his rivals",
    account: { act: 2, name: WIDEST_NAME },
    async walk(visitor, stop) {
      // The answer has to be prepared before the leaderboard opens, since opening it asks for this
      // list. An empty top is what brings the "leaderboard_empty_rating" text.
      visitor.network.answer("leaderboards/players_24h", { success: true, top100: [] });
      Navigator.showLeaderboard();
      await visitor.reads("leaderboard_empty_rating");
      await stop("empty");
      await visitor.tap("leaderboard_rating");
      await visitor.wait(0.6);
      await stop("rivals");
      await visitor.drag("leaderboard_scroll", { y: 380 });
      await stop("marker");
    },
  },
  {
    name: "an admin's question",
    account: { act: 4, clan: "admin" },
    async walk(visitor, stop) {
      // The profile is made by hand, and the action "kick" goes with it for the button that is
      // tapped below.
      const profile = { id: 2, name: WIDEST_NAME, rating: 2385 };
      Navigator.showProfileInfo({ profile, action: "kick" });
      await visitor.sees("heroes_power_lbl");
      await stop("member");
      await visitor.tap("btn_kick");
      await stop("kick");
    },
  },
];
