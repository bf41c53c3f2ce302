// Paying with too little, and buying energy.
import { expect, test } from "vitest";
import { SpendMoneyCommand } from "#game/client/meta/money/spend_money_command";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { NotEnoughEnergyModal } from "#game/modals/money/not_enough_energy_modal";
import type { Price } from "#game_core/proto/api";
import { inLobby, openArena } from "../play/arena";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const BUY = "btn_buy_with_cost";
const REFILL = "shop/restoreEnergy/pve";

test("a price is paid at once, covered with crystals, or not at all", async () => {
  const visitor = await play({ edit: (player) => Object.assign(player, { soft: 320, hard: 30 }) });
  // Expected amounts come from the game's own calculator, so the cases hold whatever the rate is.
  const inHard = (soft: number) => game.services.softCostCalculator.getCostInHard(soft);
  // With 320 soft and 30 hard, a price with a soft part is paid in soft alone: the first row's 99
  // hard is not asked for. A price of 500 lacks 180, which crystals cover. One of 20 320 lacks 20
  // 000, and what is missing is its cost in crystals less the 30 owned.
  const cases: { price: Price; taps?: string[]; paid?: Price; missing?: number }[] = [
    { price: { soft: 320, hard: 99 }, paid: { soft: 320, hard: 0 } },
    { price: { soft: 0, hard: 30 }, paid: { soft: 0, hard: 30 } },
    { price: { soft: 0, hard: 0 }, paid: { soft: 0, hard: 0 } },
    { price: { soft: 0, hard: 50 }, missing: 20 },
    { price: { soft: 500, hard: 0 }, taps: [BUY], paid: { soft: 320, hard: inHard(180) } },
    { price: { soft: 500, hard: 0 }, taps: ["btn_close"] },
    { price: { soft: 20_320, hard: 0 }, taps: [BUY], missing: inHard(20_000) - 30 },
  ];
  for (const { price, taps = [], paid, missing } of cases) {
    const payments: Price[] = [];
    // The callback only records the cost and takes nothing, so every row starts from the same
    // balance.
    new SpendMoneyCommand(price, (cost) => payments.push(cost), undefined).execute();
    await visitor.wait(0.1);
    for (const name of taps) await visitor.tap(name);
    if (missing) {
      expect(visitor.texts("amount")).toEqual([`${missing}`]);
      // The dialog has to be closed here, since the check below wants no modal left over for the
      // next row.
      await visitor.tap("btn_left");
    }
    // A list of payments tells one payment from two, and the price as message names the row that
    // failed.
    expect([payments, Navigator.currentModals.length], JSON.stringify(price)).toEqual([
      paid ? [paid] : [],
      0,
    ]);
  }
});

async function runOutOfEnergy(hard: number, isArena = false) {
  const visitor = await play({
    act: 2,
    edit(player) {
      player.hard = hard;
      player.energy.pve.value = player.energy.pvp.value = 3;
    },
  });
  // One list for the three signals keeps their order, which the tests compare. They are connected
  // before the modal is shown, so none is missed.
  const heard: string[] = [];
  const modal = new NotEnoughEnergyModal("opener", isArena);
  modal.closed.connect(() => heard.push("closed"));
  modal.energyRestored.connect((opener) => heard.push(`restored for ${opener}`));
  modal.restoreFailed.connect((opener) => heard.push(`failed for ${opener}`));
  Navigator.showModal(modal);
  await visitor.wait(0.1);
  return { visitor, heard };
}

test.each(["pve", "pvp"] as const)("a double tap buys %s energy once", async (kind) => {
  const { visitor, heard } = await runOutOfEnergy(100, kind === "pvp");
  // The object is fetched before the purchase and read again after it, so it must be updated in
  // place; the cost is taken beforehand.
  const resources = game.Profile.getResources();
  const cost = resources[`${kind}EnergyRestoreCost`];
  await visitor.doubleTap("btn_restore");
  expect(heard).toEqual(["closed", "restored for opener"]);
  expect(visitor.network.sent(`shop/restoreEnergy/${kind}`)).toHaveLength(1);
  expect(resources.hardCurrency).toBe(100 - cost);
  expect(resources[`${kind}Energy`]).toBe(resources[`${kind}EnergyMaxValue`]);
});

