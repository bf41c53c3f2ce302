// The player at the screen. He deals with all that comes unasked (tutorials, stories, dialogs, fights and their
// results) and notes the flaws of what he sees.
import { Navigator } from "#game/core/navigation/navigator";
import { runningScene } from "#game/core/navigation/running_scene";
import { game } from "#game/globals";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { Pupil } from "../play/pupil";
import { findFlaws } from "../play/sight/flaws";
import { centreOf, shownWidgets } from "../play/sight/on_show";
import { isEnabled } from "../play/sight/reach";
import { findShown, type Target } from "../play/sight/target";
import type { Visitor } from "../play/visitor";
import { fightOn } from "./fighter";

const STORY = "skip_dialog_button";
/** Of the dialog that tells of a refusal or a failure. */
const MESSAGE = "btn_block";
/** The button that leads on from a screen that leaves no choice. */
const WAYS_ON = [
  ["FightScene", ["btn_next", "btn_fight"]],
  ["FightResultScene", ["btn_next"]],
  ["OpenContainersScene", ["btn_ok", "btn_chest"]],
  ["HeroUnlockScene", ["btn_ok"]],
] as const;
const GLANCE_S = 0.25;
/** Events that open a dialog are looked at less often than that. */
const CALM_S = 1;
const LONGEST_STANDSTILL_S = 60;
const MOST_TURNS = 3000;

export class Guest {
  readonly flaws = new Set<string>();
  /** How often he has done what. */
  readonly deeds = new Map<string, number>();
  private readonly pupil: Pupil;

  constructor(
    readonly visitor: Visitor,
    private readonly tell: (line: string) => void,
  ) {
    this.pupil = new Pupil(visitor);
  }

  count(deed: string): void {
    this.deeds.set(deed, (this.deeds.get(deed) ?? 0) + 1);
  }

  /** The visitor's check. A flaw does not stop him: one run is to find them all. */
  async look(...allowed: RegExp[]): Promise<void> {
    this.note(await this.visitor.flaws(...allowed));
    this.count("looks");
  }

  note(flaws: readonly string[]): void {
    for (const flaw of flaws) {
      if (!this.flaws.has(flaw))
        this.tell(`  FLAW on ${runningScene()?.constructor.name}: ${flaw}`);
      this.flaws.add(flaw);
    }
  }

  /** Each in turn, and a look at what the last one has brought. */
  async open(...targets: Target[]): Promise<void> {
    await this.visitor.tapAll(...targets);
    await this.look();
  }

  async reach(target: Target): Promise<void> {
    await this.visitor.scrollTo(target);
    await this.visitor.tap(target);
  }

  /** Where all that he sets out to do begins and ends. */
  map(): CampaignMapScene {
    const scene = runningScene();
    if (scene instanceof CampaignMapScene) return scene;
    throw new Error(`He is not on the map\n${this.visitor.describe()}`);
  }

  /** Through all that comes, and back from any screen. */
  async toMap(): Promise<CampaignMapScene> {
    for (let turns = 0; turns < 20; turns++) {
      await this.carryOn();
      const scene = runningScene();
      if (this.visitor.shows("btn_back")) await this.visitor.tap("btn_back");
      else if (scene instanceof CampaignMapScene) return scene;
      else await this.open("btn_continue");
    }
    throw new Error(`No way leads back to the map\n${this.visitor.describe()}`);
  }

  /** Until the choice is his again. */
  async carryOn(): Promise<void> {
    let idleS = 0;
    for (let turns = 0; turns < MOST_TURNS && idleS < LONGEST_STANDSTILL_S; turns++) {
      if (await this.answer()) idleS = 0;
      else if (idleS >= CALM_S && this.isFree()) return;
      else {
        await this.visitor.wait(GLANCE_S);
        idleS += GLANCE_S;
      }
    }
    throw new Error(
      `The game does not go on (${this.lesson() ?? "no tutorial"})\n${this.visitor.describe()}`,
    );
  }

  private lesson(): string | undefined {
    const { services } = game;
    return services.has("tutorialService")
      ? services.tutorialService.getRunningTutorialId()
      : undefined;
  }

  private isFree(): boolean {
    return game.has("Profile") && !this.lesson() && !waysOn() && !Navigator.currentModals.length;
  }

  /** Whether there was anything to do. */
  private async answer(): Promise<boolean> {
    const { visitor } = this;
    const all = shownWidgets();
    const named = (name: string) => all.filter(({ widget }) => widget.getName() === name);
    if (named(MESSAGE).length > 0) throw new Error(`A message has come\n${visitor.describe()}`);
    if (named(STORY).length > 0) return this.readPhrase();
    if (this.lesson() && this.pupil.pointedAt()) return this.obey();

    const scene = runningScene();
    const hasDialog = Navigator.currentModals.length > 0;
    if (scene instanceof FightScene && scene.hasBrokenOff()) {
      throw new Error(`The fight has broken off\n${visitor.describe()}`);
    }
    const buttons = hasDialog ? ["btn_ok", "btn_close"] : (waysOn() ?? []);
    const button = buttons.find((name) => named(name).some(isEnabled));
    if (button) return this.press(button);
    return scene instanceof FightScene && fightOn(this, scene, () => this.lesson() !== undefined);
  }

  private async press(button: string): Promise<true> {
    await this.look();
    // While he looked, a tutorial may have taken over.
    const shown = findShown(button).findLast(isEnabled);
    if (shown) await this.visitor.tap(this.lesson() ? centreOf(shown.box) : shown.widget);
    return true;
  }

  private async obey(): Promise<true> {
    await this.look();
    const place = this.pupil.pointedAt();
    if (place) await this.visitor.tap(place);
    return true;
  }

  /** One tap shows the whole phrase, the next brings another. */
  private async readPhrase(): Promise<true> {
    const { width, height } = this.visitor.tab.size;
    this.note(findFlaws());
    await this.visitor.tap({ x: width / 2, y: height / 2 });
    this.count("taps on stories");
    return true;
  }
}

function waysOn(): readonly string[] | undefined {
  return WAYS_ON.find(([screen]) => runningScene() instanceof game.classes[screen])?.[1];
}
