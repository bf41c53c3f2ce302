/*
 * Plays taps, server answers and screen changes against the dialogs, then checks what was sent,
 * which callbacks ran and which widget holds the touches. Requests are answered during `run`, so a
 * test can look at the state while a call is still under way. `startRequests` prepares a logged-in
 * game with helpers for one sample call and its failure dialog; `startTraining` builds on it for
 * the tests of a hero's training.
 */
import { expect, test, vi } from "vitest";
import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { Widget } from "#engine/ui/widget";
import { HeroStatus, TrainingStatus } from "#game_core/model/enums";
import { ConsumablePack } from "#game_core/model/items/consumable_pack";
import { record } from "#game_core/model/record";
import { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import type { Price } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { TrainingService } from "#game_core/training/training_service";
import { TrainingState } from "#game_core/training/training_state";
import { Navigator } from "../../../core/navigation/navigator";
import { Server } from "../../../core/network/server";
import { TrainingServiceServerImpl } from "../../../core/network/training_service_server_impl";
import { game } from "../../../globals";
import { startTestGame, TestScene } from "../../../testing/test_game";
import { SpendMoneyCommand } from "../../meta/money/spend_money_command";
import { ServerRequestWithModal } from "./server_request_with_modal";
import { UserDialog } from "./user_dialog";

/**
 * The widget that takes all touches on the current screen, or undefined when none does.
 */
function focus(): Widget | undefined {
  return DefaultTouchesInterceptionStrategy.getInstance().getCurrentModal();
}

function startRequests() {
  const started = startTestGame();
  started.platform.log.level = "off";
  started.logIn();
  const heard: string[] = [];
  return {
    ...started,
    heard,
    // Every call bears the name "joinClan", and that name under the host is what blocks the next
    // one.
    join: (host: Widget = started.scene.root) =>
      ServerRequestWithModal(
        "joinClan",
        Server.joinClan,
        { id: 1 },
        undefined,
        () => heard.push("answer"),
        () => heard.push("failure"),
        host,
      ),
    /** Presses the dialog's own button. */
    pressOk: () => {
      // Searches the first scene's root, even while another scene covers it. A failure dialog has
      // OK as its only button in this block; the corner's cross lies elsewhere.
      const block = started.scene.root.requireChild("btn_block", Widget);
      const [ok] = block.getChildren() as Button[];
      ok!.onClicked.notify(ok!);
    },
  };
}

test("a second tap sends nothing until the first call is answered", () => {
  const { server, run, join, heard } = startRequests();
  join();
  join();
  run();
  join();
  run();
  // The first and third calls are sent. The second finds the hidden marker of the first under the
  // host and returns; the answer removes that marker before the third.
  expect([server.sentTo("clans/join").length, heard]).toEqual([2, ["answer", "answer"]]);
});

test("a failure is told before its caller goes on, and the call stays blocked until then", () => {
  const { server, run, join, heard, pressOk, scene } = startRequests();
  server.set("clans/join", 500);
  join();
  run();
  join();
  // The failure dialog's root has taken over the call's name, so the `join` just before this sends
  // nothing, and `onFailed` still waits for the press.
  expect([heard, focus()?.getName()]).toEqual([[], "joinClan"]);
  pressOk();
  // The press runs the callback first and then removes the dialog, which leaves the root without
  // children and the name free again.
  expect([heard, focus(), scene.root.getChildrenCount()]).toEqual([["failure"], undefined, 0]);
  join();
  run();
  expect(server.sentTo("clans/join")).toHaveLength(2);
});

test("a failure of a screen that is covered meanwhile does not take its touches away", () => {
  const { server, run, join, heard, pressOk } = startRequests();
  server.set("clans/join", 500);
  join();
  Navigator.__pushScene(new TestScene());
  run();
  // The dialog is set as modal on its own host's touches handler, so the scene now on top is left
  // without one.
  expect(focus()).toBeUndefined();
  Navigator.navigateBack();
  run();
  pressOk();
  expect(heard).toEqual(["failure"]);
});

test("a dialog gives the touches back to what had them, if that is still there", () => {
  const { scene } = startRequests();
  const [first, second] = [new UserDialog("a"), new UserDialog("b")];
  first.show(scene.root);
  const firstRoot = focus();
  second.show(scene.root);
  second.close();
  expect(focus()).toBe(firstRoot);
  second.show(scene.root);
  // The first dialog goes while the second covers it, so closing the second finds nothing to give
  // the touches back to.
  first.close();
  second.close();
  expect(focus()).toBeUndefined();
});

test("a dialog tells which button was pressed; the corner's is a cancel", () => {
  startRequests();
  const dialog = new UserDialog("Leave?", [UserDialog.ButtonOk, { text: "Later", value: 7 }]);
  const results: number[] = [dialog.getResult()];
  dialog.finished.connect((finished) => results.push(finished.getResult()));
  const buttons = dialog.ui.require("btn_block", Widget).getChildren() as Button[];
  for (const button of [...buttons, dialog.ui.require("btn_close", Button)]) {
    button.onClicked.notify(button);
  }
  // The leading 0 is the result before any press. OK then gives 1, "Later" its own value 7, and
  // the corner's button 0. The dialog needs no `show` for this, and a press does not close it.
  expect(results).toEqual([0, 1, 7, 0]);
});

/**
 * Sets up a hero whose next level costs 40 soft, with a payment that always adds 2 hard to the
 * price.
 */
function startTraining() {
  const started = startRequests();
  const player = started.logIn("a");
  // Pays a part in hard currency, as a player short of soft currency does.
  game.classes.SpendMoneyCommand = class<Context> extends SpendMoneyCommand<Context> {
    constructor(price: Price, onPaid: (cost: Price, context: Context) => void, context: Context) {
      // The base command is given a price of zero, so the player's real balance does not matter;
      // the callback then reports the changed price as paid.
      super(
        { soft: 0, hard: 0 },
        () => onPaid({ ...price, hard: price.hard + 2 }, context),
        context,
      );
    }
  };
  const progression = record(HeroLevelProgression, { levels: [0, 10], costs: [0, 40] });
  game.TrainingService = new TrainingService(progression, new TrainingServiceServerImpl());
  const [playerHero] = player.playerHeroes;
  // One mock serves all three handlers, so its count is the sum over starting, finishing and
  // applying spheres.
  const done = vi.fn();
  const context = {
    widget: started.scene.root,
    playerHero: playerHero!,
    startTrainingHandler: done,
    finishTrainingHandler: done,
    applyExpSphereHandler: done,
  };
  return { ...started, player, hero: playerHero!, done, context };
}

test("a hero's training follows the server's answers", () => {
  const { server, run, hero, done, context } = startTraining();
  const trainingState = record(TrainingState, { status: TrainingStatus.Training, skipCost: 2 });
  server.set("heroes/train", {
    success: true,
    trainingState: SerializationService.serialize(trainingState),
  });
  game.TrainingService.startTraining(hero, context);
  run();
  // The body carries what was really paid: 40 soft from the progression and the 2 hard that the
  // payment added.
  expect(server.sentTo("heroes/train")[0]?.body).toEqual({ id: 1, price: { soft: 40, hard: 2 } });
  expect([hero.status, hero.trainingState?.skipCost]).toEqual([HeroStatus.Training, 2]);
  game.TrainingService.skipTraining(hero, 1, context);
  run();
  // The asked price of 1 hard becomes 3 through the same addition.
  expect(server.sentTo("heroes/skipTraining")[0]?.body).toEqual({ id: 1, price: 3 });
  // Skipping completes the training but leaves the hero's status at Training.
  expect([hero.status, game.TrainingService.isTrainingCompleted(hero)]).toEqual([
    HeroStatus.Training,
    true,
  ]);
  // Once for the start and once for the skip.
  expect(done).toHaveBeenCalledTimes(2);
});

test("a refusal changes nothing, and spheres that are not there are not sent", () => {
  const { server, run, hero, done, context, shows } = startTraining();
  server.set("heroes/train", { success: false, errorMessage: "NOT_ENOUGH_MONEY" });
  game.TrainingService.startTraining(hero, context);
  run();
  // After a refusal the hero is still available, no handler has run, and the dialog's "root" is on
  // show.
  expect([hero.status, done.mock.calls, shows("root")]).toEqual([HeroStatus.Available, [], true]);
  game.TrainingService.applyExpSphere(hero, [new ConsumablePack("xpSphere_200", 1)], context);
  run();
  expect(server.sentTo("heroes/useSphere")).toEqual([]);
});
