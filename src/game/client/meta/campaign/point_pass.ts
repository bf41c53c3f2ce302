// Passing one story or gate point: the server's answer and the end of the story, in whichever order they come.
import type { Widget } from "#engine/ui/widget";
import type { PassPointAnswer, UnlockedHeroAnswer } from "#game_core/proto/api";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { rootOf } from "../../../core/navigation/root_of";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import type { CampaignMapScene } from "../../../scenes/campaign/map/campaign_map_scene";
import type { CampaignMapVertex } from "../../../scenes/campaign/map/campaign_map_vertex";
import { tellAccountLevel } from "../../events/tell_account_level";
import { ServerRequestWithModal } from "../../ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { UserDialog } from "../../ui/dialogs/user_dialog";
import { takeUnlockedHero } from "./hero_unlock";
import { openNextArc } from "./open_next_arc";

export class PointPass {
  /** 1: the answer is missing. 2: it is, and the player waits for it. */
  __waitingForResponse: 0 | 1 | 2 = 1;
  /** What the answer has to show; the story would hide it. */
  private showOutcome = () => {};
  private readonly scrollX: number;

  constructor(
    private readonly map: CampaignMapScene,
    private readonly vertex: CampaignMapVertex,
    private readonly onHeroUnlocked: (hero: UnlockedHeroAnswer) => void,
  ) {
    this.scrollX = map.__mapWidget.scrollX;
  }

  /** A second tap sends nothing while the first is under way. */
  passGate(): void {
    this.__waitingForResponse = 2;
    const request: typeof Server.passCampaignPoint = (address, context, onAnswer, onFailure) => {
      this.map.showLoader();
      Server.passCampaignPoint(address, context, onAnswer, () => {
        this.map.hideLoader();
        onFailure?.(context);
      });
    };
    ServerRequestWithModal(
      "passCampaignPoint",
      request,
      this.address,
      this,
      (answer) => this.__handlePassPointResponse(answer),
      undefined,
      this.host,
    );
  }

  /** Nothing is shown before `endStory`. */
  beginStory(): void {
    Server.passCampaignPoint(
      this.address,
      this,
      (answer) => this.__handlePassPointResponse(answer),
      () => this.settle(() => this.tellNoConnection()),
    );
  }

  endStory(): void {
    if (this.__waitingForResponse === 0) {
      this.showOutcome();
      return;
    }
    this.__waitingForResponse = 2;
    this.map.showLoader();
  }

  private get address() {
    return { arcUid: this.map.__arcId, pointUid: this.vertex.uid };
  }

  private get host(): Widget {
    return rootOf(this.map);
  }

  private __handlePassPointResponse(answer: PassPointAnswer): void {
    // Also a refusal names it.
    tellAccountLevel(answer.account.level);
    if (!answer.success) {
      this.settle(() => ShowSuccessFalseModal(this.host));
      return;
    }
    const { map, vertex } = this;
    this.markPassed();
    const hero = answer.rewards?.account?.unlockedHero;
    const isHeroDue = hero && takeUnlockedHero(hero);
    const isArcOpened = openNextArc(answer.nextArcUid);
    this.settle(() => {
      const { scrollX, __selectedVertex } = map.__mapWidget;
      // The answer may come late, when he has gone on by himself.
      const isWaiting = scrollX === this.scrollX && __selectedVertex === vertex;
      map.__mapWidget.updatePointState(vertex);
      if (isArcOpened) map.arcFinished.notify();
      else if (isWaiting) map.glideTo(vertex);
      if (isHeroDue) this.onHeroUnlocked(hero);
    });
  }

  /** The player may be at another point by now, whose preview asks for it. */
  private markPassed(): void {
    const progress = game.CampaignProgressService;
    const { arcUid, pointUid } = progress.getCurrentPoint() ?? this.address;
    progress.markPointPassed(this.map.__arcId, this.vertex.uid);
    progress.setCurrentPoint(arcUid, pointUid);
  }

  private settle(showOutcome: () => void): void {
    const isAwaited = this.__waitingForResponse === 2;
    this.__waitingForResponse = 0;
    this.showOutcome = this.map.lifetime.guard(showOutcome);
    if (!isAwaited) return;
    this.map.hideLoader();
    this.showOutcome();
  }

  private tellNoConnection(): void {
    new UserDialog(new LocalizedString("dialog_server_fail")).tell(this.host);
  }
}
