/*
 * Walks through fights from the first mission to the bosses. The early routes play by taps from
 * the story on, while the veteran's open a chosen fight directly and work on the scene itself,
 * calling its methods to reach states that are hard to time by play. Pausing the scene holds such
 * a state still while stop is called.
 */
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { BOSS_FIGHTS, castAbility, FULL_FIGHT, openFight, unitsOf, VETERAN } from "../play/fights";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "the first mission",
    account: { act: 0 },
    async walk(visitor, stop) {
      await visitor.sees("skip_dialog_button");
      await stop("story");
      await visitor.skipStory();
      await visitor.sees("btn_next");
      await stop("new_enemy");
      await visitor.tap("btn_next");
      await visitor.wait(2);
      await stop("field");
      await visitor.tap("btn_pause");
      await stop("pause");
      await visitor.tap("btn_quit");
      await stop("leave_question");
      // Cancels the question and then leaves the pause, as the fight has to run again before it
      // can be won.
      await visitor.tapAll("btn_cancel", "btn_back");
      await visitor.winFight();
      await visitor.isOn("FightResultScene");
      await visitor.wait(3);
      await stop("victory");
    },
  },
  {
    name: "a fight that goes wrong",
    account: { act: 0 },
    async walk(visitor, stop) {
      await visitor.skipStory();
      await visitor.tap("btn_next");
      // Given a class, isOn returns the running scene, so the error can be raised on it without a
      // real failure.
      (await visitor.isOn(FightScene)).showErrorModal();
      await stop("error");
      await visitor.tap("btn_middle");
      // Must come before the fight is lost, because its end sends this request. The first attempt
      // is dropped, which brings up "btn_try_again", and the second leads on to the result.
      visitor.network.drop("campaign/finishFight");
      await visitor.loseFight();
      await visitor.sees("btn_try_again");
      await stop("result_not_sent");
      await visitor.tap("btn_try_again");
      await visitor.isOn("FightResultScene");
      await visitor.wait(3);
      await stop("defeat");
    },
  },
  {
    name: "the bosses",
    account: VETERAN,
    async walk(visitor, stop) {
      for (const [name, fight] of Object.entries(BOSS_FIGHTS)) {
        const scene = await openFight(visitor, fight);
        // With the marks of all that can be aimed at.
        await castAbility(visitor, scene, 1, () => stop(name));
        // The other bosses need no second picture; for this one the last unit of the scene is
        // announced as well.
        if (name !== "grausel") continue;
        scene.announceMob(unitsOf(scene).at(-1)!);
        await stop("grausel_announced");
      }
    },
  },
  {
    name: "six units with effects",
    account: VETERAN,
    async walk(visitor, stop) {
      const scene = await openFight(visitor, FULL_FIGHT);
      for (const slot of [1, 2, 0]) await castAbility(visitor, scene, slot);
      scene.setPause(true);
      await stop("effects");
      // As far as the hardest shake throws the field.
      scene.getGameObjectsLayer().setPosition(30, -30);
      await stop("shaken");
      // Put back before the fight goes on, or the field would stay shifted in the next picture.
      scene.getGameObjectsLayer().setPosition(0, 0);
      scene.setPause(false);
      // The pause is lifted first so that the falling can play. After 0.6 seconds it is set again,
      // which keeps the units as they are for the last stop.
      for (const unit of unitsOf(scene)) unit.onDeath(scene.player, { weapon_type: "default" });
      await visitor.wait(0.6);
      scene.setPause(true);
      await stop("fallen");
    },
  },
];
