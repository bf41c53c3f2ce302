// Every class that the runtime makes by name, one line each.
import { createAndRunDialog } from "./client/dialogue/create_and_run_dialog";
import { PvPWorkflow } from "./client/meta/arena/pvp_workflow";
import { CampaignWorkflow } from "./client/meta/campaign/campaign_workflow";
import { DailyMissionsService } from "./client/meta/daily_missions/daily_missions_service";
import { ItemUpgradeWorkflow } from "./client/meta/items/item_upgrade_workflow";
import { LeaderboardService } from "./client/meta/leaderboard/leaderboard_service";
import { SpendMoneyCommand } from "./client/meta/money/spend_money_command";
import { SpecialOfferService } from "./client/meta/offers/special_offer_service";
import { PurchasesServiceFactory } from "./client/meta/purchases/purchases_service_factory";
import { TrainingCompletenessObserver } from "./client/meta/training/training_completeness_observer";
import { TutorialService } from "./client/meta/tutorials/tutorial_service";
import { PlayerPanelController } from "./client/ui/menu/player_panel_controller";
import type { ClientClasses } from "./core/client_classes";
import { HeroesLevelUpModal } from "./modals/heroes/heroes_level_up_modal";
import { AccountLvlUpModal } from "./modals/menu/account_lvl_up_modal";
import { RateUsModal } from "./modals/menu/rate_us_modal";
import { OpenedContainerModal } from "./modals/rewards/opened_container_modal";
import { ArcSelectionScene } from "./scenes/campaign/arc_selection/arc_selection_scene";
import { HeroUnlockScene } from "./scenes/campaign/hero_unlock/hero_unlock_scene";
import { CampaignMapScene } from "./scenes/campaign/map/campaign_map_scene";
import { OpenContainersScene } from "./scenes/campaign/open_containers/open_containers_scene";
import { ClanInfoScene } from "./scenes/clans/clan_info/clan_info_scene";
import { ClanSearchScene } from "./scenes/clans/clan_search/clan_search_scene";
import { FightResultScene } from "./scenes/fight/fight_result/fight_result_scene";
import { FightScene } from "./scenes/fight/fight_scene/fight_scene";
import { MissionProgressFightScene } from "./scenes/fight/fight_scene/mission_progress_fight_scene";
import { ItemUpgradeScene } from "./scenes/items/item_upgrade/item_upgrade_scene";
import { ItemsCollectionScene } from "./scenes/items/items_collection/items_collection_scene";
import { LeaderboardScene } from "./scenes/leaderboard/leaderboard_scene";
import { DashboardScene } from "./scenes/menu/dashboard/dashboard_scene";
import { ProfileScene } from "./scenes/profile/profile_scene";
import { ShopScene } from "./scenes/shop/goods/shop_scene";
import { ShopSelectionScene } from "./scenes/shop/rune_selection/shop_selection_scene";
import { HeroesCollectionScene } from "./scenes/team/heroes_collection/heroes_collection_scene";
import { InventoryScene } from "./scenes/team/inventory/inventory_scene";
import { TeamReplaceScene } from "./scenes/team/team_replace/team_replace_scene";
import { TeamSelectionScene } from "./scenes/team/team_selection/team_selection_scene";

/**
 * Shorthand entries make each key the imported name itself, so renaming a class here also changes
 * the name it is found by; any text that names it has to change too. The `ClientClasses`
 * annotation lets the compiler compare the entries with what is expected. `createAndRunDialog` is
 * a plain function among the classes: it is to be called, not constructed with `new`. The entries
 * are real values, so loading this module loads the module of each one. They stand in alphabetical
 * order with case ignored, which helps to spot a gap but has no effect on a lookup by key.
 */
export const CLASS_LIST: ClientClasses = {
  AccountLvlUpModal,
  ArcSelectionScene,
  CampaignMapScene,
  CampaignWorkflow,
  ClanInfoScene,
  ClanSearchScene,
  createAndRunDialog,
  DailyMissionsService,
  DashboardScene,
  FightResultScene,
  FightScene,
  HeroesCollectionScene,
  HeroesLevelUpModal,
  HeroUnlockScene,
  InventoryScene,
  ItemsCollectionScene,
  ItemUpgradeScene,
  ItemUpgradeWorkflow,
  LeaderboardScene,
  LeaderboardService,
  MissionProgressFightScene,
  OpenContainersScene,
  OpenedContainerModal,
  PlayerPanelController,
  ProfileScene,
  PurchasesServiceFactory,
  PvPWorkflow,
  RateUsModal,
  ShopScene,
  ShopSelectionScene,
  SpecialOfferService,
  SpendMoneyCommand,
  TeamReplaceScene,
  TeamSelectionScene,
  TrainingCompletenessObserver,
  TutorialService,
};
