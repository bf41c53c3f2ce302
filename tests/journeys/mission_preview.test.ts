// Getting ready for a mission: team, runes, energy, and the automatic fight.
import { describe, expect, test, vi } from "vitest";
import { Label } from "#engine/ui/label";
import { ImageRenderTargetService } from "#game/client/ui/render_targets/image_render_target_service";
import { game } from "#game/globals";
import { announcedEnemies } from "#game/scenes/campaign/mission_info/announced_enemies";
import { MissionInfoController } from "#game/scenes/campaign/mission_info/mission_info_controller";
import { FightInfo } from "#game_core/campaign/fight_info";
import { HeroStatus } from "#game_core/model/enums";
import type { PlayerState } from "#server/player/player_state";
import type { Account } from "../play/account";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";
import { giveWardrobe, heroSlot, ITEM, inGrid } from "../play/wardrobe";

/** Passed with all its stars by whoever has reached the third act. */
const PASSED = "arc01_step009_point001";
/**
 * The energy tests build on this price: a balance of 3 allows one start, 2 allows none, and two
 * fights take 6.
 */
const COST = 3;
const START = "campaign/startMission";
const AUTO = "campaign/autoFight";

/**
 * The given account is spread last, so its act or edit overrides the defaults, while what it
 * leaves out stays at act 2 and rich.
 */
async function preview(account: Account = {}, uid = PASSED): Promise<Visitor> {
  const visitor = await play({ act: 2, rich: true, ...account });
  await openPreview(visitor, uid);
  return visitor;
}

/**
 * Only the value is overwritten on the existing pve object; its other fields stay as the account
 * was made.
 */
const withEnergy = (value: number): Account => ({
  edit: (player) => Object.assign(player.energy.pve, { value }),
});
const stateOf = async (visitor: Visitor) => (await visitor.me()).state();
/**
 * Every character that is not a digit is dropped first, so a grouped "5 000" reads as 5000. A
 * label without digits would read as 0.
 */
const shownPower = (visitor: Visitor) =>
  Number(visitor.find("heroes_power_lbl", Label).getText().replace(/\D/g, ""));

test("the dark portraits of heroes who train are given back with each change of the team", async () => {
  // The spy has no implementation of its own, so portraits are still rendered and each returned
  // target is kept in its results.
  const portraits = vi.spyOn(ImageRenderTargetService.prototype, "renderFromFile");
  const visitor = await play({ act: 2 });
  // The status is set on the client's own model and before the preview opens, so that the first
  // drawing already meets a hero in training.
  game.Profile.getTeam()[0]!.status = HeroStatus.Training;
  await openPreview(visitor, PASSED);
  // Two refreshes, because a portrait that is not given back would raise the count with each of
  // them.
  for (const _change of [1, 2]) MissionInfoController.instance?.refreshHeroesInfo();
  // Counts over all calls so far: a target that was rendered earlier and released has no holders
  // left and drops out.
  const held = () =>
    portraits.mock.results.filter(({ value }) => Reflect.get(value, "holders") > 0).length;
  const inPreview = held();
  await visitor.tap("btn_back");
  await visitor.doesNotRead("mission_name");
  // The map's own tile has one, too.
  expect([inPreview, held()]).toEqual([2, 1]);
  // The spy sits on a prototype shared with the later tests, so it has to be taken off again.
  portraits.mockRestore();
});

test("each kind of enemy is announced once, at its highest level; dark twins are not", () => {
  const fight = (...enemies: [string, number][]) => {
    const info = new FightInfo();
    for (const [id, level] of enemies) info.addEnemy(id, level, 0, true);
    return info;
  };
  // Kind "a" comes at 3, then at 5 and 4 in another fight, so 5 must win across fights and a
  // later, lower level must not replace it. The dark twin's 9 is the highest level of all and
  // still may not appear.
  const fights = [fight(["a", 3], ["darkHero_rilk", 9]), fight(["b", 2], ["a", 5], ["a", 4])];
  expect([...announcedEnemies({ fights })]).toEqual([
    ["a", 5],
    ["b", 2],
  ]);
});

