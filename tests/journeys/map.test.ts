// Over the map of an act and through the carousel, with a finger and against the server.
import { expect, test, vi } from "vitest";
import { Button } from "#engine/ui/button";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { SettingsModal } from "#game/modals/menu/settings_modal";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { HeroStatus } from "#game_core/model/enums";
import { RenderTexture } from "#platform/drawing/render_texture";
import type { Point } from "#platform/geometry";
import { ScreenTouch } from "#platform/input/input";
import { Sprite } from "#platform/nodes/sprite";
import { platform } from "#platform/platform";
import { openMap } from "../play/campaign_map";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const PASS = "campaign/passPoint";
const FIRST_MISSION = "arc00_step001_point002";
const SECOND_MISSION = "arc00_step002_point001";
const PROLOGUE_END = "arc00_step004_point001";
const GATE = "arc01_step200_point001";
const BEHIND_GATE = "arc01_step200_point002";
/**
 * A place where the tests begin drags and taps that are meant for the map and not for a point.
 */
const SKY: Point = { x: 700, y: 90 };

/** On the screen. */
function placeOf(map: CampaignMapScene, uid: string): Point {
  // A point's place on the map becomes one on the screen by adding the scroll: at 1500 with a
  // scroll of -1000 it is seen at 500. The result is out of date as soon as the map moves, so it
  // is asked for again after each scroll. An unknown uid makes this line fail.
  const { x, y } = map.findPointByUid(uid)!.position;
  return { x: x + map.__mapWidget.scrollX, y: y + map.__mapWidget.getOrigin().y };
}

function stateOf(map: CampaignMapScene, uid: string): string {
  const { visited, available } = map.findPointByUid(uid)!;
  // Passed goes first: a point that is both visited and available counts as passed.
  return visited ? "passed" : available ? "playable" : "unreached";
}

/** In place of the workflow: the uids of the points that are chosen from now on. */
function listenTo(map: CampaignMapScene): string[] {
  const chosen: string[] = [];
  // The map's own listeners go too, so a tap that hits starts no story and no fight, and the map
  // stays as it is for the next step. The returned list goes on filling after this function has
  // ended.
  map.pointIsSelected.disconnectAll();
  map.pointIsSelected.connect(({ uid }) => chosen.push(uid));
  return chosen;
}

async function hearPrologueEnd(visitor: Visitor, map: CampaignMapScene): Promise<void> {
  await visitor.tap(placeOf(map, PROLOGUE_END));
  await visitor.skipStory();
}

test("the opening story keeps its taps from the point beneath", async () => {
  const visitor = await play({ act: 0 });
  await visitor.sees("skip_dialog_button");
  const first = await visitor.isOn(CampaignMapScene);
  const chosen = listenTo(first);
  await visitor.tap(placeOf(first, FIRST_MISSION));
  expect(chosen).toEqual([]);
  // The one start belongs to the opening itself. The tap cannot have caused it, since the map's
  // listeners were taken off before.
  expect(visitor.network.sent("campaign/startMission")).toHaveLength(1);
});

test("a hero whom a mission brings is introduced, and then the map reveals the next point", async () => {
  const [mission, next] = ["arc01_step012_point001", "arc01_step012_point002"];
  const visitor = await play({ at: mission });
  await visitor.tap(placeOf(await openMap(visitor, "arc01", mission), mission));
  // The mission consists of two fights, and each is begun from its own preview.
  for (const _fight of [1, 2]) {
    await visitor.tap("btn_fight");
    await visitor.winFight();
  }
  for (const button of ["btn_next", "btn_chest", "btn_ok"]) await visitor.tap(button);
  await visitor.isOn("HeroUnlockScene");
  expect(game.PlayerEntity.team).toContain("tessk_base");
  await visitor.tap("btn_ok");
  const map = await visitor.isOn(CampaignMapScene);
  // Right after the return the next point must still be closed. The reveal follows within 0.6
  // seconds, and a map that opened it at once would fail here.
  expect([stateOf(map, mission), stateOf(map, next)]).toEqual(["passed", "unreached"]);
  await visitor.wait(0.6);
  expect(stateOf(map, next)).toBe("playable");
});

