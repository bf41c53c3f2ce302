// The screen of one arc. Its lower interface holds the map, the player's panel and his team, the upper one the bar
// and the notices; rocks pass between the two. It never calls the server: the campaign's workflow listens to it.

import { AudioPlayer } from "#engine/audio/audio_player";
import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import { loadLayout } from "#engine/reflect/load_layout";
import { Context } from "#engine/ui/context";
import { keepTouches } from "#engine/ui/default_touches_interception_strategy";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Arc } from "#game_core/campaign/arc";
import { Sound } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { makeDarkening } from "../../../client/ui/tutorial/highlight";
import { Utils } from "../../../client/ui/utils";
import { TransitionLog } from "../../../core/log/transition_log";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { NavigationPanel } from "../../menu/navigation_panel/navigation_panel";
import { NotificationArea } from "../../menu/notification_area/notification_area";
import { ArcStoryWidget } from "./arc_story_widget";
import { CampaignMapController } from "./campaign_map_controller";
import { type CampaignMapVertex, makeVertices } from "./campaign_map_vertex";
import { CampaignMapWidget } from "./campaign_map_widget";
import { GATE_POPUP_WIDTH } from "./gate_popup";
import { mapBundles } from "./map_bundles";
import { MapScrollWidget } from "./map_scroll_widget";
import { NextArcWidget } from "./next_arc_widget";
import { buildBackground } from "./parallax_layer";
import { makeTeamBlock, restingShift, showTeam } from "./team_block";

/**
 * Shows one arc's map and passes the choices made on it to outside listeners as events of its own.
 * The constructor only checks the arc and prepares the controller; the first entry builds both
 * interfaces, and later ones bring them up to date. Movement comes from the scroll widget or from
 * a glide of the map, and goes through the controller to the background and the gate arrow.
 * Changes of the profile refresh the team, the points, the arrow and the next arc's lock.
 */
export interface CampaignMapData {
  arcId: string;
  /** The selected point has just been passed: what it opens lights up before the player's eyes. */
  openAnimation: boolean;
  /** The map glides from its left end to the selected point. */
  scrollAnimation: boolean;
  /** Point to select; "" for none. */
  vertexId?: string;
  /** Horizontal place to restore, in place of a point; 0 for none. */
  mapOffset?: number;
}

const TUTORIAL_SELECTION = "ui:shared/tutorial_selection.json";
const CAMPAIGN_TUTORIAL = "campaign";
const UNLOCK_DELAY_MS = 333;

export class CampaignMapScene extends Scene {
  /** The point is the campaign's current one by then. */
  readonly pointIsSelected = new Event<[vertex: CampaignMapVertex]>("campaign_map.point_selected");
  readonly arcSelected = new Event<[arcId: string]>("campaign_map.arc_selected");
  /** Notified from outside when a pass has opened the next arc. */
  readonly arcFinished = new Event("campaign_map.arc_finished");
  readonly leaveScene = new Event("campaign_map.leave");
  readonly __arcId: string;
  readonly __arc: Arc;
  /**
   * Undefined if the caller names no point. The controller then selects the arc's first one, and
   * the map opens at its left end unless an offset is to be restored.
   */
  readonly __selectedPointUid: string | undefined;
  private readonly __mapOffset: number;
  /** Root of the lower interface. */
  readonly __widget1 = new Image();
  readonly __pane = new Widget();
  readonly scrollWidget = new MapScrollWidget();
  readonly __mapWidget = new CampaignMapWidget();
  readonly __controller: CampaignMapController;
  readonly __teamBlock = makeTeamBlock();
  private readonly story = new ArcStoryWidget();
  playerPanelController: PlayerPanelController | undefined;
  protected override readonly loaderInset = { x: 64, y: 84 };
  private __navigationPanel: NavigationPanel | undefined;
  private __notificationArea: NotificationArea | undefined;
  private readonly lowerContext = new Context();
  private readonly upperContext = new Context({ keepsTouches: true });
  private isPaused = false;