test.each([0, 1, 2, 3, 4, 5, 6, 7])("in act %i a preview shows its cards", async (act) => {
  const visitor = await play({ act: act + 1 });
  const passed = game.CampaignProgressService.getArcProgress(`arc0${act}`) ?? [];
  // Progress can hold points for which the database has no mission, so the search runs from the
  // end to the last one that has a preview to open.
  const last = passed.findLast(({ uid }) => game.MissionsDatabase.getMission(uid));
  await openPreview(visitor, last!.uid);
  await visitor.check();
  // Each pair is a row of cards and the button that closes what a card of that row opens. The
  // label has the same name in both rows, hence the search within the row.
  for (const [row, close] of [
    ["enemies_scroll", "Close"],
    ["items_reward_block", "btn_ok"],
  ] as const) {
    await visitor.tap({ name: "level_lbl", in: row });
    await visitor.sees(close);
    await visitor.check();
    await visitor.tap(close);
  }
  await visitor.tap("btn_back");
  await visitor.sees("player_panel");
  // Leaving must clear the static instance, or code that reaches the preview through it would
  // still find the one that was closed.
  expect(MissionInfoController.instance).toBeUndefined();
});

describe("the team", () => {
  test("a hero who is kept out bars both starts until he is replaced", async () => {
    // The second member is exchanged in place, so the team keeps its size and only the kept-out
    // hero can be what bars the start.
    const edit = (player: PlayerState) => player.team.splice(1, 1, "quor_base");
    const visitor = await preview({ act: 5, edit }, "arc04_step010_point003");
    // Filtering the names instead of asking twice makes a failure say which of the two buttons was
    // there.
    expect(["btn_fight", "btn_autofight"].filter((name) => visitor.shows(name))).toEqual([]);
    await visitor.tap("hero_disabled_notification");
    expect(visitor.shows("btn_inventory")).toBe(false);
    await visitor.tap("btn_replace");
    await visitor.isOn("TeamReplaceScene");
    await visitor.tapAll("rilk_base", "btn_in_team");
    await visitor.sees("mission_name");
    await visitor.wait(2);
    expect(shownPower(visitor)).toBe(game.Profile.getTeamPower());
    await visitor.tap("btn_fight");
    // The request is examined, not just the screen: the replacement must have reached the team
    // that is sent to the server.
    expect(visitor.network.sent(START)[0]?.team).not.toContain("quor_base");
  });

  test("new equipment counts when the player is back", async () => {
    const visitor = await preview({ level: 12, heroLevel: 12, edit: giveWardrobe });
    const power = shownPower(visitor);
    await visitor.tapAll("avatar0", "btn_inventory", inGrid(ITEM.spare), heroSlot(3), "btn_back");
    await visitor.sees("mission_name");
    await visitor.wait(3);
    expect(shownPower(visitor)).toBeGreaterThan(power);
    await visitor.check();
  });

  test("a training holds the start back; its level lifts the power and unlocks the automatic fight", async () => {
    const mission = "arc02_step010_point002";
    const visitor = await preview({ act: 3 }, mission);
    // Three below the mission keeps the automatic fight locked at first, yet the level gained by
    // this training is enough to unlock it at the end.
    const level = game.MissionsDatabase.getMission(mission)!.level - 3;
    const me = await visitor.me();
    await me.edit((player) => Object.assign(player.heroes[0]!, { level, exp: 1e6 }));
    const price = { soft: game.TrainingService.getTrainCost(level), hard: 0 };
    // The training is posted directly instead of being tapped in the game, so the client has to
    // reload before its preview can show it.
    await me.post("heroes/train", { id: game.Profile.getTeam()[0]!.instanceId, price });
    await visitor.reload();
    await openPreview(visitor, mission);
    const power = shownPower(visitor);
    const redMark = { name: "indicator_red", in: "avatar0" };
    expect(visitor.shows(redMark)).toBe(true);
    await visitor.tapAll("btn_autofight_locked");
    await visitor.reads("mission_preview_autofight_lock_reason_01");
    await visitor.tapAll({ x: 500, y: 100 }, "btn_fight");
    // The start button could be tapped, but the client held the request back while the hero
    // trains.
    expect(visitor.network.sent(START)).toEqual([]);

    await visitor.tap("btn_complete");
    await visitor.sees("HeroLevelUpModal");
    await visitor.tap({ name: "btn_ok", in: "HeroLevelUpModal" });
    await visitor.wait(2);
    expect(shownPower(visitor)).toBeGreaterThan(power);
    await visitor.sees("btn_autofight");
    await visitor.doesNotRead("hero_training_notification_red");
    expect(visitor.shows(redMark)).toBe(false);
  });
});

