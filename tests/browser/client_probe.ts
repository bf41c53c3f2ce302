// Runs in the page beside the client, for login.test.ts: tells what is on show, and lets time pass.
import { Context } from "#engine/ui/context";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { ServerRequestWithModal } from "#game/client/ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "#game/client/ui/dialogs/show_success_false_modal";
import type { ScreenName } from "#game/core/client_classes";
import { Config } from "#game/core/config";
import { Scene } from "#game/core/navigation/scene";
import { Server } from "#game/core/network/server";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { platform } from "#platform/platform";

export interface ClientProbe {
  /** Class of the screen on show. */
  screen(): string;
  /** By the name under which the navigator knows it. */
  isOn(screen: ScreenName): boolean;
  /** False from the moment in which another screen has come since the last `markScreen`. */
  isMarked(): boolean;
  markScreen(): void;
  /** All that can be read in its widgets. */
  texts(): string[];
  /** Centre of a widget in px of the page; undefined while it isn't on show. */
  placeOf(name: string): { x: number; y: number } | undefined;
  playerId(): string | undefined;
  sessionId(): string | undefined;
  /** Asks the server for something as any screen does. */
  rename(name: string): void;
  /** At once, whatever the fight stands. */
  winFight(): void;
  /** The wall clock jumps, as when the machine has slept. */
  sleep(ms: number): void;
  /** So that a test needn't wait as long as a player. */
  setRequestTimeout(ms: number): void;
}

function root(): Widget | undefined {
  const scene = platform.director.getRunningScene();
  return scene instanceof Scene ? scene.getRootWidget() : undefined;
}

/** Of the screen and of what lies over it, such as a story dialogue: each has a context of its own. */
function allShown(): Widget[] {
  const layers = platform.director.getRunningScene()?.getChildren() ?? [];
  return layers
    .filter((layer) => layer instanceof Context)
    .flatMap((context) => shown(Reflect.get(context, "root")));
}

function shown(widget: Widget | undefined): Widget[] {
  if (!widget || widget.isHidden()) return [];
  return [widget, ...widget.getChildren().flatMap(shown)];
}

let sleptMs = 0;
let marked: unknown;

const probe: ClientProbe = {
  screen: () => platform.director.getRunningScene()?.constructor.name ?? "",
  isOn: (screen) => platform.director.getRunningScene() instanceof game.classes[screen],
  isMarked: () => platform.director.getRunningScene() === marked,
  markScreen() {
    marked = platform.director.getRunningScene();
  },
  texts: () => allShown().flatMap((widget) => (widget instanceof Label ? [widget.getText()] : [])),
  placeOf(name) {
    const widget = allShown().findLast((candidate) => candidate.getName() === name);
    if (!widget) return undefined;
    const corner = widget.mapToLocal({ x: 0, y: 0 });
    const { width, height } = widget.getSize();
    const { scale, left, top } = platform.view.getFit();
    const perPixel = window.devicePixelRatio;
    return {
      x: (left + (width / 2 - corner.x) * scale) / perPixel,
      y: (top + (height / 2 - corner.y) * scale) / perPixel,
    };
  },
  playerId: () => (game.has("PlayerEntity") ? String(game.PlayerEntity.getId()) : undefined),
  sessionId: () => (game.has("session") ? game.session.getUid() : undefined),
  rename(name) {
    const host = root();
    if (!host) throw new Error("No screen is there to ask from");
    ServerRequestWithModal(
      "rename",
      Server.editProfile,
      { name },
      undefined,
      ({ success }) => success || ShowSuccessFalseModal(host),
      undefined,
      host,
    );
  },
  winFight() {
    const scene = platform.director.getRunningScene();
    if (scene instanceof FightScene) scene.calculator.victory();
  },
  sleep(ms) {
    sleptMs += ms;
    platform.now = () => Date.now() + sleptMs;
  },
  setRequestTimeout: (ms) => void Object.assign(Config, { REQUEST_TIMEOUT_MS: ms }),
};

Object.assign(window, { probe });
