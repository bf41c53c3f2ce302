// What many parts of the client reach as a global, under the names they are known by. The start code
// fills what lives for the whole run, each login the rest; tests start afresh with resetGame().
//
//   game.PlayerEntity.getPlayerHeroes()      throws when nobody is logged in
//   if (game.has("PlayerEntity")) ...        for code that also runs before the login
//   game.services.tutorialService            the same for services
import type { CampaignProgressService } from "#game_core/campaign/campaign_progress_service";
import type { Balance } from "#game_core/model/balance";
import type { AbilityDatabase } from "#game_core/model/databases/ability_database";
import type { ArcDatabase } from "#game_core/model/databases/arc_database";
import type { CharacterClassesDatabase } from "#game_core/model/databases/character_classes_database";
import type { ConsumableDatabase } from "#game_core/model/databases/consumable_database";
import type { DialogDatabase } from "#game_core/model/databases/dialog_database";
import type { HeroDatabase } from "#game_core/model/databases/hero_database";
import type { ItemDescriptionDatabase } from "#game_core/model/databases/item_description_database";
import type { ItemStatsDatabase } from "#game_core/model/databases/item_stats_database";
import type { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import type { MissionsDatabase } from "#game_core/model/databases/missions_database";
import type { MobDatabase } from "#game_core/model/databases/mob_database";
import type { PointsDatabase } from "#game_core/model/databases/points_database";
import type { SkillDatabase } from "#game_core/model/databases/skill_database";
import type { EquipmentService } from "#game_core/model/items/equipment_service";
import type { Player } from "#game_core/model/player/player";
import type { SoundTablesDatabase } from "#game_core/model/sounds/sound_tables_database";
import type { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import type { HeroLevelValues } from "#game_core/model/units/hero_level_values";
import type { SynergyAux } from "#game_core/model/units/synergy_aux";
import type { AutofightPrecondition } from "#game_core/rules/autofight_precondition";
import type { DescriptionConverter } from "#game_core/rules/description_converter";
import type { PowerCalculatorImpl } from "#game_core/rules/power_calculator_impl";
import type { SoftCostCalculator } from "#game_core/rules/soft_cost_calculator";
import type { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import type { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import type { EventNumber } from "./client/events/event_number";
import type { EventsQueue } from "./client/events/events_queue";
import type { GameEvents } from "./client/events/game_events";
import type { PurchasesService } from "./client/meta/purchases/purchases_service";
import type { ClientClasses } from "./core/client_classes";
import type { ClientLog } from "./core/log/client_log";
import type { TransitionLog } from "./core/log/transition_log";
import type { SecuritySession } from "./core/login/security_session";
import type { CommandsProcessor } from "./core/network/commands_processor";
import type { ClientTrainingService } from "./core/network/training_service_server_impl";
import type { AssetsService } from "./core/platform/assets_service";
import type { RateUsService } from "./core/platform/rate_us_service";
import type { Profile } from "./core/profile/profile";
import { createRegistry, type Registry } from "./core/registry";

/** Made by that class of the list. */
type MadeBy<Name extends keyof ClientClasses> = ClientClasses[Name] extends new (
  ...args: never[]
) => infer Instance
  ? Instance
  : never;

export interface GameServices {
  // for the whole run
  gameEvents: GameEvents;
  sessionLog: TransitionLog;
  rateUs: RateUsService;
  commandsProcessor: CommandsProcessor;
  powerCalculator: PowerCalculatorImpl;
  softCostCalculator: SoftCostCalculator;
  autofightPrecondition: AutofightPrecondition;
  assets: AssetsService;
  synergy: SynergyAux;
  descriptionService: DescriptionConverter;
  statistics: StatisticsCollector;
  // new with each login
  campaignProgressService: CampaignProgressService;
  dailyMissionsService: MadeBy<"DailyMissionsService">;
  purchasesService: PurchasesService;
  tutorialService: MadeBy<"TutorialService">;
  leaderboardService: MadeBy<"LeaderboardService">;
  /** Comes when the shop's packs have loaded: ask `has` first. */
  offerService: MadeBy<"SpecialOfferService">;
}

interface GameParts {
  services: Registry<GameServices>;
  /** What the runtime makes by name; see client_classes.ts. */
  classes: Registry<ClientClasses>;

  // ── for the whole run ──
  log: ClientLog;
  LogService: TransitionLog;
  eventsQueue: EventsQueue;
  EventNumber: EventNumber;
  /** Of the next command to the server. */
  LAST_CMD_ID: number;
  AbilityDatabase: AbilityDatabase;
  SkillsDatabase: SkillDatabase;
  /** The heroes. */
  CharactersDatabase: HeroDatabase;
  CharacterClassesDatabase: CharacterClassesDatabase;
  HeroLevelProgression: HeroLevelProgression;
  HeroLevelValues: HeroLevelValues;
  MobDatabase: MobDatabase;
  ConsumablesDatabase: ConsumableDatabase;
  SoundTablesDatabase: SoundTablesDatabase;
  ItemDescriptionDatabase: ItemDescriptionDatabase;
  ItemStatsDatabase: ItemStatsDatabase;
  ItemUpgradeCostsDatabase: ItemUpgradeCostsDatabase;
  ArcDatabase: ArcDatabase;
  PointsDatabase: PointsDatabase;
  MissionsDatabase: MissionsDatabase;
  DialogsDatabase: DialogDatabase;
  /** There once all of the above are. */
  Balance: Balance;
  TrainingCompletenessObserver: MadeBy<"TrainingCompletenessObserver">;

  // ── new with each login ──
  session: SecuritySession;
  /** Missing, like the player, from the start of a login until the profile has come. */
  Profile: Profile;
  PlayerEntity: Player;
  CampaignProgressService: CampaignProgressService;
  EquipmentService: EquipmentService;
  UnlockFeatureInfoService: UnlockFeatureInfoService;
  TrainingService: ClientTrainingService;

  // ── for a while ──
  /** What the end of a session has paused until the next one starts. */
  targetsToResume: readonly object[];
  /** A login that replaces a lost session is under way. */
  isReloggingIn: boolean;
  /** A request was refused or got no answer: the player is still to be read anew. */
  isBehindServer: boolean;
}

export const game = createRegistry<GameParts>("game");

export function resetGame(): void {
  game.clear();
  game.services = createRegistry<GameServices>("game.services");
  game.classes = createRegistry<ClientClasses>("game.classes");
}

resetGame();
