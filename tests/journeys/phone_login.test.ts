import { expect, test } from "vitest";
import { play } from "../play/play";

test.each(["android", "ios"] as const)("a guest plays on %s", async (phone) => {
  const visitor = await play({ act: 1 }, { phone });
  await visitor.isOn("DashboardScene");
  expect(visitor.network.sent("auth")).toMatchObject([{ platform: phone }]);
});