  /** Throws for an arc that cannot be shown, while the navigator can still stay on the screen before. */
  constructor(private readonly data: CampaignMapData) {
    super();
    const arc = game.ArcDatabase.getArc(data.arcId);
    // The vertices made here serve only for the count; the map makes its own in setArc. Making
    // them also works out each mission's power, so a mission that cannot be found throws here too.
    if (!arc || makeVertices(arc.id).length === 0) throw new Error(`"${data.arcId}" has no map`);
    this.__arc = arc;
    this.__arcId = arc.id;
    // An empty string becomes undefined, so it is not looked up as a uid.
    this.__selectedPointUid = data.vertexId || undefined;
    this.__mapOffset = data.mapOffset ?? 0;
    this.__controller = new CampaignMapController(
      this.__mapWidget,
      buildBackground,
      arc.id,
      this.__selectedPointUid,
      this,
    );
  }

  get mapController(): CampaignMapController {
    return this.__controller;
  }

  override getRequiredBundles(): string[] {
    return mapBundles(this.__arcId);
  }

  override onEnter(): void {
    super.onEnter();
    if (this.__initialized) this.comeBack();
    else this.build();
    this.__initialized = true;
    this.__navigationPanel?.onEnter();
    this.onInit.notify();
    // Called by hand, so that an entry also ends a pause and shows the present team, with the
    // missions' power set against it.
    this.onResume();
    // Listens through whileShown and is added at each entry, whereas the listeners in build belong
    // to lifetime and are added once.
    this.whileShown.listen(game.Profile.changed, () => this.refreshTeam());
    this.scheduleUpdate();
    game.LogService.addEntry(TransitionLog.CampaignMap, this.__arcId);
    this.offerTutorial();
    engine.musicPlayer.play(Sound.MusicMenu, true);
  }

  override onExit(): void {
    this.unscheduleUpdate();
    this.__navigationPanel?.onExit();
    // Its counterpart is startUpdating in comeBack, which runs on a return but not on the first
    // entry.
    this.__notificationArea?.stopUpdating();
    this.leaveScene.notify();
    super.onExit();
  }

  override onPause(): void {
    this.isPaused = true;
  }

  override onResume(): void {
    this.isPaused = false;
    this.refreshTeam();
    game.services.rateUs.trigger();
  }

  override update(dt: number): void {
    if (!this.isPaused) this.scrollWidget.advance(dt);
  }

  override cleanup(): void {
    this.__controller.cleanup();
    super.cleanup();
  }

  /** While a mission's preview lies over the map. */
  disableUI(): void {
    this.setUiEnabled(false);
  }

  enableUI(): void {
    this.setUiEnabled(true);
  }

  findPointByUid(uid: string): CampaignMapVertex | undefined {
    return this.__mapWidget.__findVertex(uid);
  }

  /** Glides to where the map would stand if it were opened at this point: the next may be out of sight. */
  glideTo(vertex: CampaignMapVertex): void {
    // The resting place is an absolute offset, while glideBy wants a distance: for a place of -900
    // and a map at -650 it glides by -250.
    this.__mapWidget.glideBy(this.restingPlaceOf(vertex) - this.__mapWidget.scrollX);
  }

  /** The pulse by which a tutorial points at it. */
  setPointAnimation(uid: string): void {
    const widget = this.findPointByUid(uid)?.bitmap;
    if (!widget) return;
    Utils.setTutorialScaleAnimation(widget);
    // The map's own update leaves out what stands on it, so the pulsing widget is hung on the root
    // as a component.
    this.__widget1.addComponent(widget);
  }

  stopPointAnimation(uid: string): void {
    const widget = this.findPointByUid(uid)?.bitmap;
    if (widget) this.__widget1.removeComponent(widget);
  }

  __refreshTeamBlock(team: readonly PlayerHero[]): void {
    showTeam(this.__teamBlock, team);
  }

  private refreshTeam(): void {
    this.__refreshTeamBlock(game.Profile.getTeam());
    this.__mapWidget.refreshMap(game.Profile.getTeamPower());
  }

  private setUiEnabled(isEnabled: boolean): void {
    this.__pane.setEnabled(isEnabled);
    this.__pane.findChildByName("player_panel", true)?.setVisible(isEnabled);
    this.__widget1.findChildByName("special_offer_widget")?.setVisible(isEnabled);
    this.__teamBlock.setVisible(isEnabled);
  }

