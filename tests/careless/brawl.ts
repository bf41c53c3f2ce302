// A fight played to its end by hands that order whatever there is to order, thick and fast, and change their mind.
import { AbilitySelectionController } from "#game/scenes/fight/fight_scene/ability_selection_controller";
import type { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import type { Point } from "#platform/geometry";
import { ImageButton } from "#platform/nodes/image_button";
import { platform } from "#platform/platform";
import { FRAME_S } from "../play/visit";
import { touch, type Visitor } from "../play/visitor";
import type { Chance } from "./chance";
import { FightJudge } from "./fight_judge";

/**
 * Plays one fight by tapping the screen's own buttons and targets, as a player would. Each round
 * of the loop taps one spot, lets a few frames pass and perhaps waits a little longer. Whatever
 * blocks the fight is tapped first; otherwise chance picks a target, a slot or the pause button.
 * Time passes only through `step`, which also has the judge check the fight after each frame, so a
 * broken rule surfaces close to the tap that led to it.
 */
const LONGEST_FIGHT_S = 1800;
/** Nothing is ordered in them, so they may be long. */
const IDLE_FRAME_S = 1 / 20;
/** Frames between two taps. */
const HASTE = [0, 0, 1, 1, 2, 3, 8] as const;
const IDLE_S = [0, 0, 0.1, 0.3, 1, 3] as const;
/** What holds the fight until it is tapped. */
const OBSTACLES = ["skip_dialog_button", "btn_next", "tap_instruction"];
/**
 * Counted from zero, while the ability buttons are named from one: slot 0 is btn_ability_1. The
 * consumables share one name and are told apart by their place among the buttons found.
 */
const SLOTS = [0, 1, 2];
/** Less than the screen stays after the last blow. */
const AFTERMATH_S = 0.7;

interface Spot {
  name: string;
  isTarget?: boolean;
  /**
   * As a touch takes it, with y counted from the top.
   */
  at: Point;
}

export interface Surroundings {
  visitor: Visitor;
  chance: Chance;
  /** One frame. */
  step(seconds: number): Promise<void>;
  note(text: string): void;
  /**
   * Called before the touch is sent, so the tap is counted even if it makes something throw.
   */
  onTap(): void;
}

export class Brawl {
  private readonly judge: FightJudge;
  private readonly slots: readonly Spot[];
  private readonly pause: Spot;
  private seconds = 0;
  /**
   * Grows only once the judge holds the fight to be over.
   */
  private secondsAfter = 0;

  constructor(
    private readonly scene: FightScene,
    private readonly around: Surroundings,
  ) {
    this.judge = new FightJudge(scene);
    const { visitor } = around;
    this.pause = { name: "btn_pause", at: visitor.centreOf("btn_pause") };
    // Places are measured once, here, so the fight must already be on screen. A button that isn't
    // found gives no spot.
    this.slots = [
      ...SLOTS.map((slot) => ({ name: `btn_ability_${slot + 1}` })),
      ...SLOTS.map((nth) => ({ name: "btn_consumable", nth })),
    ].flatMap((target) => {
      const [button] = visitor.findAll(target);
      return button ? [{ name: button.getName() ?? "", at: visitor.centreOf(button) }] : [];
    });
  }

  /** Until the screen is about to go on to the result. */
  async play(): Promise<void> {
    const { chance } = this.around;
    while (this.isOn()) {
      // When no frames follow, the next tap may fall into the same frame.
      this.tap(this.obstacle() ?? this.choose());
      for (let frames = chance.oneOf(HASTE); frames > 0; frames--) await this.step(FRAME_S);
      // While a target is being chosen the wait is mostly skipped, so that the choice is made or
      // changed quickly.
      if (this.scene.isSelectionActive() && chance.happens(0.9)) continue;
      // A wait of 0.1 s is two of these frames, one of 0 s none.
      for (let left = chance.oneOf(IDLE_S); left > 0; left -= IDLE_FRAME_S) {
        await this.step(IDLE_FRAME_S);
      }
      if (this.seconds > LONGEST_FIGHT_S) throw new Error("The fight does not end");
    }
  }

  private isOn(): boolean {
    return platform.director.getRunningScene() === this.scene && this.secondsAfter < AFTERMATH_S;
  }

  private async step(seconds: number): Promise<void> {
    await this.around.step(seconds);
    this.seconds += seconds;
    if (this.judge.isOver) this.secondsAfter += seconds;
    this.judge.check();
  }

  private obstacle(): Spot | undefined {
    const { scene } = this;
    const { visitor } = this.around;
    const isAiming = scene.isSelectionActive() || this.picker() !== undefined;
    // A fight that stands still for aiming isn't blocked: `choose` goes on with its targets. With
    // the pause menu open it is, even while aiming.
    if (!scene.isPaused() || (isAiming && !scene.isPauseMenuActive())) return undefined;
    const name = [...OBSTACLES, "btn_back"].find((button) => visitor.shows(button));
    return name ? { name, at: visitor.centreOf(name) } : undefined;
  }

  private choose(): Spot {
    const { chance } = this.around;
    const marks = this.marks();
    // With marks on screen, 70 of 100 taps go to them, 0.3 to the pause button and the rest to the
    // slots. Without marks it is 1 to the pause button and 99 to the slots.
    if (marks.length > 0 && chance.happens(0.7)) return chance.oneOf(marks)!;
    if (chance.happens(0.01)) return this.pause;
    return chance.oneOf(this.slots)!;
  }

  /** Targets to choose from, and abilities where a slot offers several. */
  private marks(): Spot[] {
    const { scene } = this;
    // The scene counts y from the bottom, a touch from the top: at a height of 768, y 100 becomes
    // 668.
    const onScreen = ({ x, y }: Point) => ({ x, y: scene.height - y });
    const picker = this.picker();
    // No picker means no icons, so the picker is there wherever an icon's position is converted
    // below.
    const icons = picker?.getChildren().filter((node) => node instanceof ImageButton) ?? [];
    const targets = scene.getSelectTargetWorkflow()?.getTargets() ?? [];
    return [
      ...targets.map((target) => ({
        name: `target #${target.getObjectId()}`,
        isTarget: true,
        at: onScreen(target.getPosition()),
      })),
      ...icons.map((icon) => ({
        name: icon.name,
        at: onScreen(picker!.convertToWorldSpace(icon.getPosition())),
      })),
    ];
  }

  private picker() {
    return this.scene.getChildren().find((node) => node instanceof AbilitySelectionController);
  }

  private tap(spot: Spot): void {
    const { name, at } = spot;
    const position = this.scene.calculator.scale.get_position().toFixed(2);
    this.around.onTap();
    this.around.note(`${position} s: tap ${name} (${Math.round(at.x)}, ${Math.round(at.y)})`);
    // Set before the touch, so the judge already knows the spot when it next checks.
    this.judge.tapped = spot;
    touch("began", at);
    touch("ended", at);
  }
}