test.each([
  { mishap: "refuse", text: "dialog_server_success_false" },
  { mishap: "drop", text: "dialog_server_fail" },
] as const)("a refill that meets a $mishap says so and can be tried again", async (row) => {
  const { visitor, heard } = await runOutOfEnergy(100);
  // The row's mishap is the name of the network method to call. It spoils one request, so the
  // second tap gets through.
  visitor.network[row.mishap](REFILL);
  await visitor.tap("btn_restore");
  await visitor.reads(row.text);
  await visitor.tap("OK");
  await visitor.tap("btn_restore");
  // A failure does not close the modal; "closed" comes only with the refill that succeeds, and
  // before the opener is told.
  expect(heard).toEqual(["failed for opener", "closed", "restored for opener"]);
});

test.each([
  {
    first: "btn_train",
    brings: "btn_complete",
    pays: "heroes/skipTraining",
    open: async (visitor: Visitor) => {
      Navigator.showHeroesCollection();
      await visitor.isOn("HeroesCollectionScene");
    },
  },
  { first: "btn_fight", brings: inLobby("btn_fight"), pays: "pvp/startFight", open: openArena },
  {
    first: "OK",
    brings: "btn_restore",
    pays: REFILL,
    open: async (visitor: Visitor) => {
      // The first refill is refused so that its message lies over the offer. The double tap on
      // "OK" then uncovers the button that pays.
      visitor.network.refuse(REFILL);
      Navigator.showModal(new NotEnoughEnergyModal("opener"));
      await visitor.wait(0.1);
      await visitor.tap("btn_restore");
    },
  },
])("a double tap on $first doesn't pay for what it brings", async (row) => {
  const { first, brings, pays, open } = row;
  const visitor = await play({
    act: 2,
    level: 12,
    rich: true,
    edit(player) {
      player.heroes[0]!.exp = 1_000_000;
    },
  });
  await open(visitor);
  const payments = () => visitor.network.sent(pays).length;
  // The count need not be zero: in the last row the refused refill was sent already, so it goes
  // from 1 to 2.
  const before = payments();
  await visitor.sees(first);
  // The short gap lets the second tap fall when the paying button may have just appeared in place
  // of the first.
  await visitor.doubleTap(first, 0.2);
  await visitor.sees(brings);
  expect(payments()).toBe(before);
  // A deliberate tap must still pay, so the guard against the double tap may not leave the button
  // dead.
  await visitor.tap(brings);
  expect(payments()).toBe(before + 1);
});

test("without crystals nothing is sent, and the offer stays", async () => {
  const { visitor, heard } = await runOutOfEnergy(0);
  await visitor.tap("btn_restore");
  await visitor.tap("btn_left");
  expect([heard, visitor.network.sent(REFILL), visitor.shows("btn_restore")]).toEqual([
    [],
    [],
    true,
  ]);
});

test("the time until the energy is full runs down across its points", async () => {
  const { visitor } = await runOutOfEnergy(0);
  const { pveEnergyRestoreTime: pointMs, pveEnergyMaxValue: max } = game.Profile.getResources();
  // Folds hours, minutes and seconds from the left: "01:02:03" gives 1, then 62, then 3723.
  const secondsLeft = () =>
    visitor
      .texts("timer_lbl")[0]!
      .split(":")
      .reduce((sum, part) => sum * 60 + Number(part), 0);
  // From 3 points, one and a half intervals give the fourth point and half of the fifth, so max -
  // 4.5 intervals remain. The ten seconds allow for time that passes during the test.
  await visitor.passTime(1.5 * pointMs);
  expect(visitor.texts("energy_lbl")).toEqual([`4/${max}`]);
  expect(Math.abs(secondsLeft() - ((max - 4.5) * pointMs) / 1000)).toBeLessThan(10);
  // This is longer than what remains, so the countdown has to stop at zero and not go below it.
  await visitor.passTime(max * pointMs);
  expect(secondsLeft()).toBe(0);
});
