/*
 * Takes a phone through its login: every button for signing in, the resuming of a stored method at
 * the next start, and the way back to the buttons when that method does not work out. What links
 * one start to the next is the tab's storage, with the kind of login under "login.type" and the
 * account's key under "client_id". The tests read the auth requests in the order sent and compare
 * the second start with the first.
 */
import { expect, test } from "vitest";
import { play } from "../play/play";

const SIGNED_IN = { name: "Robin Marsh", socialNetworkAuthKey: "", locale: "en" };
const METHODS = [
  { button: "btn_vk", stored: "1", body: { socialNetworkType: "VK", ...SIGNED_IN } },
  { button: "btn_fb", stored: "2", body: { socialNetworkType: "FACEBOOK", ...SIGNED_IN } },
  { button: "btn_guest", stored: "3", body: { socialNetworkType: null, name: "Player" } },
];

test.each(
  (["android", "ios"] as const).flatMap((phone) => METHODS.map((one) => ({ phone, ...one }))),
)(
  "$button logs in on $phone, and the next start resumes it unasked",
  async ({ phone, button, stored, body }) => {
    const visitor = await play(undefined, { phone });
    await visitor.tap(button);
    // A guest has no social network, so the phone has nothing to ask him and no consent to wait
    // for.
    if (body.socialNetworkType) await visitor.phone.agree();
    const { id, clientId } = await visitor.me();
    await visitor.reload();
    const [first, second] = visitor.network.sent("auth");
    expect(first).toMatchObject({ ...body, platform: phone, clientId: "" });
    expect(first?.payload).toMatch(/"appsFlyerId":"install-\d+"/);
    // The second request may differ in the client id alone. The install id inside the payload has
    // to stay the same as well.
    expect(second).toEqual({ ...first, clientId });
    expect([(await visitor.me()).id, visitor.tab.storage.getItem("login.type")]).toEqual([
      id,
      stored,
    ]);
  },
);

test.each([
  { stored: "1", end: "cancel" },
  { stored: "2", end: "fail" },
  { stored: "2", end: "silence" },
  { stored: "9", end: "nothing" },
] as const)(
  "the stored method $stored ending in $end leads to the buttons",
  async ({ stored, end }) => {
    const visitor = await play(undefined, {
      phone: "android",
      before: ({ tab }) => tab.storage.setItem("login.type", stored),
    });
    // The unknown method 9 is given up at once. The other methods wait for an answer from the
    // phone, and the buttons stay hidden meanwhile.
    expect(visitor.shows("btn_guest")).toBe(end === "nothing");
    if (end === "cancel" || end === "fail") await visitor.phone[end]();
    if (end === "silence") await visitor.wait(16);
    expect(visitor.shows("btn_guest")).toBe(true);
    await visitor.tap("btn_guest");
    // The list must have exactly this one entry, so the failed method has sent no auth of its own.
    expect(visitor.network.sent("auth")).toMatchObject([{ socialNetworkType: null }]);
  },
);

test("a social id without the client id opens nobody's account", async () => {
  const visitor = await play(undefined, { phone: "ios" });
  await visitor.tap("btn_vk");
  await visitor.phone.agree();
  const { id } = await visitor.me();
  visitor.tab.storage.removeItem("client_id");
  await visitor.reload();
  const [first, second] = visitor.network.sent("auth");
  // The fallback makes the test fail if neither request carries a profile, as two undefined values
  // would otherwise count as equal.
  expect(second?.socialNetworkProfile).toBe(first?.socialNetworkProfile ?? "none");
  expect((await visitor.me()).id).not.toBe(id);
});
