// Fills the globals: the balance once a run, the player and his services at every login.
import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import { Assets } from "#engine/resources/assets";
import { AbilitiesCreation } from "#game_core/balance/abilities_creation";
import { CharacterClassesCreation } from "#game_core/balance/character_classes_creation";
import { HeroLevelValuesCreation } from "#game_core/balance/hero_level_values_creation";
import { SkillsCreation } from "#game_core/balance/skills_creation";
import { CampaignProgressService } from "#game_core/campaign/campaign_progress_service";
import type { CampaignState } from "#game_core/campaign/campaign_state";
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { Balance } from "#game_core/model/balance";
import type { BalanceValues } from "#game_core/model/balance_values";
import type { ArcDatabase } from "#game_core/model/databases/arc_database";
import type { ConsumableDatabase } from "#game_core/model/databases/consumable_database";
import type { DialogDatabase } from "#game_core/model/databases/dialog_database";
import type { HeroDatabase } from "#game_core/model/databases/hero_database";
import type { ItemDescriptionDatabase } from "#game_core/model/databases/item_description_database";
import type { ItemStatsDatabase } from "#game_core/model/databases/item_stats_database";
import type { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import { MissionsDatabase } from "#game_core/model/databases/missions_database";
import type { MobDatabase } from "#game_core/model/databases/mob_database";
import { PointsDatabase } from "#game_core/model/databases/points_database";
import { EquipmentService } from "#game_core/model/items/equipment_service";
import type { Player } from "#game_core/model/player/player";
import { SoundTablesDatabase } from "#game_core/model/sounds/sound_tables_database";
import type { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import { SynergyAux } from "#game_core/model/units/synergy_aux";
import type { LoadProfileAnswer, Tagged, Updates } from "#game_core/proto/api";
import { AutofightPrecondition } from "#game_core/rules/autofight_precondition";
import { DescriptionConverter } from "#game_core/rules/description_converter";
import { PowerCalculatorImpl } from "#game_core/rules/power_calculator_impl";
import { SoftCostCalculator } from "#game_core/rules/soft_cost_calculator";
import { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import { TrainingService } from "#game_core/training/training_service";
import { MobsVisualsConfigurer } from "#game_core/visuals/mobs_visuals_configurer";
import { platform } from "#platform/platform";
import { tellAccountLevel } from "../../client/events/tell_account_level";
import { game } from "../../globals";
import { addTexts, type Texts } from "../../l10n/strings";
import { error, log } from "../log/client_log";
import { CommandsProcessor } from "../network/commands_processor";
import { sendCommand } from "../network/send_command";
import {
  type TrainingRequestContext,
  TrainingServiceServerImpl,
} from "../network/training_service_server_impl";
import { AssetsService } from "../platform/assets_service";
import { inapps } from "../platform/inapps";
import { Platform } from "../platform/platform";
import { RateUsService } from "../platform/rate_us_service";
import { VideoAds } from "../platform/video_ads";
import { Profile } from "../profile/profile";

/**
 * Only the successful form of the answer, so a caller has to check `success` before it can pass
 * one on.
 */
type LoadedProfile = Extract<LoadProfileAnswer, { success: true }>;

/**
 * The balance must stand before the other two loaders run: the campaign progress reads
 * game.PointsDatabase, and the player's services read the databases and game.Balance. The loaders
 * report failure by returning false instead of throwing, so the caller has to look at the result.
 */
export class Initializer {
  /** Tells the server that the program was started. */
  static boot(): void {
    log("Initializer: boot");
    if (!Platform.isNewInstall()) return;
    sendCommand("log_install", {
      device_id: Platform.getDeviceId(),
      version: engine.application.getVersionString(),
      platform: Platform.getRunningPlatform() ?? "",
    });
  }

  /** False when the balance cannot be built; a later call tries again. */
  static deserializeBalance(): boolean {
    log("Initializer: deserializeBalance()");
    // The balance serves as the mark that the whole step is done. It is set at the very end, so
    // after a failure halfway it is still absent and the next call builds everything again.
    if (game.has("Balance")) {
      log("Initializer: balance is already loaded");
      return true;
    }
    return succeeds("balance", () => {
      // Kept in a local variable because makeBalance and wireServices both need these values, and
      // game.Balance is not there yet.
      const balanceValues = readDataFile<BalanceValues>("balance:BalanceValues.json");
      // Must come before makeBalance, which takes its providers from the globals that are filled
      // here.
      loadDatabases();
      const balance = makeBalance(balanceValues);
      log("Initializer: wiring services");
      wireServices(balanceValues);
      // Last: who finds it finds everything else.
      game.Balance = balance;
      log("Initializer: exiting deserializeBalance()");
    });
  }

  static loadCampaignState(serializedState: Tagged<CampaignState>): boolean {
    log("Initializer: loadCampaignState()");
    return succeeds("loadProgress", () => {
      const state = SerializationService.deserialize<CampaignState>(serializedState);
      // One object is entered under both names, so a change made through either is seen through
      // the other.
      const progress = new CampaignProgressService(state, game.PointsDatabase);
      game.CampaignProgressService = progress;
      game.services.campaignProgressService = progress;
    });
  }

  /** `before`: the profile that a lost session has left. */
  static loadPlayerProfile(answer: LoadedProfile, before?: Profile): boolean {
    log("Initializer: loadPlayerProfile()");
    return succeeds("profile", () => {
      // The player comes first because the profile is made with his id.
      const player = SerializationService.deserialize<Player>(answer.state);
      const profile = new Profile(player.getId());
      profile.setCompletedTutorials(answer.completedTutorials ?? []);
      profile.loadState(answer);
      profile.paidMissionUid = answer.paidMissionUid;
      // Set before the steps below, since goOnFromRank works on game.Profile and not on an
      // argument.
      game.Profile = profile;
      game.PlayerEntity = player;
      // The ids are compared so that another account does not take over the old rank. With no
      // earlier profile the left side is undefined, and nothing happens.
      if (before?.getId() === profile.getId()) goOnFromRank(before.getAccountLvl());
      setPlayerServices(player, profile);
      // An answer without updates counts as an empty one: no daily missions and no special events.
      makeClientServices(answer.updates ?? {});
      log("Initializer: exiting loadPlayerProfile()");
    });
  }
}

/** What fails is in the log and goes to the server with its category. */
function succeeds(category: string, step: () => void): boolean {
  // What the step has set before it threw stays set; nothing is rolled back. The category, such as
  // "profile", becomes the `step` of the upload.
  try {
    step();
    return true;
  } catch (problem) {
    // This does not throw, even when the log cannot be sent, so the caller gets its false.
    error(problem, category);
    return false;
  }
}

/**
 * For files that come as an object with their text in `content`. A missing file and one without
 * such text both throw, which the surrounding succeeds() turns into false. `Held` is the caller's
 * word for the type: nothing compares it with the data.
 */
function readDataFile<Held>(assetId: string): Held {
  const file = Assets.load(assetId) as { content?: string } | undefined;
  if (typeof file?.content !== "string") throw new Error(`Data file "${assetId}" has no content`);
  return SerializationService.deserialize<Held>(file.content);
}

/**
 * The order matters in two places: the looks are set on a mob database that has been read, and the
 * points are built with the arcs.
 */
function loadDatabases(): void {
  game.AbilityDatabase = AbilitiesCreation.getAbilitiesDatabase();
  game.SkillsDatabase = SkillsCreation.create();
  game.CharactersDatabase = readDataFile<HeroDatabase>("balance:HeroDatabase.json");
  game.CharacterClassesDatabase = CharacterClassesCreation.buildDatabase();
  game.HeroLevelProgression = readDataFile<HeroLevelProgression>(
    "balance:HeroLevelProgression.json",
  );
  game.HeroLevelValues = HeroLevelValuesCreation.makeHeroLevelValues();
  game.MobDatabase = readDataFile<MobDatabase>("campaign:MobsDatabase.json");
  const mobsWithoutRecord = MobsVisualsConfigurer.configure(game.MobDatabase);
  // A look without its mob is only worth a warning; the start goes on.
  if (mobsWithoutRecord.length > 0) {
    platform.log.warn(`Looks for mobs that the data lack: ${mobsWithoutRecord.join(", ")}`);
  }
  game.ConsumablesDatabase = readDataFile<ConsumableDatabase>("balance:ConsumableDatabase.json");
  game.SoundTablesDatabase = new SoundTablesDatabase();
  game.ItemDescriptionDatabase = readDataFile<ItemDescriptionDatabase>(
    "balance:ItemDescriptionDatabase.json",
  );
  game.ItemStatsDatabase = readDataFile<ItemStatsDatabase>("balance:ItemStatsDatabase.json");
  game.ItemUpgradeCostsDatabase = readDataFile<ItemUpgradeCostsDatabase>(
    "balance:ItemUpgradeCostsDatabase.json",
  );
  game.ArcDatabase = readDataFile<ArcDatabase>("campaign:ArcDatabase.json");
  // The file holds a bare array; the database object is built around it here, as with the missions
  // below.
  const points = readDataFile<Point[]>("campaign:CampaignPointsArray.json");
  game.PointsDatabase = new PointsDatabase(points, game.ArcDatabase);
  const missions = readDataFile<Mission[]>("campaign:CampaignMissionsArray.json");
  game.MissionsDatabase = new MissionsDatabase(missions);
  game.DialogsDatabase = readDataFile<DialogDatabase>("campaign:DialogDatabase.json");
  // Unlike the files above, this one is used as loaded, as a table of texts, without `content` and
  // without the deserializer.
  const lines = Assets.load("campaign:DialogueTexts.json") as Texts | undefined;
  // Thrown inside the balance step, so missing dialogue texts make the whole step fail and leave
  // game.Balance unset.
  if (!lines) throw new Error("The texts of the dialogues are missing");
  addTexts(lines);
}

/**
 * Expects loadDatabases to have run. The provider of items is not set here because items belong to
 * a player: setPlayerServices adds it at login.
 */
function makeBalance(balanceValues: BalanceValues): Balance {
  const balance = new Balance();
  balance.setAbilitiesProvider(game.AbilityDatabase);
  balance.setSkillsProvider(game.SkillsDatabase);
  balance.setConsumablesProvider(game.ConsumablesDatabase);
  balance.setHeroesProvider(game.CharactersDatabase);
  balance.setMobsProvider(game.MobDatabase);
  balance.setHeroLevelProgression(game.HeroLevelProgression);
  balance.setHeroLevelValues(game.HeroLevelValues);
  balance.setBalanceValues(balanceValues);
  return balance;
}

/**
 * These are made with the balance and stay for the whole run, whereas the services made at login
 * are replaced with the player.
 */
function wireServices(balanceValues: BalanceValues): void {
  const { services } = game;
  services.rateUs = new RateUsService();
  services.commandsProcessor = new CommandsProcessor();
  services.powerCalculator = new PowerCalculatorImpl(balanceValues);
  services.softCostCalculator = new SoftCostCalculator(balanceValues);
  services.autofightPrecondition = new AutofightPrecondition();
  services.assets = new AssetsService();
  services.synergy = new SynergyAux(game.CharactersDatabase);
  services.descriptionService = new DescriptionConverter(game.HeroLevelValues);
  services.statistics = new StatisticsCollector();
}

/** The core's services over the player's records. */
function setPlayerServices(player: Player, profile: Profile): void {
  // Works on the player's own inventories and not on copies made here, so it has to be made again
  // whenever a login brings a new player object.
  game.EquipmentService = new EquipmentService(
    player.getInventory(),
    player.getConsumableInventory(),
    player.getItemDatabase(),
  );
  // The balance outlives the login, so its items must be pointed at the new player's database each
  // time.
  game.Balance.setItemsProvider(player.getItemDatabase());
  game.UnlockFeatureInfoService = new UnlockFeatureInfoService(
    profile.getResources(),
    game.ArcDatabase,
    game.PointsDatabase,
    game.Balance.balanceValues,
  );
  // The core's service is open in two types, the request's context and the event; the client fills
  // in its own for both.
  const training = new TrainingService<TrainingRequestContext, Event<[string]>>(
    game.HeroLevelProgression,
    new TrainingServiceServerImpl(),
  );
  training.heroHasLeveledUp = new Event("hero.leveled.up");
  game.TrainingService = training;
}

/** He has yet to be told of what he has reached since. */
function goOnFromRank(told: number): void {
  // Read before the next line overwrites it. If the lost session had shown rank 4 and the answer
  // says 6, the profile is put back to 4 and tellAccountLevel gets 6.
  const reached = game.Profile.getAccountLvl();
  game.Profile.updateAccountLvl(told);
  tellAccountLevel(reached);
}

function makeClientServices({ dailyMissions, specialEvents = [] }: Updates): void {
  const { classes, services } = game;
  services.dailyMissionsService = new classes.DailyMissionsService();
  // An absent list becomes an empty one, so the new service gets a state in either case.
  services.dailyMissionsService.updateState(dailyMissions ?? []);
  services.tutorialService = new classes.TutorialService();
  services.leaderboardService = new classes.LeaderboardService();
  // The two observings are begun once a run. Without this check a second login would begin them
  // again on a second observer.
  if (!game.has("TrainingCompletenessObserver")) {
    game.TrainingCompletenessObserver = new classes.TrainingCompletenessObserver();
    game.TrainingCompletenessObserver.beginCountdownObserving();
    game.TrainingCompletenessObserver.beginLevelUpObserving();
  }
  inapps.askForMissingProducts();
  VideoAds.init();
  loadShopPacks(specialEvents);
}

/** Offers need the packs that they sell. Without a way to pay the game goes on without them. */
function loadShopPacks(specialEvents: NonNullable<Updates["specialEvents"]>): void {
  const { classes, services } = game;
  // The offers of the earlier login are stopped before their service is dropped; afterwards
  // nothing here could reach it to stop them.
  if (services.has("offerService")) services.offerService.stop();
  // From here until the packs have arrived there is no offer service, so other code has to ask
  // `has` first. If loading fails, it stays that way.
  services.drop("offerService");
  const purchases = classes.PurchasesServiceFactory.create();
  if (!purchases) {
    platform.log.warn("This page offers no way to pay");
    // Removes the service that an earlier login may have left, so that `has` tells the truth about
    // paying.
    services.drop("purchasesService");
    return;
  }
  // Entered before loading starts, because the callback compares itself with this entry.
  services.purchasesService = purchases;
  purchases.loadPacks(
    () => {
      // The packs may arrive after another login has put a new service here, or has dropped it.
      // The late answer is then ignored; otherwise it would start this login's offers in the next
      // one.
      const isCurrent = services.has("purchasesService") && services.purchasesService === purchases;
      if (!isCurrent) return;
      services.offerService = new classes.SpecialOfferService(purchases);
      for (const offer of specialEvents) services.offerService.start(offer);
    },
    () => platform.log.warn("Failed to load packs"),
    undefined,
  );
}