test("the map follows the player past a story, which leaves the next mission in sight", async () => {
  const [mission, story, next] = ["point004", "point005", "point006"].map(
    (point) => `arc04_step001_${point}`,
  ) as [string, string, string];
  const visitor = await play({ at: story }, { width: 1024 });
  const map = await openMap(visitor, "arc04", mission);
  // The offers cover the right edge of the map. On a map 1024 wide, points beyond 1024 - 260 = 764
  // do not count as in sight.
  const leftOfOffers = map.width - 260;
  // Makes sure that the map has to move: if the next mission were in sight already, the check
  // after the story would prove nothing.
  expect(placeOf(map, next).x).toBeGreaterThan(leftOfOffers);
  await visitor.tap(placeOf(map, story));
  // The first tap completes a line, the next one leads on; the one too many leaves the map alone.
  await visitor.tap(SKY);
  while (visitor.shows("skip_dialog_button")) await visitor.doubleTap(SKY, 0.1);
  await visitor.wait(1);
  expect(placeOf(map, next).x).toBeLessThan(leftOfOffers);
  // Being in the right place is not enough, the point must also take a tap there.
  await visitor.tap(placeOf(map, next));
  await visitor.sees("btn_fight");
});

test("a late answer to a story leaves the map where it was dragged meanwhile", async () => {
  const story = "arc04_step001_point005";
  const visitor = await play({ at: story }, { width: 1024 });
  const map = await openMap(visitor, "arc04", "arc04_step001_point004");
  // The answer waits until the drag is over. Otherwise the map could follow the story before the
  // finger has moved it.
  const answer = visitor.network.delay(PASS);
  await visitor.tap(placeOf(map, story));
  await visitor.skipStory();
  await visitor.drag(SKY, { x: 400 });
  await visitor.wait(2);
  // Read after two seconds at rest, so that the drag's own movement cannot be mistaken for one
  // caused by the answer.
  const { scrollX } = map.__mapWidget;
  answer();
  await visitor.wait(1);
  expect(map.__mapWidget.scrollX).toBe(scrollX);
});

test("a finger stops the map's glide: what it came down on is pressed", async () => {
  const visitor = await play({ act: 2 }, { width: 1024 });
  // An offset far beyond the map, which leaves it at its end, where the button to the next act is.
  const map = await openMap(visitor, "arc00", -100_000);
  // Moves the map 300 away from its end and lets it glide the same 300 back. The finger comes down
  // after 0.05 seconds, on the way.
  map.scrollWidget.setOffset(map.__mapWidget.scrollX + 300, 0);
  map.__mapWidget.glideBy(-300);
  await visitor.wait(0.05);
  // The button's place is taken at this very moment. If the map glided on under the finger, the
  // button would slip away from it and not be pressed.
  await visitor.hold(visitor.centreOf("btn_next_arc"), 0.2);
  expect((await visitor.isOn(CampaignMapScene)).__arcId).toBe("arc01");
});

test("a map that is left for the arena comes back where it stood", async () => {
  const visitor = await play({ act: 2 });
  // The state is set by hand, as if the player had left act arc01 scrolled by 1500.
  game.CampaignProgressService.setCurrentMapState("arc01", -1500);
  Navigator.startOrContinueCampaignFromMap();
  const map = await visitor.isOn(CampaignMapScene);
  expect([map.__arcId, map.__mapWidget.scrollX]).toEqual(["arc01", -1500]);
});

