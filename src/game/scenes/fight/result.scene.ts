/*
 * Opens the game at level 10 and shows three made-up mission results in turn, each opened when the
 * one before is closed. The team's experience is set to its final value beforehand, while the
 * results carry the earlier state and the gain.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { Navigator } from "../../core/navigation/navigator";
import { game } from "../../globals";
import { FightResultScene } from "./fight_result/fight_result_scene";
import { openGame } from "./testing/open_fight";

export const scene: PlayScene = {
  title: "A mission's result; the button shows the next one: victory, defeat, arena",
  async open() {
    await openGame({ level: 10, accountLevel: 10 });
    game.classes.FightResultScene = FightResultScene;
    const team = game.Profile.getTeam();
    const needed = game.HeroLevelProgression.getExperience(11);
    const initialTeamState = team.map((hero) => ({ level: hero.levelId, exp: 0.2 * needed }));
    // Each hero starts at 0.2 of the needed amount, so these gains lead to 0.5, exactly 1 and an
    // unchanged 0.2.
    const earnedTeamXp = [0.3, 0.8, 0].map((share) => Math.round(share * needed));
    team.forEach((hero, index) => {
      hero.exp = 0.2 * needed + earnedTeamXp[index]!;
    });
    const heroes = { team, initialTeamState, earnedTeamXp };
    const stars = { shouldShowStars: true, earnedStars: 2, maxStars: 3 };
    const results = [
      { ...heroes, ...stars, victory: true, softCurrency: 250, reputation: 40 },
      { ...heroes, victory: false },
      { ...heroes, victory: false, softCurrency: 30, earnedPvpRate: -12, isArena: true },
    ];
    const show = (index: number) =>
      Navigator.showMissionResult(results[index % results.length]!, (result) => {
        result.closed.connect(() => show(index + 1));
      });
    show(0);
  },
};
