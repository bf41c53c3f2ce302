// Whole fights on a playground page, without a login: the catalogue's heroes against the pack's mobs.
import { arenaBalance } from "../../../../../tests/fight/arena";
import { dressMobs } from "../../../../../tests/fight/dress_mobs";
import { Application } from "../../../../engine/application";
import { defaultClientServices } from "../../../../engine/client_services";
import { engine, resetEngine, setClientServices } from "../../../../engine/globals";
import { FightInfo } from "../../../../game_core/campaign/fight_info";
import { CalculatorFactory } from "../../../../game_core/fight/calculator/calculator_factory";
import { Sound } from "../../../../game_core/model/enums";
import { EquipmentService } from "../../../../game_core/model/equipment_service";
import type { HeroDatabase } from "../../../../game_core/model/hero_database";
import type { MobDatabase } from "../../../../game_core/model/mob_database";
import { Player } from "../../../../game_core/model/player";
import { PlayerHero } from "../../../../game_core/model/player_hero";
import { SoundMap } from "../../../../game_core/model/sound_map";
import { StatisticsCollector } from "../../../../game_core/statistics/statistics_collector";
import { platform } from "../../../../platform/platform";
import { Shake } from "../../../client/effects/shake";
import { TeamMember } from "../../../client/fight/team_member";
import { registerClientClasses } from "../../../client/ui/layout_classes";
import { Profile } from "../../../core/profile";
import { TransitionLog } from "../../../core/transition_log";
import { game } from "../../../globals";
import { startGameData } from "../../../player/testing/fight_pitch";
import { FightSceneConstructionInfo } from "../fight_scene/fight_scene_construction_info";

const BUNDLES = [
  "fonts",
  "ui",
  "common",
  "textures_ui_768",
  "textures_768",
  "sounds_ui_mp3",
  "fight_768",
  "audio_web",
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((arc) => `arcs_arc0${arc}_fight_768`),
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((arc) => `arcs_arc0${arc}_ui_768`),
];

export async function openFightData(): Promise<void> {
  platform.log.level = "warn";
  resetEngine();
  setClientServices({
    ...defaultClientServices(),
    sounds: new SoundMap(),
    clickSound: Sound.ButtonClick,
    shake: (...shake) => new Shake(...shake),
  });
  new Application({ major: 1, minor: 0, rev: 0 });
  registerClientClasses();
  await new Promise<void>((resolve) =>
    engine.application.downloadAssets(
      BUNDLES.map((name) => `/res/${name}.json`),
      () => resolve(),
    ),
  );
  startGameData();
  const models = engine.assets
    .getAssetsList()
    .flatMap((url) => /models\/(\w+)\/s.*json/.exec(url)?.[1] ?? []);
  dressMobs(arenaBalance.mobs as MobDatabase, models);
  game.Balance = arenaBalance;
  game.MobDatabase = arenaBalance.mobs as MobDatabase;
  game.CharactersDatabase = arenaBalance.heroes as HeroDatabase;
  game.LogService = game.services.sessionLog = new TransitionLog();
  game.services.statistics = new StatisticsCollector();
  logIn();
}

function logIn(): void {
  const player = new Player("1");
  game.PlayerEntity = player;
  game.Profile = new Profile(player.getId());
  const { inventory, consumableInventory } = player;
  game.EquipmentService = new EquipmentService(inventory, consumableInventory);
  game.UnlockFeatureInfoService = {
    getConsumablesSlotsNumber: () => 3,
  } as typeof game.UnlockFeatureInfoService;
}

export interface FightWishes {
  heroes?: readonly string[];
  enemies?: readonly string[];
  level?: number;
  runes?: readonly (string | null)[];
  place?: string;
}

export function makeFight({
  heroes = ["korvald_base", "zerethan_base", "brannoc_base"],
  enemies = ["daemon_medium_spear", "daemon_heavy_melee1h", "daemon_light_mage"],
  level = 12,
  runes = ["cons_heal_1", "cons_healAll_1", null],
  place = "",
}: FightWishes = {}): FightSceneConstructionInfo {
  const info = new FightSceneConstructionInfo();
  const fight = new FightInfo();
  fight.uid = "playground";
  fight.setFightBackgroundResId(place);
  for (const id of enemies) fight.addEnemy(id, level, 1, true);
  info.__fightInfo = fight;
  info.__makeCalculator = () =>
    CalculatorFactory.create(fight, undefined, info.__logger, platform.random);
  info.__playerTeamMembers = heroes.map((id) =>
    TeamMember.fromPlayerHero(new PlayerHero(id, level), game.CharactersDatabase),
  );
  info.__enemiesTeamMembers = enemies.map((id) => new TeamMember(id, level, 1, true, ""));
  info.__playerConsumables = runes.map((id) => ({ id, number: id ? 2 : 0 }));
  info.__playerConsumableSlotsNumber = runes.length;
  return info;
}