// The first two rows put the edge of a point at 50 from its centre. The last two show that
// sideways movement decides: 4 to the side with 40 down is still a tap, while 6 to the side is a
// drag.
test.each([
  { touch: "a tap at its edge", beside: 49, by: {}, chooses: true },
  { touch: "a tap beside it", beside: 51, by: {}, chooses: false },
  { touch: "a tap that slips down", beside: 0, by: { x: 4, y: 40 }, chooses: true },
  { touch: "a drag", beside: 0, by: { x: 6 }, chooses: false },
])("$touch chooses a point: $chooses", async ({ beside, by, chooses }) => {
  const visitor = await play({});
  const map = await openMap(visitor, "arc00", SECOND_MISSION);
  const chosen = listenTo(map);
  const { x, y } = placeOf(map, SECOND_MISSION);
  await visitor.drag({ x: x + beside, y }, by);
  // The whole list is compared, so a point that was chosen twice by one tap would fail too.
  expect(chosen).toEqual(chooses ? [SECOND_MISSION] : []);
});

test("a point that is not reached, or lies beneath the team's power, is not chosen", async () => {
  const visitor = await play({ at: "arc01_step012_point001" });
  const map = await openMap(visitor, "arc01", "arc01_step012_point001");
  const chosen = listenTo(map);
  await visitor.tap(placeOf(map, "arc01_step012_point002"));
  const power = visitor.centreOf({ name: "power_lbl", in: map.__teamBlock });
  // Looks for a passed point at nearly the height of the power label. Less than 40 away lies
  // within the 50 at which a point still takes a tap, so the label alone keeps the tap from it.
  const beneath = map.__mapWidget.__vertices.find(
    ({ visited, position }) => visited && Math.abs(position.y - power.y) < 40,
  )!;
  // Solves the sum of scroll and position for the scroll: with the label at 200 and the point at
  // 1500 it is -1300, which brings the point exactly beneath the label.
  map.scrollWidget.setOffset(power.x - beneath.position.x, 0);
  await visitor.tap(power);
  expect(chosen).toEqual([]);
});

test("the map follows a drag, runs on after a fling, glides with the wheel and rests under two fingers", async () => {
  const visitor = await play({ act: 2 });
  const { __mapWidget: map } = await openMap(visitor, "arc01", -1000);
  await visitor.drag(SKY, { x: -120 });
  await visitor.wait(1);
  // The map has moved by the 120 of the finger and by no more, although a second has passed: a
  // drag without a fling does not run on.
  expect(map.scrollX).toBeCloseTo(-1120);
  await visitor.wheel(1);
  await visitor.wait(1);
  // One step of the wheel moves the map by 3.8 * 30 = 114, so from -1120 it comes to rest at
  // -1234.
  expect(map.scrollX).toBeCloseTo(-1120 - 3.8 * 30);

  const before = map.scrollX;
  // Makes a touch with its present and its last place. Without a last place the finger has not
  // moved.
  const finger = (id: number, x: number, lastX = x) =>
    new ScreenTouch(id, { x, y: 400 }, { x: lastX, y: 400 });
  platform.input.dispatchTouch("began", [finger(1, 600)]);
  platform.input.dispatchTouch("began", [finger(2, 900)]);
  // The second finger comes from 300 away to 100 away from the first. That is neither a drag nor a
  // zoom here: scroll and scale must stay as they were.
  platform.input.dispatchTouch("moved", [finger(2, 700, 900)]);
  platform.input.dispatchTouch("ended", [finger(1, 600), finger(2, 700)]);
  await visitor.wait(1);
  expect([map.scrollX, map.getScale().x]).toEqual([before, 1]);

  await visitor.fling(SKY, { x: -100 });
  await visitor.wait(4);
  // A finger's way of 100 carries the map more than 250, so most of the distance is the run after
  // the finger has left.
  expect(map.scrollX).toBeLessThan(before - 250);
});

