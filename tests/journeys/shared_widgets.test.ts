// What many screens are made of, on an empty one and with the real layouts.
import { expect, test, vi } from "vitest";
import { ButtonState } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { UserDialog } from "#game/client/ui/dialogs/user_dialog";
import { LoadAvatar } from "#game/client/ui/players/load_avatar";
import { InfoPopup } from "#game/client/ui/popups/info_popup";
import { ShopItemWidget } from "#game/client/ui/shop/shop_item_widget";
import { Tabs } from "#game/client/ui/tabs/tabs";
import { Utils } from "#game/client/ui/utils";
import { Navigator } from "#game/core/navigation/navigator";
import { giveRoot } from "#game/core/navigation/root_of";
import { Scene } from "#game/core/navigation/scene";
import { MissionAbortModal } from "#game/modals/campaign/mission_abort_modal";
import { CreateClanModal } from "#game/modals/clans/create_clan_modal";
import { DisappearingModal } from "#game/modals/disappearing_modal";
import { HighestGradeModal } from "#game/modals/items/item_notices";
import { AccountLvlUpModal } from "#game/modals/menu/account_lvl_up_modal";
import { RenderTexture } from "#platform/drawing/render_texture";
import { platform } from "#platform/platform";
import { play } from "../play/play";

/**
 * Starts the whole game, so layouts and pictures are loaded, and then replaces its scenes by a
 * bare one. What a test adds to the returned root is all that is on screen, and the width of 1024
 * makes fixed coordinates usable.
 */
async function onEmptyScreen() {
  const visitor = await play({}, { width: 1024 });
  const scene = new Scene();
  const root = giveRoot(scene);
  Navigator.leaveAll(scene);
  await visitor.wait(0.1);
  return { visitor, root };
}

/**
 * The text has to wrap at a width of 300, so the height comes from the layout. The popup is
 * already on the root when it is returned.
 */
function showPopup(root: Widget): InfoPopup {
  const popup = new InfoPopup();
  popup.setWidth(300);
  popup.setText("A sentence that is too long to stand on a single line of the popup.");
  popup.show(root);
  return popup;
}

test("a popup's frame follows its width, and an empty title takes no room", async () => {
  const popup = showPopup((await onEmptyScreen()).root);
  const { margin, text } = popup;
  // Measured anew at each call, since the frame changes when the title is set.
  const frame = () => popup.requireChild("background", Widget).getSize();
  // The text starts right at the top margin, so an empty title leaves neither height nor spacing.
  // The frame is 40 wider than the popup's own 300.
  expect([popup.getWidth(), text.getOrigin().y]).toEqual([300, margin.top]);
  expect(frame().width).toBe(340);
  expect(frame().height).toBeCloseTo(margin.top + text.getHeight() + margin.bottom);
  const { height } = frame();
  popup.setTitle("Title");
  const titleHeight = popup.requireChild("title", Widget).getHeight();
  expect(titleHeight).toBeGreaterThan(0);
  // A title adds its own height and one gap to the height measured before.
  expect(frame().height).toBeCloseTo(height + titleHeight + margin.space);
});

test("a popup at the screen's edge stays on it and still points at its target", async () => {
  const { visitor, root } = await onEmptyScreen();
  const target = new Widget(root);
  target.setSizePolicy(SizePolicy.Fixed);
  target.setSize(100, 50);
  // The target's centre is at 920 + 100 / 2 = 970. A popup 300 wide centred there would reach
  // 1120, past the screen's 1024, so it has to shift while its tail stays at 970.
  target.setOrigin(920, 600);
  const popup = showPopup(root);
  popup.pointAt(target, InfoPopup.TailBottom);
  await visitor.wait(0.1);
  const tail = Utils.getWidgetScreenCoord(popup.tail);
  expect(popup.getOrigin().x + popup.getWidth()).toBeLessThan(1024);
  expect(tail.x + popup.tail.getWidth() / 2).toBeCloseTo(970);
  // A precision of -1 allows a distance of less than 5, so the tail's tip may slightly overlap or
  // miss the target's top edge at 600.
  expect(tail.y + popup.tail.getHeight()).toBeCloseTo(600, -1);
});

