// A player who taps what the tutorials point at, where it is drawn, and between them goes straight along the story.
import type { Widget } from "#engine/ui/widget";
import { InfoPopup } from "#game/client/ui/popups/info_popup";
import { Navigator } from "#game/core/navigation/navigator";
import { runningScene } from "#game/core/navigation/running_scene";
import { game } from "#game/globals";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { DashboardScene } from "#game/scenes/menu/dashboard/dashboard_scene";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { TutorialId } from "#game_core/tutorial/tutorial_ids";
import type { TutorialState } from "#game_core/tutorial/tutorial_state";
import type { Point } from "#platform/geometry";
import type { Account } from "./account";
import { RINGS } from "./sight/lessons";
import { centreOf, screenBox } from "./sight/on_show";
import { isEnabled } from "./sight/reach";
import { findShown } from "./sight/target";
import type { Visitor } from "./visitor";

/** Of the dialog that tells a refusal: it is read first. */
const MESSAGE = "top_block";
/** What leads on where no tutorial points, the most urgent first. */
const WAYS_ON = ["skip_dialog_button", "btn_ok", "btn_close", "btn_chest", "btn_fight", "btn_next"];
/** From the middle of a tip's tail down to what it means: tips without a ring stand above it. */
const BEYOND_THE_TAIL = 45;
const PROGRESS = ["campaign/finishFight", "tutorials/update"] as const;
const MOST_FIGHTS = 14;
const GLANCE_S = 0.25;
/** Without a word to the server. */
const LONGEST_STANDSTILL_S = 90;

const withRunes = (id: string): Account => ({
  at: "arc01_step002_point001",
  edit: (player) => {
    player.consumables[id] = 3;
  },
});

/** Accounts that are about to meet one tutorial, and those that follow from it. */
export const LESSONS = {
  fight: { act: 0, tutorials: ["fight"] },
  training: { act: 0, tutorials: ["hero_training", "campaign"] },
  buying: { at: "arc00_step003_point001", tutorials: ["consumable_buy"] },
  runes: { ...withRunes("cons_heal_1"), tutorials: ["consumable_equip", "consumables_usage"] },
  orbs: { at: "arc01_step004_point001", tutorials: ["exp_sphere_loot", "exp_sphere_apply"] },
} satisfies Record<string, Account>;

export interface Report {
  id: TutorialId;
  steps: string[];
  status: string;
}

export class Pupil {
  /** Otherwise he wins at once the fights in which nothing is taught. */
  fightsItOut = false;

  constructor(private readonly visitor: Visitor) {}

  /** All that the server was told of tutorials. */
  reports(): Report[] {
    return this.visitor.network.sent("tutorials/update").map((data) => {
      const { id, state } = data as { id: TutorialId; state: string };
      const { passedSteps, status } = SerializationService.deserialize<TutorialState>(state);
      return { id, steps: passedSteps, status: status.name };
    });
  }

  /** Such as "fight_2", counted from 1; nothing between tutorials. */
  step(): string | undefined {
    const running = game.services.tutorialService.getRunningTutorialId();
    const last = this.reports().findLast(({ id }) => id === running);
    return last && `${last.id}_${last.steps.length + 1}`;
  }

  hasEnded(tutorial: TutorialId): boolean {
    return this.reports().some(({ id, status }) => id === tutorial && status !== "InProgress");
  }

  /** Where a tutorial wants a tap now. */
  pointedAt(): Point | undefined {
    const { visitor } = this;
    if (!this.step() || visitor.shows(MESSAGE)) return undefined;
    const name = ["tap_instruction", "btn_top", ...RINGS].find((one) => visitor.shows(one));
    if (name) return visitor.centreOf(name);
    const [tip] = visitor.findAll("tutorial_tip");
    if (!(tip instanceof InfoPopup)) return undefined;
    return this.findFighter() ?? this.beyondTheTail(tip.tail);
  }

  /** `beforeTap` comes once for each step that wants a tap. */
  async playUntil(isDone: () => boolean, beforeTap?: (step: string) => unknown): Promise<void> {
    const { visitor } = this;
    let seen: string | undefined;
    for (let stoodS = 0, requests = 0; !isDone(); stoodS += GLANCE_S) {
      const sent = PROGRESS.flatMap((path) => visitor.network.sent(path)).length;
      if (sent !== requests) [stoodS, requests] = [0, sent];
      if (stoodS > LONGEST_STANDSTILL_S || visitor.network.sent(PROGRESS[0]).length > MOST_FIGHTS) {
        throw new Error(
          `Lost after ${JSON.stringify(this.reports().at(-1))}\n${visitor.describe()}`,
        );
      }
      const step = this.pointedAt() && this.step();
      if (step && step !== seen) {
        seen = step;
        await beforeTap?.(step);
      }
      const place = this.pointedAt() ?? (await this.findWayOn());
      if (place) await visitor.tap(place);
      await visitor.wait(GLANCE_S);
    }
  }

  playThrough(tutorial: TutorialId, beforeTap?: (step: string) => unknown): Promise<void> {
    return this.playUntil(() => this.hasEnded(tutorial), beforeTap);
  }

  playTo(step: string): Promise<void> {
    return this.playUntil(() => this.step() === step && this.pointedAt() !== undefined);
  }

  /** The first that can be chosen. */
  private findFighter(): Point | undefined {
    const scene = runningScene();
    const selection = scene instanceof FightScene ? scene.getSelectTargetWorkflow() : undefined;
    const place = selection?.getTargets()[0]?.getPosition();
    return place && { x: place.x, y: screenBox().height - place.y };
  }

  private beyondTheTail(tail: Widget): Point {
    const { x, y } = this.visitor.centreOf(tail);
    return { x, y: y + BEYOND_THE_TAIL };
  }

  private async findWayOn(): Promise<Point | undefined> {
    const scene = runningScene();
    for (const name of this.visitor.shows(MESSAGE) ? ["btn_close"] : WAYS_ON) {
      const button = findShown(name).findLast(isEnabled);
      if (button && (name !== "btn_next" || !this.isShopping())) return centreOf(button.box);
    }
    if (this.step() || !game.has("Profile")) return undefined;
    if (scene instanceof FightScene) {
      if (!this.fightsItOut && !scene.calculator.finished) scene.calculator.victory();
      return undefined;
    }
    if (scene instanceof CampaignMapScene) return this.findNextPoint(scene);
    if (scene instanceof DashboardScene) Navigator.startOrContinueCampaignFromMap();
    return this.visitor.shows("btn_back") ? this.visitor.centreOf("btn_back") : undefined;
  }

  private isShopping(): boolean {
    return runningScene() instanceof game.classes.ShopScene;
  }

  private async findNextPoint(map: CampaignMapScene): Promise<Point | undefined> {
    const next = game.PointsDatabase.getPoints(map.__arcId)
      .map(({ uid }) => map.findPointByUid(uid))
      .find((vertex) => vertex?.available && !vertex.visited)?.bitmap;
    if (!next) {
      map.arcSelected.notify(game.CampaignProgressService.getOpenedArcsUids().at(-1)!);
      return undefined;
    }
    await this.visitor.scrollTo(next);
    return this.step() ? undefined : this.visitor.centreOf(next);
  }
}