test("a gate stays closed below its rank; once open, the arrow leads to it and its notice through it", async () => {
  const visitor = await play({ act: 2, level: 6 });
  let map = await openMap(visitor, "arc01", GATE);
  await visitor.tap(placeOf(map, GATE));
  await visitor.reads("Rank #7 required to open the Portal");
  // The rank is checked in the game, before anything is sent.
  expect(visitor.network.sent(PASS)).toEqual([]);

  game.Profile.updateAccountLvl(7);
  // The rank has to rise on both sides: in the game, so that the gate opens to the tap, and on the
  // server, so that it accepts the passing.
  await (await visitor.me()).edit((player) => {
    player.level = 7;
  });
  // Opened at the start of the act and not at the gate, so that there is a way for the arrow to
  // lead.
  map = await openMap(visitor, "arc01");
  const arrow = map.__controller.__gateNotification!;
  await visitor.tap({ name: "btn", in: arrow });
  await visitor.wait(1);
  // The arrow brings the gate to the middle of the map and then has nothing left to point at, so
  // it hides.
  expect(placeOf(map, GATE).x).toBeCloseTo(map.width / 2);
  expect(arrow.isHidden()).toBe(true);

  visitor.network.refuse(PASS);
  await visitor.tap(placeOf(map, GATE));
  await visitor.reads("dialog_server_success_false");
  await visitor.tap("btn_close");
  // A refusal must leave the gate open to another attempt, not mark it as passed.
  expect(stateOf(map, GATE)).toBe("playable");
  await visitor.doubleTap("campaign_gate_opened_header");
  await visitor.wait(1);
  // One request was refused and one was accepted. A double tap on the notice that sent its request
  // twice would make three.
  expect(visitor.network.sent(PASS)).toHaveLength(2);
  expect([stateOf(map, GATE), stateOf(map, BEHIND_GATE)]).toEqual(["passed", "playable"]);
  expect(visitor.shows("campaign_gate_opened_header")).toBe(false);
});

test("the spinner turns while a gate is asked, and not behind the dialog that it cannot be", async () => {
  const visitor = await play({ act: 2, level: 7 });
  const map = await openMap(visitor, "arc01", GATE);
  // The spinner is recognised as a sprite directly in the scene, beside the map's own parts.
  const isSpinning = () => map.getChildren().some((child) => child instanceof Sprite);
  // The answer is never let through, so the game gives up after a while and shows the dialog. By
  // then the spinner must be gone.
  visitor.network.delay(PASS);
  await visitor.tap(placeOf(map, GATE));
  expect(isSpinning()).toBe(true);
  await visitor.reads("Cannot reach game server");
  expect(isSpinning()).toBe(false);
});

test("the notice of a closed gate keeps its taps from the story beneath", async () => {
  const [gate, story] = ["arc02_step200_point001", "arc02_step012_point001"];
  const visitor = await play({ at: gate, level: 2 });
  const map = await openMap(visitor, "arc02", gate);
  const chosen = listenTo(map);
  await visitor.tap(placeOf(map, gate));
  await visitor.sees("campaign_gate_closed_header");
  // The roads lead around such notices.
  const { x, y } = map.findPointByUid(story)!.position;
  // The notice is moved over the story by hand. Its corner is set 50 to the left of the point and
  // 50 below it, so that the point lies under the notice and not at its rim.
  visitor.find(`popup_${gate}`).setOrigin(x - 50, y - 50);
  // The tap lands where the story is. An empty list then means that the notice has kept it.
  await visitor.tap(placeOf(map, story));
  expect(chosen).toEqual([]);
});

test("a finger beside the picture of an offer is on the map", async () => {
  const visitor = await play({ act: 2, level: 5, offers: true });
  await visitor.tap("btn_close");
  const { __mapWidget: map } = await openMap(visitor, "arc01", -1000);
  const offer = visitor.find({ in: "notification_area" }, Button);
  const { x, y } = visitor.centreOf(offer);
  // The finger comes down 30 to the left of the picture: with its centre at 1300 and a width of
  // 200 that is 1170. Were the touch area wider than the picture, the drag would not reach the
  // map.
  await visitor.drag({ x: x - offer.getWidth() / 2 - 30, y }, { x: 100 });
  expect(map.scrollX).toBeCloseTo(-900);
});