test.each([
  { secondClick: true, taps: 1 },
  { secondClick: false, taps: 2 },
])("a popup with its catcher goes at tap $taps", async ({ secondClick, taps }) => {
  const { visitor, root } = await onEmptyScreen();
  const popup = showPopup(root);
  popup.secondClick = secondClick;
  popup.setBigButton();
  for (let tap = 0; tap < taps; tap++) {
    // Checked before every tap, so a popup that goes one tap too early fails as well.
    expect(popup.hasParent()).toBe(true);
    await visitor.tap({ x: 900, y: 700 });
  }
  // The root must be empty: whatever was added to catch taps has to leave together with the popup.
  expect(root.getChildrenCount()).toBe(0);
});

test("tabs share their strip and tell only of a change", async () => {
  const { visitor, root } = await onEmptyScreen();
  const tabs = new Tabs(
    [
      { id: "chat", caption: "clans_tab_chat" },
      { id: "day", caption: "leaderboard_24h" },
    ],
    300,
  );
  const heard: string[] = [];
  tabs.selected.connect((id) => heard.push(id));
  root.addChild(tabs.root);
  await visitor.rest();
  // Two tabs share 300, so each is 150 wide. The tap at 10 hits the tab already chosen, 290
  // changes to the second, 160 hits that one again and 310 lies beyond the strip, which leaves a
  // single "day".
  for (const x of [10, 290, 160, 310]) await visitor.tap({ x, y: 30 });
  expect(heard).toEqual(["day"]);
  const lines = visitor.findAll("active_line");
  expect(lines.map((line) => line.getParent()?.getName())).toEqual(["btn2"]);
  await visitor.check();
});

test("an avatar keeps its placeholder until the picture of its present player comes", async () => {
  await onEmptyScreen();
  // The mock keeps the callbacks without calling them, so the test decides when and in which order
  // the pictures arrive.
  const loads = vi.spyOn(platform.textures, "loadImage").mockImplementation(() => {});
  const picture = platform.textures.put("ann.png", { width: 64, height: 64 });
  const avatar = new Image();
  for (const url of ["ann.png", "broken.png"]) LoadAvatar(avatar, url);
  // Ann's picture comes when the avatar has already been given another address, so it must be
  // ignored. The undefined that follows stands for a failed load, which keeps the placeholder.
  loads.mock.calls[0]![1](picture);
  loads.mock.calls[1]![1](undefined);
  expect(avatar.getBitmap()?.getId()).toMatch(/ico_avatar_empty/);
  LoadAvatar(avatar, "ann.png");
  loads.mock.calls[2]![1](picture);
  expect(avatar.getBitmap()?.getTexture()).toBe(picture);
});

test("a locked card names the rank in place of the price, and frees its grey picture once", async () => {
  const { visitor, root } = await onEmptyScreen();
  const card = new ShopItemWidget();
  root.addChild(card.getRootWidget());
  card.setBigIcon("textures_ui:contSmall");
  card.setPrice(1500, "hard");
  card.setInventoryAmount(1);
  // An amount of zero has to remove the label that the 1 set, so the price is the only text left.
  card.setInventoryAmount(0);
  expect(visitor.texts()).toEqual(["1 500"]);
  card.setInventoryAmount(3);
  card.setUnlockLvl(7);
  expect(visitor.texts()).toEqual(["Available: 3", "Rank #7 required"]);
  // Spied on the prototype because the card makes its texture itself and the test has no hold of
  // it. The real release still runs.
  const release = vi.spyOn(RenderTexture.prototype, "release");
  root.cleanup(true);
  root.cleanup(true);
  expect(release).toHaveBeenCalledOnce();
  // Without this the spy would stay on the prototype for the tests that follow.
  release.mockRestore();
});

