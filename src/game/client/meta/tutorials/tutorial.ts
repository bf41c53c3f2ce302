// One run of a tutorial: its steps one after another, and the word to the server after each.
import { Event } from "#engine/events/event";
import { TutorialStatus } from "#game_core/model/enums";
import type { TutorialId } from "#game_core/tutorial/tutorial_ids";
import { TutorialState } from "#game_core/tutorial/tutorial_state";
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import { Lifetime } from "../../../core/navigation/lifetime";
import { runningScene } from "../../../core/navigation/running_scene";
import type { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import type { TutorialContext } from "./tutorial_context";
import type { TutorialStep } from "./tutorial_step";

/** A step makes sure of its screen's class when it starts. */
export type StepClass = new (
  scene: never,
  onStepCompleted: Event,
  context: TutorialContext,
  wholeRun: Lifetime,
) => TutorialStep;

export abstract class Tutorial {
  abstract readonly id: TutorialId;
  /** Once, when it is completed or skipped. */
  readonly finished = new Event("tutorial.finished");
  readonly onStepCompleted = new Event("tutorial.step_completed");
  /** Whether it may be skipped from outside; any tutorial ends as skipped when it cannot go on. */
  protected readonly isSkippable: boolean = false;
  protected readonly steps: readonly StepClass[] = [];
  protected readonly state = new TutorialState();
  protected readonly lifetime = new Lifetime();
  private queue: TutorialStep[] = [];
  private step: TutorialStep | undefined;

  constructor() {
    this.onStepCompleted.connect(() => this.nextStep());
  }

  get isOver(): boolean {
    return this.lifetime.isOver;
  }

  /** From here on it counts as completed until the next login, whatever happens. */
  start(context: TutorialContext): void {
    game.Profile.addCompletedTutorial(this.id);
    this.report(TutorialStatus.InProgress);
    this.attempt(() => {
      const scene = context.scene ?? runningScene();
      if (!scene) throw new Error("No screen is on show");
      this.begin(scene, context);
    });
  }

  protected begin(scene: Scene, context: TutorialContext): void {
    this.queue = this.steps.map(
      (Step) => new Step(scene as never, this.onStepCompleted, context, this.lifetime),
    );
    this.nextStep();
  }

  nextStep(): void {
    if (this.isOver) return;
    this.attempt(() => {
      if (this.step) {
        this.step.finish();
        this.state.passedSteps.push(this.step.getName());
        this.report(TutorialStatus.InProgress);
      }
      this.step = this.queue.shift();
      this.step?.gaveUp.connect((reason) => this.giveUp(reason));
      if (this.step) this.step.start();
      else this.finish();
    });
  }

  finish(): void {
    this.end(TutorialStatus.Completed);
  }

  skip(): void {
    if (this.isSkippable) this.end(TutorialStatus.Skipped);
    else platform.log.log(`Tutorial "${this.id}" cannot be skipped`);
  }

  /** Gives back all that it holds, and tells nobody. */
  abandon(): void {
    // The step first: what it gives back may be changed once more by what the run gives back.
    try {
      this.step?.finish();
    } finally {
      this.lifetime.end();
    }
  }

  private giveUp(reason: string): void {
    platform.log.warn(`Tutorial "${this.id}" ends early: ${reason}`);
    this.end(TutorialStatus.Skipped);
  }

  private attempt(act: () => void): void {
    try {
      act();
    } catch (problem) {
      this.giveUp(describeError(problem));
    }
  }

  private end(status: TutorialStatus): void {
    if (this.isOver) return;
    try {
      this.abandon();
    } finally {
      this.report(status);
      this.finished.notify();
    }
  }

  private report(status: TutorialStatus): void {
    this.state.status = status;
    game.services.tutorialService.updateTutorial(this.id, this.state);
  }
}