  private offerTutorial(): void {
    const { tutorialService } = game.services;
    tutorialService.newSceneAppeared(this);
    if (!tutorialService.isTutorialNeeded(CAMPAIGN_TUTORIAL, { arcUid: this.__arcId })) return;
    tutorialService.startTutorial(CAMPAIGN_TUTORIAL, { scene: this });
  }

  /** Drawn at once, so that no frame shows what was true before the other screen came. */
  private comeBack(): void {
    this.playerPanelController?.updateName();
    this.__notificationArea?.startUpdating();
    this.lowerContext.update(0);
    this.upperContext.update(0);
  }

  // ── Building ──

  private build(): void {
    const { __pane: pane, __mapWidget: map, __controller: controller } = this;
    this.addChild(this.lowerContext, 0);
    // The gap between 0 and 2 leaves room for what passes between the two interfaces.
    this.addChild(this.upperContext, 2);
    controller.pointIsSelected.connect((vertex) => this.pointIsSelected.notify(vertex));
    // Comes before fillScrollWidget, which takes the map's size from the points made here.
    // Selecting a point in setArc only stores it and notifies nobody, so pointIsSelected stays
    // silent while the screen is built.
    controller.setArc(this.__arc, this.data.openAnimation);
    this.fillScrollWidget();
    // Needs the range and the scroll widget that fillScrollWidget has given to the map; without
    // them scrollX would read 0 wherever the map stood.
    this.scrollToStart();

    pane.setName("pane");
    this.__widget1.addChild(pane);
    pane.addChild(this.scrollWidget);
    this.playerPanelController = new PlayerPanelController(pane);
    keepTouches(pane.requireChild("player_panel", Widget));
    pane.addChild(loadLayout(TUTORIAL_SELECTION));
    pane.addChild(keepTouches(this.__teamBlock));

    // Built once the map has its starting offset, because the gate arrow is judged against that
    // offset at once.
    const root = this.buildUpperInterface();
    this.setRootWidget(root);
    this.lowerContext.show(this.__widget1);
    this.upperContext.show(root);
    // With openAnimation, setArc has held back the points that the current one opens. This marks
    // the selected point as passed, and half a second later the map lights up what the progress
    // makes available.
    if (this.data.openAnimation && map.__selectedVertex) map.updatePointState(map.__selectedVertex);
    this.lifetime.listen(game.Profile.changed, () => {
      // Goes before the arrow, since a new rank may open gates here and the arrow looks only at
      // open ones.
      map.refreshProgress();
      controller.updateNotification();
    });
  }

  private fillScrollWidget(): void {
    const { scrollWidget, __mapWidget: map } = this;
    map.setSize(map.__minimumSize());
    const holder = new Widget(scrollWidget);
    holder.setSizePolicy(SizePolicy.Fixed);
    // The holder is at least as high as the screen, and a lower map is centred in it: a map of 700
    // px on a screen of 900 gets its origin at 100.
    holder.setSize(map.getWidth(), Math.max(map.getHeight(), units.map("1vh")));
    map.setOrigin(0, (holder.getHeight() - map.getHeight()) / 2);
    this.story.setArc(this.__arc);
    holder.addChild(this.story.getRootWidget());
    holder.addChild(map);
    this.addNextArc(holder);

    scrollWidget.setRange(
      holder.getWidth() - scrollWidget.getWidth(),
      holder.getHeight() - scrollWidget.getHeight(),
    );
    // The widget reports px, but the controller takes shares of the map's width, as a glide
    // reports them: 120 px on a map 4000 wide become 0.03.
    scrollWidget.moved.connect((px) => this.__controller.__handleMapScroll(px / map.getWidth()));
    scrollWidget.touched.connect((touch) => map.stopGlideUnder(touch));
    map.setParentScrollWidget(scrollWidget);
  }

