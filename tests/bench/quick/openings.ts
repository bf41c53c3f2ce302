// Opens every screen of a late player, and the two panels that are as large as one.
import { ClansWorkflow } from "#game/client/meta/clans/clans_workflow";
import { InventorySlot } from "#game/client/ui/items/inventory_slot";
import type { ScreenName } from "#game/core/client_classes";
import { Navigator } from "#game/core/navigation/navigator";
import { Scene } from "#game/core/navigation/scene";
import { game } from "#game/globals";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { FULL_FIGHT, makeFight } from "../../play/fights";
import type { Query } from "../../play/sight/target";
import type { Visitor } from "../../play/visitor";
import type { Stopwatch } from "./stopwatch";

const MISSION = "arc06_step010_point001";
/**
 * An empty slot gives undefined for the rank, which isn't 0, so it never matches.
 */
const NEVER_UPGRADED: Query = {
  where: (slot) => slot instanceof InventorySlot && slot.getInventoryItem()?.item.rank === 0,
};

/**
 * Looked up when a screen is asked for, as the profile is there only once a visit has begun. The
 * index must exist: the highest used here is 20.
 */
const heroAt = (index: number) => game.Profile.getHeroes().getByIndex(index)!;

/**
 * Each key is the screen that must be running after its call. The entries are visited in this
 * order, each from a fresh dashboard.
 */
const FROM_THE_DASHBOARD: Partial<Record<ScreenName, () => void>> = {
  ArcSelectionScene: () => Navigator.startOrContinueCampaign("arc06"),
  HeroesCollectionScene: () => Navigator.showHeroesCollection(),
  InventoryScene: () => Navigator.showHeroInventory({ currentPlayerHero: heroAt(1) }),
  ShopScene: () => Navigator.showShop(),
  ShopSelectionScene: () => Navigator.navigateToConsumableSelection(0),
  TeamReplaceScene() {
    const team = [heroAt(2), heroAt(3), heroAt(4)];
    const playerHeroData = { playerHero: team[0], position: 0 };
    Navigator.navigateToHeroSelection({ team, playerHeroData });
  },
  LeaderboardScene: () => Navigator.showLeaderboard(),
  ProfileScene: () => Navigator.showProfileInfo({ profile: { id: 2, name: "Ann", rating: 2385 } }),
  ClanInfoScene: () => ClansWorkflow.shared().run(),
  ClanSearchScene: () => Navigator.showClansList(),
  HeroUnlockScene: () => Navigator.showUnlockedHeroNotification(heroAt(20)),
  FightScene: () => Navigator.startFight(makeFight(FULL_FIGHT)),
};

/**
 * Ends on the dashboard, as the bench runs it twice in one visit: the first round gives a screen's
 * first time, the second a later one.
 */
export async function openAll(visitor: Visitor, stopwatch: Stopwatch): Promise<void> {
  // The navigator is called from outside the platform's step, so its script is timed by hand. What
  // follows runs in frames, which the stopwatch times by itself.
  const open = async (screen: ScreenName, ask: () => void) => {
    stopwatch.time(ask);
    await visitor.isOn(screen);
    await visitor.settle();
  };
  // The new dashboard is made inside the timed call, so building it counts, and each return home
  // is an opening of its own.
  const goHome = () =>
    open("DashboardScene", () => Navigator.leaveAll(new game.classes.DashboardScene(true)));

  for (const [screen, ask] of Object.entries(FROM_THE_DASHBOARD)) {
    await open(screen as ScreenName, ask);
    await goHome();
  }

  await open("ItemsCollectionScene", () => Navigator.showEquip());
  await visitor.tapAll(NEVER_UPGRADED, "btn_upgrade");
  await visitor.isOn("ItemUpgradeScene");
  await goHome();

  // The lobby is a panel on a running screen, not a scene that the stopwatch would notice, so it
  // is handed over by name.
  await open("TeamSelectionScene", () => Navigator.startPvP());
  await visitor.tap("btn_fight");
  stopwatch.watchPanel("the arena's lobby", visitor.find("PvpLobby"));
  await goHome();

  // The first five characters of the mission are its arc, "arc06". The point is set before the map
  // is asked for.
  game.CampaignProgressService.setCurrentPoint(MISSION.slice(0, 5), MISSION);
  await open("CampaignMapScene", () => Navigator.startOrContinueCampaignFromMap());
  await visitor.rest();
  const point = (await visitor.isOn(CampaignMapScene)).findPointByUid(MISSION)!;
  await visitor.tap(visitor.centreOf(point.bitmap!));
  stopwatch.watchPanel("a mission's preview", visitor.find("mission_name"));
  // One tap and one win for each fight of the mission, so the loop follows the database if their
  // number changes.
  for (const _ of game.MissionsDatabase.getMission(MISSION)!.fights) {
    await visitor.tap("btn_fight");
    await visitor.winFight();
  }
  await visitor.tapAll("btn_next", "btn_chest");
  await goHome();
}

/** Of those that the navigator knows. */
export function screenNames(): string[] {
  const classes = Object.entries(game.classes);
  // Scene itself is left out, as its own prototype is not an instance of it. The names must equal
  // those the stopwatch takes from constructors, or an opened screen would also be listed as never
  // opened.
  return classes.filter(([, made]) => made.prototype instanceof Scene).map(([name]) => name);
}