describe("runes", () => {
  test("the slots follow what is equipped elsewhere", async () => {
    const visitor = await preview({ act: 3, consumables: 7, tutorials: ["consumables_usage"] });
    expect(visitor.texts("consumables_block")).toEqual([]);
    // The slots are filled on the model while the preview stays open, so the block has to follow
    // that change without being opened anew.
    game.Profile.getConsumables().tryFillEmptySlots();
    await visitor.wait(1);
    const slots = game.Profile.getConsumables().getEquippedConsumablesSlots();
    expect(visitor.texts("consumables_block")).toEqual(slots.map(({ number }) => `${number}`));
    // Without this the comparison above would also pass with two empty lists.
    expect(slots.length).toBeGreaterThan(0);
  });
});

describe("energy", () => {
  test.each([
    { energy: COST, starts: 1, leads: "starts one mission" },
    { energy: COST - 1, starts: 0, leads: "offers a refill" },
  ])("with $energy of it a double tap $leads", async ({ energy, starts }) => {
    const visitor = await preview(withEnergy(energy));
    // With 3 energy the second tap must not send another start; with 2 even the first must end in
    // the offer and send nothing.
    await visitor.doubleTap("btn_fight");
    expect(visitor.network.sent(START)).toHaveLength(starts);
    expect(visitor.shows("btn_restore")).toBe(starts === 0);
  });

  test("after a refill a refused start is tried again each second, then told", async () => {
    const visitor = await preview(withEnergy(0));
    // A hundred refusals are more than the client will try, so the start cannot succeed until the
    // network is mended.
    visitor.network.refuse(START, "NOT_ENOUGH_ENERGY", 100);
    await visitor.tapAll("btn_fight", "btn_restore");
    await visitor.wait(25);
    await visitor.reads("dialog_server_success_false");
    const tries = visitor.network.sent(START).length;
    // At about one try a second, 16 to 22 tries within a wait of 25 show both that the start is
    // repeated and that it is given up before the wait ends.
    expect(tries).toBeGreaterThan(15);
    expect(tries).toBeLessThan(23);
    expect(visitor.network.sent(AUTO)).toEqual([]);
    visitor.network.mend();
    await visitor.tapAll("OK", "btn_fight");
    await visitor.isOn("FightScene");
  });

  test("after a refill the automatic fight that waited goes through, and can be repeated", async () => {
    const visitor = await preview(withEnergy(0));
    // Two refusals are used up by repeated tries, and the next one goes through without another
    // tap.
    visitor.network.refuse(AUTO, "NOT_ENOUGH_ENERGY", 2);
    await visitor.tapAll("btn_autofight", "btn_restore", "btn_repeat");
    await visitor.sees("btn_repeat");
    // The second result has to replace the first; if they were stacked, two such buttons would be
    // found.
    expect(visitor.findAll("btn_repeat")).toHaveLength(1);
    await visitor.tap("btn_back");
    await visitor.sees("player_panel");
    await visitor.check();
    const { inventory, heroes, energy } = await stateOf(visitor);
    const resources = game.Profile.getResources();
    // The refill brings the energy to its maximum, and the fight and its repetition take 3 each.
    // The two refused tries must cost nothing.
    expect(energy.pve.value).toBe(resources.pveEnergyMaxValue - 2 * COST);
    // The client's own reckoning of the rewards has to match the server's, or a reload would
    // change what the player owns.
    expect(game.PlayerEntity.getInventory().getAll()).toEqual(inventory);
    expect(
      game.Profile.getHeroes()
        .getAll()
        .map(({ exp }) => exp),
    ).toEqual(heroes.map(({ exp }) => exp));
  });

  test("an automatic fight whose answer is lost is not sent again, even after a refill", async () => {
    const visitor = await preview(withEnergy(0));
    // The request reaches the server and only the answer is lost, so the fight may have counted
    // already and sending it again could fight twice.
    visitor.network.drop(AUTO, "after");
    await visitor.tapAll("btn_autofight", "btn_restore");
    await visitor.reads("dialog_server_fail");
    await visitor.tap("OK");
    // This refusal carries no energy reason, unlike the ones above, so it must be told at once and
    // not be repeated.
    visitor.network.refuse(START);
    await visitor.tap("btn_fight");
    await visitor.reads("dialog_server_success_false");
    // Leaves time for several of the one-second tries, so that a wrong repetition of either
    // request would show in the counts.
    await visitor.wait(5);
    expect([AUTO, START].map((path) => visitor.network.sent(path).length)).toEqual([1, 1]);
  });
});
