// The screens, dialogs, workflows and services that the runtime makes without importing them: they all
// import the runtime. Here are their types; class_list.ts enters the classes.
import type { Id } from "#game_core/proto/api";
import type { PvPWorkflow } from "../client/meta/arena/pvp_workflow";
import type { CampaignWorkflow } from "../client/meta/campaign/campaign_workflow";
import type { DailyMissionsService } from "../client/meta/daily_missions/daily_missions_service";
import type { ItemUpgradeWorkflow } from "../client/meta/items/item_upgrade_workflow";
import type { LeaderboardService } from "../client/meta/leaderboard/leaderboard_service";
import type { SpendMoneyCommand } from "../client/meta/money/spend_money_command";
import type { SpecialOfferService } from "../client/meta/offers/special_offer_service";
import type { PurchasesServiceFactory } from "../client/meta/purchases/purchases_service_factory";
import type { TrainingCompletenessObserver } from "../client/meta/training/training_completeness_observer";
import type { TutorialService } from "../client/meta/tutorials/tutorial_service";
import type { PlayerPanelController } from "../client/ui/menu/player_panel_controller";
import type { HeroesLevelUpModal } from "../modals/heroes/heroes_level_up_modal";
import type { AccountLvlUpModal } from "../modals/menu/account_lvl_up_modal";
import type { RateUsModal } from "../modals/menu/rate_us_modal";
import type { OpenedContainerModal } from "../modals/rewards/opened_container_modal";
import type { ArcSelectionScene } from "../scenes/campaign/arc_selection/arc_selection_scene";
import type { HeroUnlockScene } from "../scenes/campaign/hero_unlock/hero_unlock_scene";
import type { CampaignMapScene } from "../scenes/campaign/map/campaign_map_scene";
import type { OpenContainersScene } from "../scenes/campaign/open_containers/open_containers_scene";
import type { ClanInfoScene } from "../scenes/clans/clan_info/clan_info_scene";
import type { ClanSearchScene } from "../scenes/clans/clan_search/clan_search_scene";
import type { FightResultScene } from "../scenes/fight/fight_result/fight_result_scene";
import type { FightScene } from "../scenes/fight/fight_scene/fight_scene";
import type { MissionProgressFightScene } from "../scenes/fight/fight_scene/mission_progress_fight_scene";
import type { ItemUpgradeScene } from "../scenes/items/item_upgrade/item_upgrade_scene";
import type { ItemsCollectionScene } from "../scenes/items/items_collection/items_collection_scene";
import type { LeaderboardScene } from "../scenes/leaderboard/leaderboard_scene";
import type { DashboardScene } from "../scenes/menu/dashboard/dashboard_scene";
import type { ProfileScene } from "../scenes/profile/profile_scene";
import type { ShopScene } from "../scenes/shop/goods/shop_scene";
import type { ShopSelectionScene } from "../scenes/shop/rune_selection/shop_selection_scene";
import type { HeroesCollectionScene } from "../scenes/team/heroes_collection/heroes_collection_scene";
import type { InventoryScene } from "../scenes/team/inventory/inventory_scene";
import type { TeamReplaceScene } from "../scenes/team/team_replace/team_replace_scene";
import type { TeamSelectionScene } from "../scenes/team/team_selection/team_selection_scene";
import type { Scene } from "./navigation/scene";

/**
 * The keys are the names by which a screen is asked for, and ScreenName is taken from them, so an
 * entry here also widens ScreenName, Made and MadeFrom. The values are the classes themselves
 * (`typeof`), not instances: whoever holds one still has to call `new`. The imports above are
 * type-only and vanish when compiled, which keeps this module out of the import cycle that real
 * imports of the screens would close.
 */
