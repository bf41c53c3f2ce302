// The visitor pulls himself together and looks for the dashboard, by taps alone.
import { game } from "#game/globals";
import { platform } from "#platform/platform";
import { Pupil } from "../play/pupil";
import type { Visitor } from "../play/visitor";
import type { Chance } from "./chance";
import type { Hands } from "./hands";
import { findSpots, placeName, type Spot } from "./places";

const WAYS_OUT = /skip_dialog|btn_(back|close|ok|next|chest|cancel|exit|continue)$/;

export class WayHome {
  private readonly pupil: Pupil;
  private readonly tried = new Map<string, number>();

  constructor(
    visitor: Visitor,
    private readonly hands: Hands,
    private readonly chance: Chance,
  ) {
    this.pupil = new Pupil(visitor);
  }

  /** With nothing but the map beneath, so that what is counted there can be compared. */
  isThere(): boolean {
    const beneath = platform.director.getScenes().slice(0, -1);
    const isAlone = beneath.every((scene) => scene instanceof game.classes.CampaignMapScene);
    return placeName() === "DashboardScene" && isAlone && game.has("Profile") && !this.isTaught();
  }

  /** What a tutorial points at, else what looks like a way out, and sooner or later everything. */
  nextSpot(): Spot {
    const { chance, tried } = this;
    const at = this.isTaught() && chance.happens(0.8) && this.pupil.pointedAt();
    if (at) return { name: "what the tutorial points at", at };
    const place = placeName();
    const triesOf = ({ name }: Spot) => tried.get(`${place} ${name}`) ?? 0;
    const isWayOut = ({ name }: Spot) =>
      WAYS_OUT.test(name) || (place === "CampaignMapScene" && name.endsWith("player_info"));
    const spot = chance.weighted(
      [...findSpots().buttons, this.hands.anywhere()],
      (spot) => (isWayOut(spot) ? 300 : 1) / (1 + triesOf(spot)) ** 2,
    )!;
    tried.set(`${place} ${spot.name}`, triesOf(spot) + 1);
    return spot;
  }

  private isTaught(): boolean {
    const { services } = game;
    return services.has("tutorialService") && !!services.tutorialService.getRunningTutorialId();
  }
}
