/*
 * Checks that what is started on a lifetime stops when its owner goes: a dialog when it closes, a
 * screen's showing when another screen covers it, the screen itself when it is replaced. The
 * helper start hangs a listener and timers on a lifetime under a name, and living returns the
 * names still heard.
 */
import { expect, test } from "vitest";
import { Event } from "#engine/events/event";
import { Widget } from "#engine/ui/widget";
import { startTestGame, TestScene } from "../../testing/test_game";
import type { Lifetime } from "./lifetime";
import { Modal } from "./modal";
import { Navigator } from "./navigator";

class EmptyModal extends Modal {
  protected override rootWidget = new Widget();
}

test("timers and connections end with their dialog, their screen's showing and their screen", () => {
  const { platform, scene, run } = startTestGame();
  const modal = new EmptyModal();
  Navigator.showModal(modal);
  const signal = new Event();
  const heard = new Set<string>();
  const start = (name: string, lifetime: Lifetime) => {
    lifetime.listen(signal, () => heard.add(name));
    lifetime.every(0, () => heard.add(name));
    const again = () => {
      heard.add(name);
      lifetime.after(30, again);
    };
    lifetime.after(30, again);
  };
  // The first frame lets a scene change take effect, and clearing after it drops what was heard
  // before; a name is missing only when its listener and both timers are silent.
  const living = () => {
    run(1);
    heard.clear();
    signal.notify();
    run(5);
    return [...heard].sort();
  };
  start("dialog", modal.lifetime);
  start("shown", scene.whileShown);
  start("screen", scene.lifetime);
  expect(living()).toEqual(["dialog", "screen", "shown"]);
  modal.closed.notify(modal);
  expect(living()).toEqual(["screen", "shown"]);
  platform.director.pushScene(new TestScene());
  expect(living()).toEqual(["screen"]);
  platform.director.popScene();
  run(1);
  start("shown again", scene.whileShown);
  expect(living()).toEqual(["screen", "shown again"]);
  platform.director.runScene(new TestScene());
  run(1);
  // A lifetime that has already ended takes nothing new on.
  start("too late", scene.lifetime);
  expect(living()).toEqual([]);
});