  private addNextArc(holder: Widget): void {
    const arcs = game.ArcDatabase.getArcs();
    const arc = arcs[arcs.indexOf(this.__arc) + 1];
    // Behind the last arc the index leads past the list's end. Nothing is added then, and
    // arcFinished gets no handler here.
    if (!arc) return;
    const next = new NextArcWidget(this.lowerContext);
    // Any progress entry opens the arc, even an empty list, since only a missing one is falsy.
    const refresh = () => next.setLocked(!game.CampaignProgressService.getArcProgress(arc.id));
    next.setArc(arc);
    refresh();
    this.lifetime.listen(game.Profile.changed, refresh);
    next.clicked.connect((arcId) => this.arcSelected.notify(arcId));
    // With a screen of 1000 px and a holder of 4000, x is 1 - 350 / 4000 = 0.9125, so the widget's
    // middle lies 350 px before the right end.
    const x = 1 - units.map("0.35vw") / holder.getWidth();
    next.getRootWidget().setAnchor({ parent: { x, y: 0.5 }, self: { x: 0.5, y: 0.5 } });
    holder.addChild(next.getRootWidget());
    // The map is scrolled to its end first, so that the sound and the opening of the lock, 333 ms
    // later, come when the next arc is in view.
    this.arcFinished.connect(() =>
      this.scrollWidget.__scrollToEnd(() => {
        new AudioPlayer(Sound.Campaign_ActUnlock).play();
        this.lifetime.after(UNLOCK_DELAY_MS, () => next.setLocked(false));
      }),
    );
  }

  private scrollToStart(): void {
    const { scrollWidget, __mapWidget: map, __mapOffset: mapOffset } = this;
    const { scrollAnimation } = this.data;
    const y = (scrollWidget.getHeight() - map.getHeight()) / 2;
    // Puts the map at its middle just to read that offset back: the background's displacement is
    // counted from there. The real starting place is set below.
    scrollWidget.setOffset((scrollWidget.getWidth() - map.getWidth()) / 2, y);
    const centred = map.scrollX;

    const toSelected = this.restingPlaceOf(map.__selectedVertex);
    const beginsLeft = !this.__selectedPointUid || scrollAnimation;
    // An offset to restore outranks the point, and 0 counts as none. An animated opening begins at
    // the left end even when a point is selected.
    scrollWidget.setOffset(mapOffset || (beginsLeft ? 0 : toSelected), y);
    // The map stands at 0 here, so the resting place is itself the distance to glide.
    if (scrollAnimation && !mapOffset) map.glideBy(toSelected);
    // For a view of 1000 px and a map of 4000 the middle is at -1500; a map opened at its left end
    // then gives (0 + 1500) / 4000 = 0.375.
    this.__controller.setParallaxSetStartOffset((map.scrollX - centred) / map.getWidth());
  }

  /** The offset at which the point stands in the middle, or beside it where less would be covered. */
  private restingPlaceOf(vertex: CampaignMapVertex | undefined): number {
    const map = this.__mapWidget;
    const halfView = this.scrollWidget.getWidth() / 2;
    // A point at 1800 in a view 1000 px wide gives 500 - 1800 = -1300. The points, the story and
    // the notice are then measured as they would lie on the screen at this offset, and
    // restingShift corrects it.
    const toMiddle = halfView - (vertex?.position.x ?? 0);
    const onScreen = map.__vertices.map(({ position }) => ({
      x: position.x + toMiddle,
      y: position.y + map.getOrigin().y,
    }));
    // An open gate in sight tells so, now or in a moment.
    const gate = map.__availableGates.find(({ position }) => position.x + toMiddle < 2 * halfView);
    // The right edge of a notice centred on the gate; undefined when no such gate was found.
    const noticeEnd = gate && gate.position.x + toMiddle + units.map(GATE_POPUP_WIDTH) / 2;
    // The span depends on the width of the story's parent, so the story must already be in its
    // holder.
    const [left, right] = this.story.getSpan();
    const story = { left: left + toMiddle, right: right + toMiddle };
    return toMiddle + restingShift(onScreen, story, noticeEnd);
  }

  private buildUpperInterface(): Widget {
    const root = new Widget();
    const arrow = loadLayout("ui:campaign/map/gate_arrow.json");
    root.addChild(arrow);
    // Has to be handed over before the next call, which returns at once without an arrow.
    this.__controller.__gateNotification = arrow;
    this.__controller.updateNotification();
    this.__navigationPanel = new NavigationPanel(this.__arcId, this.scrollWidget);
    root.addChild(keepTouches(this.__navigationPanel.getRootWidget()));
    this.__notificationArea = new NotificationArea();
    // It covers nothing but its pictures, which are buttons.
    root.addChild(this.__notificationArea.getRootWidget());
    // Added last, so that it lies over the arrow, the panel and the notices.
    root.addChild(makeDarkening("darkening"));
    return root;
  }
}
