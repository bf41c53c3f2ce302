// Counts what must not grow while the game is played. The counts are read from private fields: the game
// itself has no use for them.
import { Event } from "#engine/events/event";
import { livePools } from "#engine/resources/live_pools";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { RenderTexture } from "#platform/drawing/render_texture";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";

/** What one dashboard may have more than another, of one kind: an offer's clock, a hero in the team. */
const SLACK = 4;
const SERVICES = [
  "gameEvents",
  "dailyMissionsService",
  "purchasesService",
  "tutorialService",
  "leaderboardService",
  "offerService",
  "campaignProgressService",
  "rateUs",
] as const;

/** To another tab when money lacks, and to the hero who wears an item. */
const LEAD_TO_THEMSELVES = ["ShopScene", "InventoryScene"];

type Counts = Map<string, number>;

const heldTextures = new Set<RenderTexture>();
for (const change of ["retain", "release"] as const) {
  const original = RenderTexture.prototype[change];
  RenderTexture.prototype[change] = function (this: RenderTexture) {
    original.call(this);
    if (Reflect.get(this, "holders") > 0) heldTextures.add(this);
    else heldTextures.delete(this);
  };
}

/** Of one load of the page. */
export class Piles {
  private first: Counts | undefined;

  /** Right before the page is loaded. */
  constructor() {
    heldTextures.clear();
  }

  /** On the dashboard at rest: what there is more of than at the first time. */
  find(): string[] {
    const counts = census();
    this.first ??= counts;
    const grown = [...counts].flatMap(([kind, count]) => {
      const before = this.first?.get(kind) ?? 0;
      return count > before + SLACK ? `${kind}: ${before} at first, ${count} now` : [];
    });
    // The application has a pool, and each screen until it is cleaned up.
    const undropped = livePools.length - 1 - platform.director.getSceneCount();
    return undropped > 0 ? [`screens that were never cleaned up: ${undropped}`, ...grown] : grown;
  }
}

/** At any time: a screen that lies on one of its own kind, or for the third time on the stack. */
export function findStackedScreens(): string | undefined {
  const stack = platform.director.getScenes().map(classOf);
  const isPiled = (name: string, at: number) =>
    (name === stack[at + 1] && !LEAD_TO_THEMSELVES.includes(name)) ||
    stack.filter((other) => other === name).length > 2;
  return stack.some(isPiled) ? stack.join(", ") : undefined;
}

/** At any time: dialogs that count as open on a screen that is not the running one. */
export function findUnseenDialogs(): string {
  const running = platform.director.getRunningScene();
  const unseen = Navigator.currentModals.filter((modal) => modal.getScene() !== running);
  return unseen.map((modal) => `${classOf(modal)} of ${classOf(modal.getScene()!)}`).join(", ");
}

function census(): Counts {
  type Entry = { target: object; key?: string; action?: object };
  const { scheduler, actions, timers, input } = platform;
  const kinds = [
    ...listOf<Entry>(scheduler, "updates").map(({ target }) => `updates of ${classOf(target)}`),
    ...listOf<Entry>(scheduler, "timers").map(
      ({ target, key }) => `timers "${key}" of ${classOf(target)}`,
    ),
    ...listOf<Entry>(actions, "entries").map(({ target }) => `actions of ${classOf(target)}`),
    ...listOf(timers, "waiting").map(() => "timeouts"),
    ...listOf(input, "registrations").map(() => "listeners to input"),
    ...lastingSignals().flatMap((signal) =>
      listOf(signal, "subscribers").flatMap((slot) => (slot ? `listeners to ${signal.name}` : [])),
    ),
    ...[...heldTextures].map(() => "render textures"),
  ];
  const counts: Counts = new Map();
  for (const kind of kinds) counts.set(kind, (counts.get(kind) ?? 0) + 1);
  return counts;
}

/** Those of the player and the services, which outlast the screens. */
function lastingSignals(): Event[] {
  const services = SERVICES.flatMap((name) => (game.services.has(name) ? game.services[name] : []));
  const found = new Set<object>([
    game.Profile,
    game.TrainingService,
    game.TrainingCompletenessObserver,
    game.EventNumber,
    ...services,
  ]);
  for (let depth = 0; depth < 3; depth++) {
    for (const holder of [...found]) {
      if (holder instanceof Event || holder instanceof SceneNode) continue;
      for (const value of Object.values(holder)) {
        if (typeof value === "object" && value !== null) found.add(value);
      }
    }
  }
  return [...found].filter((one) => one instanceof Event);
}

function listOf<Item>(holder: object, field: string): Item[] {
  return [...Reflect.get(holder, field)];
}

function classOf(object: object): string {
  return object.constructor.name;
}