test("a toast goes by itself after 1.1 seconds", async () => {
  const { visitor } = await onEmptyScreen();
  Navigator.showModal(new DisappearingModal("Bought"));
  // The two waits enclose the 1.1 seconds: still there at 1, gone at 1.2.
  await visitor.wait(1);
  expect(Navigator.currentModals.length).toBe(1);
  await visitor.wait(0.2);
  expect(Navigator.currentModals.length).toBe(0);
});

// The lists are compared in order, so the window must report its closing before the mission is
// left.
test.each([
  { button: "btn_ok", expected: ["closed", "leaves"] },
  { button: "btn_cancel", expected: ["closed"] },
  { button: "btn_close", expected: ["closed"] },
])("asked whether to leave a mission, $button means $expected", async ({ button, expected }) => {
  const { visitor } = await onEmptyScreen();
  const heard: string[] = [];
  const modal = new MissionAbortModal();
  modal.closed.connect(() => heard.push("closed"));
  modal.okPressed.connect(() => heard.push("leaves"));
  Navigator.showModal(modal);
  await visitor.rest();
  await visitor.tap(button);
  expect(heard).toEqual(expected);
});

test("a clan can be created only with a name, and its form waits for the answer", async () => {
  const { visitor } = await onEmptyScreen();
  const create = vi.fn();
  const modal = new CreateClanModal();
  modal.onCreateClicked.connect(create);
  Navigator.showModal(modal);
  await visitor.rest();
  // Tapped as a point on the screen, since the button is still disabled. Of the two taps just the
  // one after enabling reaches the handler.
  await visitor.tap(visitor.centreOf("btn_ok"));
  modal.__setOkButtonEnabled(true);
  await visitor.tap("btn_ok");
  // The form is still open after the press: sending the name doesn't close it.
  expect([create.mock.calls.length, Navigator.currentModals.length]).toEqual([1, 1]);
});

/**
 * A hidden widget rules out everything below it, and a button isn't searched further. The result
 * follows the order of the children, which is why the colours below are listed in that order.
 */
function shownButtons(widget: Widget): TextButton[] {
  if (widget.isHidden()) return [];
  return widget instanceof TextButton ? [widget] : widget.getChildren().flatMap(shownButtons);
}

test("every dialog has one gold answer, and all answers are of one size", async () => {
  const { visitor, root } = await onEmptyScreen();
  const { ButtonCancel, ButtonOk } = UserDialog;
  const dialogs: [show: () => void, colours: string[]][] = [
    [() => Navigator.showModal(new MissionAbortModal()), ["grey", "yellow"]],
    [() => Navigator.showModal(new HighestGradeModal()), ["yellow"]],
    [() => Navigator.showModal(new AccountLvlUpModal(99)), ["yellow"]],
    [() => new UserDialog("Done").show(root), ["yellow"]],
    [() => new UserDialog("Leave?", [ButtonCancel, ButtonOk]).show(root), ["grey", "yellow"]],
  ];
  const sizes = new Set<string>();
  for (const [show, colours] of dialogs) {
    show();
    await visitor.wait(0.1);
    // The dialogs aren't closed between rounds, so the newest one is the root's last child.
    const buttons = shownButtons(root.getChildren().at(-1)!);
    const pictures = buttons.map((button) => button.getBitmapForState(ButtonState.Normal)?.getId());
    expect(pictures).toEqual(colours.map((colour) => `textures_ui:btn_normal_${colour}`));
    // Sizes are kept as strings because a Set compares objects by identity, and equal sizes would
    // then count as different.
    for (const button of buttons) sizes.add(`${button.getWidth()} x ${button.getHeight()}`);
  }
  expect(sizes.size).toBe(1);
});

test("the connecting dialog darkens the screen only when the answer takes a while", async () => {
  const { visitor } = await onEmptyScreen();
  Navigator.showLoader();
  await visitor.wait(0.1);
  expect(visitor.shows("shade")).toBe(false);
  // Nothing at 0.1 seconds, darkened by 0.4: a quick answer passes without a flicker.
  await visitor.wait(0.3);
  expect(visitor.shows("shade")).toBe(true);
});