test("the prologue ends although its answer is lost once, and the card of the next act leads on", async () => {
  const visitor = await play({ at: PROLOGUE_END });
  const map = await openMap(visitor, "arc00", PROLOGUE_END);
  // The server passes the point although the game is told of a failure.
  visitor.network.drop(PASS, "after");
  await hearPrologueEnd(visitor, map);
  await visitor.reads("dialog_server_fail");
  await visitor.tap("btn_close");
  await visitor.until(() => stateOf(map, PROLOGUE_END) === "passed");
  // The game learned of the success by reading the player again, not by sending the same request a
  // second time.
  expect(visitor.network.sent(PASS)).toHaveLength(1);
  await visitor.drag({ x: 900, y: 300 }, { x: -800 });
  await visitor.sees("btn_next_arc");
  await visitor.drag("arc_img", { x: 80 });
  await visitor.wait(0.2);
  // A short drag on the card's picture is no tap: the same map must still be the running scene.
  expect(platform.director.getRunningScene()).toBe(map);
  await visitor.tap("btn_next_arc");
  await visitor.reads("name_arc01");
  await visitor.check();
});

test("a late answer passes the point that was sent, not the one chosen meanwhile", async () => {
  const visitor = await play({ at: "arc01_step008_point001" });
  const map = await openMap(visitor, "arc01", "arc01_step008_point001");
  const answer = visitor.network.delay(PASS);
  await visitor.tap(placeOf(map, "arc01_step008_point001"));
  await visitor.skipStory();
  // Calls the handler of a chosen point directly, without a tap on the map. This puts a second
  // story between the request and its answer.
  map.__controller.__onVertexSelected(map.findPointByUid("arc01_step001_point001")!);
  await visitor.skipStory();
  expect(stateOf(map, "arc01_step008_point001")).toBe("playable");
  answer();
  await visitor.settle();
  expect(stateOf(map, "arc01_step008_point001")).toBe("passed");
  // The late answer marks the point it belongs to, and the player still stands at the one he chose
  // after it.
  expect(game.CampaignProgressService.getCurrentPoint()?.pointUid).toBe("arc01_step001_point001");
  // The second story lay behind the player already, so hearing it again is not reported to the
  // server.
  expect(visitor.network.sent(PASS)).toHaveLength(1);
});

test("a dialog that opens behind a story waits for its end, and then covers the map", async () => {
  const visitor = await play({ act: 2 });
  const story = "arc01_step008_point001";
  const map = await openMap(visitor, "arc01", story);
  const place = placeOf(map, story);
  await visitor.tap(place);
  // Opened while the story is still being told. It has to wait, since on top of the story it would
  // get in the way of skipping it.
  Navigator.showModal(new SettingsModal());
  await visitor.skipStory();
  await visitor.drag({ x: 1300, y: 90 }, { x: -100 });
  // The drag has changed nothing, so the dialog now lies over the map. The tap on its close button
  // then proves that it is really there.
  expect(placeOf(map, story)).toEqual(place);
  await visitor.tap("btn_close");
});

