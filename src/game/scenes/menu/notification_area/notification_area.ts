// The column at the right edge of the map: the running offers, and a daily mission whose reward waits. Its
// host adds the root widget to its interface, and stops and starts the updates as it leaves and comes back.
import { SizePolicy } from "#engine/ui/size_policy";
import { VerticalLayout } from "#engine/ui/vertical_layout";
import { Widget } from "#engine/ui/widget";
import type { Id } from "#game_core/proto/api";
import {
  type DailyMission,
  DailyMissionsService,
} from "../../../client/meta/daily_missions/daily_missions_service";
import type { OfferEntry } from "../../../client/ui/offers/offer_entry";
import { Lifetime } from "../../../core/navigation/lifetime";
import { game } from "../../../globals";
import { DailyMissionNotification } from "./daily_mission_notification";
import { SpecialOfferWidget } from "./special_offer_widget";

const WIDTH = "0.2vw";
const RIGHT = { x: 1, y: 0.5 };

export class NotificationArea {
  private readonly root = new Widget();
  /** Their places in the column, by uid. */
  private readonly offers = new Map<string, Widget>();
  private notice: { missionId: Id; place: Widget } | undefined;
  private whileShown = new Lifetime();

  constructor() {
    const { root } = this;
    root.setName("notification_area");
    root.setSize(WIDTH, "0.7vh");
    root.setSizePolicy(SizePolicy.Fixed);
    root.setAnchor(RIGHT, RIGHT);
    const layout = new VerticalLayout();
    layout.setItemSpacing("0.02vh");
    root.setLayout(layout);
    this.startUpdating();
  }

  getRootWidget(): Widget {
    return this.root;
  }

  startUpdating(): void {
    this.check();
    this.whileShown = new Lifetime();
    this.whileShown.every(1, () => this.check(), "notification_area");
  }

  stopUpdating(): void {
    this.whileShown.end();
  }

  private check(): void {
    if (!game.has("Profile")) return;
    const { services } = game;
    if (services.has("offerService")) this.showOffers(services.offerService.getCurrentOffers());
    this.showDoneMission();
  }

  private showOffers(entries: readonly OfferEntry[]): void {
    for (const [uid, place] of this.offers) {
      if (entries.some(({ offer }) => offer.uid === uid)) continue;
      place.removeFromParent();
      this.offers.delete(uid);
    }
    for (const entry of entries) {
      if (this.offers.has(entry.offer.uid)) continue;
      const preview = new SpecialOfferWidget(entry);
      const picture = preview.getRootWidget();
      if (!picture) continue;
      preview.clicked.connect((_, widget) => entry.onClicked.notify(entry, widget));
      this.offers.set(entry.offer.uid, this.append(picture));
    }
  }

  /** One at a time. A notice goes when it is tapped or its reward is taken, and makes room for the next. */
  private showDoneMission(): void {
    if (this.notice && !findUnclaimed(this.notice.missionId)) this.removeNotice();
    if (this.notice) return;
    const ids = game.Profile.getNotifications().getNotificationList("dailyMission");
    const mission = ids.map(findUnclaimed).find((found) => found !== undefined);
    if (!mission) return;
    const notice = new DailyMissionNotification(mission);
    notice.widgetClicked.connect(this, this.removeNotice);
    this.notice = { missionId: mission.id, place: this.append(notice.getRootWidget()) };
  }

  private removeNotice(): void {
    this.notice?.place.removeFromParent();
    this.notice = undefined;
  }

  /** Gives the widget's place, which stays while the widget is hidden. */
  private append(widget: Widget): Widget {
    const place = new Widget();
    place.setSize(WIDTH, widget.getHeight());
    place.setSizePolicy(SizePolicy.Fixed);
    widget.setAnchor(RIGHT, RIGHT);
    place.addChild(widget);
    this.root.addChild(place);
    return place;
  }
}

function findUnclaimed(id: Id): DailyMission | undefined {
  const mission = game.services.dailyMissionsService.getMissionById(id);
  return mission?.status === DailyMissionsService.MissionStatusCompleted ? mission : undefined;
}