interface Screens {
  LeaderboardScene: typeof LeaderboardScene;
  ClanSearchScene: typeof ClanSearchScene;
  ClanInfoScene: typeof ClanInfoScene;
  ProfileScene: typeof ProfileScene;
  HeroesCollectionScene: typeof HeroesCollectionScene;
  InventoryScene: typeof InventoryScene;
  ItemsCollectionScene: typeof ItemsCollectionScene;
  ItemUpgradeScene: typeof ItemUpgradeScene;
  /** Its default tab when none is given. */
  ShopScene: typeof ShopScene;
  ShopSelectionScene: typeof ShopSelectionScene;
  TeamReplaceScene: typeof TeamReplaceScene;
  TeamSelectionScene: typeof TeamSelectionScene;
  /** `start`: stands at the beginning of the stack instead of on top of a screen. */
  DashboardScene: typeof DashboardScene;
  ArcSelectionScene: typeof ArcSelectionScene;
  CampaignMapScene: typeof CampaignMapScene;
  HeroUnlockScene: typeof HeroUnlockScene;
  OpenContainersScene: typeof OpenContainersScene;
  FightScene: typeof FightScene;
  MissionProgressFightScene: typeof MissionProgressFightScene;
  FightResultScene: typeof FightResultScene;
}

/**
 * Kept apart from Screens so that ScreenName does not include them: `Made<"RateUsModal">` does not
 * compile.
 */
interface Modals {
  AccountLvlUpModal: typeof AccountLvlUpModal;
  HeroesLevelUpModal: typeof HeroesLevelUpModal;
  OpenedContainerModal: typeof OpenedContainerModal;
  RateUsModal: typeof RateUsModal;
}

/**
 * Like the modals, these names are outside ScreenName.
 */
interface Widgets {
  /** Adds its panel to the pane. */
  PlayerPanelController: typeof PlayerPanelController;
}

/**
 * Holds classes and one plain function. Because createAndRunDialog has no constructor,
 * InstanceType and ConstructorParameters could not be applied over every key of ClientClasses;
 * Made and MadeFrom stay within the screens.
 */
interface Services {
  CampaignWorkflow: typeof CampaignWorkflow;
  ItemUpgradeWorkflow: typeof ItemUpgradeWorkflow;
  PvPWorkflow: typeof PvPWorkflow;
  /**
   * Made anew at login and then given its missions through updateState, with an empty list when
   * the answer brings none.
   */
  DailyMissionsService: typeof DailyMissionsService;
  LeaderboardService: typeof LeaderboardService;
  /**
   * Used through its static create() and not with `new`. An empty result from it means that there
   * is no way to pay.
   */
  PurchasesServiceFactory: typeof PurchasesServiceFactory;
  /**
   * Takes the purchases service whose packs have been loaded, so it is made in the callback of
   * loadPacks and not together with the other services.
   */
  SpecialOfferService: typeof SpecialOfferService;
  TutorialService: typeof TutorialService;
  /** Plays a story dialogue over the scene; calls back at its end, at once when there is none of that id. */
  createAndRunDialog: (
    scene: Scene,
    dialogueId: string,
    name: string,
    onEnd: () => void,
    backgroundId?: string,
  ) => void;
  /**
   * Made once a run, unlike the services around it: a later login finds it in the globals and
   * keeps it.
   */
  TrainingCompletenessObserver: typeof TrainingCompletenessObserver;
  SpendMoneyCommand: typeof SpendMoneyCommand;
}

/**
 * One flat table over the four groups. A name that stood in two groups with different types would
 * be a compile error here, so names must be unique across them.
 */
export interface ClientClasses extends Screens, Modals, Widgets, Services {}

/**
 * A union of the literal names, for example "ShopScene" | "FightScene" and so on, so a misspelt
 * screen name fails when compiled.
 */
export type ScreenName = keyof Screens;
/**
 * From the name to the instance: `Made<"ShopScene">` is ShopScene, while
 * `ClientClasses["ShopScene"]` is its constructor.
 */
export type Made<Name extends ScreenName> = InstanceType<ClientClasses[Name]>;
/**
 * The constructor's arguments as a tuple, so a caller can pass them on with a spread and still
 * have them checked against the named screen. The constructor must be public for this, and of
 * several overloads only the last is seen.
 */
export type MadeFrom<Name extends ScreenName> = ConstructorParameters<ClientClasses[Name]>;
export type { Id };