test("the carousel turns by arrow, swipe and side card, one slide at a time, and opens only an open act", async () => {
  const visitor = await play({ act: 1 });
  const centred = async () => {
    // Waits until a turn is over, then names the card in the middle. Asked earlier, it might still
    // find the old one.
    await visitor.wait(0.7);
    return visitor.find("center_block").getChildAt(0)?.getName();
  };
  Navigator.startOrContinueCampaign("arc00");
  await visitor.reads("100% explored");
  expect(visitor.shows("btn_left")).toBe(false);
  await visitor.doubleTap("btn_right");
  // Two quick taps on the arrow turn by one slide: from arc00 to arc01, not on to arc02.
  expect(await centred()).toBe("arc01");
  await visitor.drag("arc01", { x: -60 });
  expect(await centred()).toBe("arc02");
  // The card in the middle belongs to an act that is not open yet, so the tap must have no effect.
  // The next tap can therefore still turn the carousel back.
  await visitor.tap(visitor.centreOf("arc02"));
  await visitor.tap("arc01");
  expect(await centred()).toBe("arc01");
  await visitor.check();

  // The same card as two steps before: at the side a tap brought it to the middle, and in the
  // middle a tap opens its map.
  await visitor.tap("arc01");
  expect((await visitor.isOn(CampaignMapScene)).__arcId).toBe("arc01");
  // The map has taken the place of the carousel. A second scene would mean that the carousel was
  // left beneath it.
  expect(platform.director.getSceneCount()).toBe(1);
});

test("a map that cannot be built is reported, and the carousel stays usable", async () => {
  const visitor = await play({ act: 1 });
  // Announces the errors that this test causes itself, so that they do not count against it.
  visitor.expectError(/Failed to calculate mission|cannot be built/);
  // Spoils one point of the act with a mission that does not exist, so building its map has to
  // fail.
  game.PointsDatabase.getPoints("arc01")[1]!.missionUid = "nowhere";
  Navigator.startOrContinueCampaign("arc00");
  await visitor.tap("btn_right");
  await visitor.wait(0.7);
  // What failed was built for another shape than the carousel's, which stays.
  await visitor.resizeWindow(1024, 768);
  await visitor.tap("arc01");
  await visitor.tap("client_error_scene_modal_btn");
  // The failed map must not leave its own measures behind: the view has to fit the new window with
  // the carousel in it.
  expect(platform.view.getDesignSize()).toEqual(platform.view.getFit().shown);
  await visitor.tap("btn_left");
  await visitor.wait(0.7);
  // An act with sound data still opens, so the failure has not blocked the way to the maps.
  await visitor.tap("arc00");
  await visitor.isOn(CampaignMapScene);
});

test("the dark portrait of a hero who trains is given back with his tile", async () => {
  const visitor = await play({ act: 1 });
  game.Profile.getTeam()[0]!.status = HeroStatus.Training;
  const retain = vi.spyOn(RenderTexture.prototype, "retain");
  const release = vi.spyOn(RenderTexture.prototype, "release");
  const map = await openMap(visitor, "arc01");
  // Each time with new tiles.
  for (const _dialog of [1, 2]) {
    // Builds the tiles of the team again, as after a dialog. Together with the opening of the map
    // this makes several portraits of the same hero.
    map.onResume();
    await visitor.wait(0.1);
  }
  const held = retain.mock.contexts.filter((picture) => !release.mock.contexts.includes(picture));
  // One picture is still held, that of the tile now on the map. A larger number would mean that
  // replaced tiles have kept theirs, and zero that the present tile has lost its own.
  expect(held.length).toBe(1);
  vi.restoreAllMocks();
});

test("a map that glides on while a new login is under way waits for its player", async () => {
  const visitor = await play({ act: 3 });
  const map = await openMap(visitor, "arc01");
  const release = visitor.network.delay("/game-login/auth");
  game.session.endedByServer();
  // From here until the login ends there is no player in the game. The test must not go on before
  // that, or it would miss the state it is about.
  await visitor.until(() => !game.has("Profile"), "No login begins");
  // Moves the map and updates it by hand in just this gap. Whatever the map does when its scroll
  // changes must get along without a profile.
  map.scrollWidget.setChildrenOffset({ x: -3000, y: 0 });
  map.__mapWidget.update();
  await visitor.wait(0.1);
  // Confirms that the login was still under way during the movement. Had it ended sooner, the
  // steps above would have tested an ordinary map.
  expect(game.has("Profile")).toBe(false);
  release();
  await visitor.until(() => game.has("Profile"), "The login does not end");
});
