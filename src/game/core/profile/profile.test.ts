/*
 * Checks what a logged-in profile makes of the server's answers and of the player's own record:
 * energy, level, teams, a lent hero and consumables. Each test starts its own game and logs in
 * before it touches `game.Profile`, since the profile belongs to a login. `logIn` hands back the
 * record that the profile reads and also writes, so tests set it up directly, call the profile,
 * and then look at both the result and the record.
 */
import { expect, test } from "vitest";
import { ConsumableDatabase } from "#game_core/model/databases/consumable_database";
import { ConsumableDescription } from "#game_core/model/items/consumable_description";
import { EquipmentService } from "#game_core/model/items/equipment_service";
import type { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import { game } from "../../globals";
import { startTestGame } from "../../testing/test_game";

const MINUTE = 60_000;

/** The server's answer now; energy comes back a point every 5 minutes. */
function answer(serverTime: number, energyPvE: number, startedMinutesAgo: number | null) {
  // The start of the count is on the server's clock, like `serverTime`. Null means that no point
  // is on its way.
  return {
    serverTime,
    resources: {
      energyPvE,
      pveEnergyMaxValue: 12,
      pveEnergyRestoreTime: 5 * MINUTE,
      pveEnergyRestoreStartTime:
        startedMinutesAgo === null ? null : serverTime - startedMinutesAgo * MINUTE,
    },
  };
}

// Minutes in `afterMinutes` count from the answer and must rise, as the clock only goes forward.
// In the first row 2 + 2 = 4 minutes bring nothing yet, 2 + 3 = 5 bring the 11th point, and 2 + 4
// = 6 no further one. The maximum of 12 ends the refill, but 20 is above it and must not be cut
// down.
test.each([
  { from: 10, startedMinutesAgo: 2, afterMinutes: [2, 3, 4], energy: [10, 11, 11] },
  { from: 10, startedMinutesAgo: 2, afterMinutes: [8], energy: [12] },
  // Points of before the answer are in it already.
  { from: 10, startedMinutesAgo: 12, afterMinutes: [1, 3], energy: [10, 11] },
  { from: 11, startedMinutesAgo: 0, afterMinutes: [60], energy: [12] },
  { from: 20, startedMinutesAgo: null, afterMinutes: [60], energy: [20] },
])(
  "energy $from, counted since $startedMinutesAgo min, is $energy after $afterMinutes min",
  (row) => {
    const { platform, logIn } = startTestGame();
    logIn();
    // The player's clock is an hour ahead.
    game.Profile.updateState(answer(platform.now() - 60 * MINUTE, row.from, row.startedMinutesAgo));
    const start = platform.now();
    const energy = row.afterMinutes.map((minutes) => {
      // Read often, as the player's panel does.
      while (platform.now() < start + minutes * MINUTE) {
        // Steps far shorter than the 5 minutes of a point: each read moves the profile's
        // `updateTime` on, and the part of a point gathered so far must survive that.
        platform.advanceMs(0.5 * MINUTE);
        game.Profile.getResources();
      }
      return game.Profile.getResources().pveEnergy;
    });
    expect(energy).toEqual(row.energy);
  },
);

test("the account level comes with a login and otherwise only when the player is told", () => {
  const { logIn } = startTestGame();
  logIn();
  const { Profile: profile } = game;
  profile.loadState({ resources: { level: 3, currencyHard: 5 } });
  profile.updateState({ resources: { level: 4, currencyHard: 6 } });
  expect(profile.getResources()).toMatchObject({ level: 3, hardCurrency: 6 });
});

// A team has three places. The doubled "a" counts once, and b and c fill up. Two heroes leave a
// null at the end of the record. A full team leaves d out, and without any hero the record stays
// [] instead of becoming three nulls.
test.each([
  { owned: "abc", team: ["a", null, "a"], fights: "abc", stored: ["a", "b", "c"] },
  { owned: "ab", team: [null, "b"], fights: "ba", stored: ["b", "a", null] },
  { owned: "abcd", team: ["d", "c", "b"], fights: "dcb", stored: ["d", "c", "b"] },
  { owned: "", team: [], fights: "", stored: [] },
])("of the heroes $owned the team $team fights as $fights", ({ owned, team, fights, stored }) => {
  const { logIn } = startTestGame();
  const player = logIn(...owned);
  player.team = team;
  const ids = game.Profile.getTeam().map((hero) => hero.heroId);
  expect([ids.join(""), player.team]).toEqual([fights, stored]);
});

test("the arena team is the player's own once it is as large as the campaign team", () => {
  const { logIn } = startTestGame();
  const player = logIn(..."abcd");
  player.team = ["a", "b", "c"];
  const arena = () =>
    game.Profile.getPvpTeam()
      .map((hero) => hero.heroId)
      .join("");
  expect(arena()).toBe("abc");
  player.pvpTeam = ["d", "a", "b"];
  expect(arena()).toBe("dab");
  // One hero is fewer than the campaign team's three, so the choice is dropped and the campaign
  // team is written over it.
  player.pvpTeam = ["d", null, null];
  expect(arena()).toBe("abc");
  // The arena team holds a copy of the campaign team, so a later change there must not reach it.
  player.team[0] = "d";
  expect(arena()).toBe("abc");
});

test("a lent hero takes a free place and leaves it again", () => {
  const { logIn } = startTestGame();
  const player = logIn("a");
  player.team = ["a", null, null];
  const heroes = game.Profile.getHeroes();
  heroes.addTemporary(77, "guest", 5);
  // The same id again: the guest keeps level 5 and takes no second place.
  heroes.addTemporary(78, "guest", 6);
  expect([player.team, heroes.getByUid("guest")?.levelId]).toEqual([["a", "guest", null], 5]);
  heroes.clearTemporary();
  expect([player.team, heroes.getByUid("guest")]).toEqual([["a", null, null], undefined]);
});

test("empty slots take the first consumable that the player may use, each once", () => {
  const { logIn } = startTestGame();
  const player = logIn();
  game.ConsumablesDatabase = new ConsumableDatabase();
  const add = (id: string, className: string, requiredAccLvl: number) => {
    const consumable = new ConsumableDescription(id);
    consumable.consumableClassName = className;
    consumable.requiredAccLvl = requiredAccLvl;
    game.ConsumablesDatabase.add(consumable);
    player.consumableInventory.addItem(id, 2);
  };
  // Order matters, as the first fitting one is taken. At level 5 the sphere is barred by its class
  // and "strong" by its level 9, which leaves heal, then bomb.
  add("sphere", "SphereExp", 0);
  add("strong", "Damage", 9);
  add("heal", "Heal", 2);
  add("bomb", "Damage", 1);
  game.EquipmentService = new EquipmentService(player.inventory, player.consumableInventory);
  const openSlots: Partial<UnlockFeatureInfoService> = { getConsumablesSlotsNumber: () => 2 };
  game.UnlockFeatureInfoService = openSlots as UnlockFeatureInfoService;
  game.Profile.updateAccountLvl(5);
  // The third slot is closed, as only two are open. Bomb must be taken out of it before the
  // filling, or it would count as equipped and the second slot would stay empty.
  player.equippedConsumables[2]!.setConsumables("bomb", 2);
  const consumables = game.Profile.getConsumables();
  consumables.tryFillEmptySlots();
  const slots = () => player.equippedConsumables.map(({ id, number }) => id && `${number} ${id}`);
  expect(slots()).toEqual(["2 heal", "2 bomb", null]);
  consumables.removeConsumable("heal", 1);
  // Uses up both bombs, so the slot is emptied; nothing refills it until `tryFillEmptySlots` is
  // called again.
  consumables.removeConsumable("bomb", 2);
  expect(slots()).toEqual(["1 heal", null, null]);
});
