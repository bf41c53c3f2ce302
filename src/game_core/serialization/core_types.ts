// Every record and enumeration that a text may name. A name is part of the format: it stays when
// the class moves.

import { EffectDescription } from "../balance/effect_description";
import { AccountRewards } from "../campaign/account_rewards";
import { Arc } from "../campaign/arc";
import { CampaignState } from "../campaign/campaign_state";
import {
  Chapter,
  ChapterDatabase,
  ChapterPoint,
  ChapterPointDatabase,
  ChapterPointIcons,
  ChapterState,
  PointConnection,
} from "../campaign/chapters";
import { Dialog } from "../campaign/dialog";
import { DialogPhrase } from "../campaign/dialog_phrase";
import { DialogTrigger } from "../campaign/dialog_trigger";
import { FightInfo } from "../campaign/fight_info";
import { GateUnlockInfo } from "../campaign/gate_unlock_info";
import { HeroUnlockType } from "../campaign/hero_unlock_type";
import { HeroesRewards } from "../campaign/heroes_rewards";
import { MapState } from "../campaign/map_state";
import { Mission } from "../campaign/mission";
import { MissionState } from "../campaign/mission_state";
import { PassedPointState } from "../campaign/passed_point_state";
import { Point } from "../campaign/point";
import { PointId } from "../campaign/point_id";
import { PointOpenConditions } from "../campaign/point_open_conditions";
import { Rewards } from "../campaign/rewards";
import { UnlockedHero } from "../campaign/unlocked_hero";
import { Clan } from "../clans/clan";
import { ClanDetails } from "../clans/clan_details";
import { ClanInvitation } from "../clans/clan_invitation";
import { Message } from "../clans/message";
import { Event } from "../events/event";
import { Dictionary } from "../fight/dictionary";
import { Value } from "../fight/value";
import { ValueArray } from "../fight/value_array";
import { Chest } from "../items/chest";
import { ChestsList } from "../items/chests_list";
import { ItemDescription } from "../items/item_description";
import { ItemRankTableEntry } from "../items/item_rank_table_entry";
import { LootTable } from "../items/loot_table";
import { LootTableEntry } from "../items/loot_table_entry";
import { UpgradeCostTableEntry } from "../items/upgrade_cost_table_entry";
import { Balance } from "../model/balance";
import { BalanceValues } from "../model/balance_values";
import { AbilityDatabase } from "../model/databases/ability_database";
import { ArcDatabase } from "../model/databases/arc_database";
import { CharacterClassesDatabase } from "../model/databases/character_classes_database";
import { ChestDatabase } from "../model/databases/chest_database";
import { ConsumableDatabase } from "../model/databases/consumable_database";
import { DialogDatabase } from "../model/databases/dialog_database";
import { HeroDatabase } from "../model/databases/hero_database";
import { ItemDescriptionDatabase } from "../model/databases/item_description_database";
import { ItemStatsDatabase } from "../model/databases/item_stats_database";
import { ItemUpgradeCostsDatabase } from "../model/databases/item_upgrade_costs_database";
import { LootTableDatabase } from "../model/databases/loot_table_database";
import { MissionsDatabase } from "../model/databases/missions_database";
import { MobDatabase } from "../model/databases/mob_database";
import { PointsDatabase } from "../model/databases/points_database";
import { RangedItemDatabase } from "../model/databases/ranged_item_database";
import { SkillDatabase } from "../model/databases/skill_database";
import * as enums from "../model/enums";
import { ConsumableDescription } from "../model/items/consumable_description";
import { ConsumableInventory } from "../model/items/consumable_inventory";
import { ConsumablePack } from "../model/items/consumable_pack";
import { ConsumableSlot } from "../model/items/consumable_slot";
import { EquipmentSlot } from "../model/items/equipment_slot";
import { Inventory } from "../model/items/inventory";
import { Item } from "../model/items/item";
import { Player } from "../model/player/player";
import { PlayerHero } from "../model/player/player_hero";
import { PlayerProfile } from "../model/player/player_profile";
import { PlayerResources } from "../model/player/player_resources";
import { Team } from "../model/player/team";
import { PropertyMap } from "../model/property_map";
import { AbilityDescription } from "../model/units/ability_description";
import { AbilityVisualConfiguration } from "../model/units/ability_visual_configuration";
import { AttackVisualConfiguration } from "../model/units/attack_visual_configuration";
import { Attribute } from "../model/units/attribute";
import { Character } from "../model/units/character";
import { CharacterClass } from "../model/units/character_class";
import { CharacterLevel } from "../model/units/character_level";
import { Hero } from "../model/units/hero";
import { HeroLevelProgression } from "../model/units/hero_level_progression";
import { HeroLevelValues } from "../model/units/hero_level_values";
import { Mob } from "../model/units/mob";
import { MobState } from "../model/units/mob_state";
import { Modifier } from "../model/units/modifier";
import { SkillDescription } from "../model/units/skill_description";
import { StatDescription } from "../model/units/stat_description";
import { SynergyDescription } from "../model/units/synergy_description";
import { VisualsConfiguration } from "../model/units/visuals_configuration";
import { CollectableFact } from "../statistics/collectable_fact";
import { TrainingState } from "../training/training_state";
import { TutorialState } from "../tutorial/tutorial_state";
import { EnumValueMap, TreeNode } from "./enum_value_map";
import { type RecordClass, type RegisteredEnumeration, TypeRegistry } from "./type_registry";

/**
 * Maps the name written in a text to the class that stands for it. The strings are spelled out
 * instead of being taken from the classes, so renaming or moving a class leaves the format alone.
 * They also need not follow the folders: Message lives under clans but is named under messages,
 * and EffectDescription lives under balance but is named under configuration. When looking for a
 * class, trust the import and not the prefix. A new record class needs both an import and an entry
 * here, since nothing collects classes by itself, unlike the enumerations below.
 */
const CLASSES: Readonly<Record<string, RecordClass>> = {
  "game.core.AbilityDescription": AbilityDescription,
  "game.core.Attribute": Attribute,
  "game.core.Balance": Balance,
  "game.core.Character": Character,
  "game.core.CharacterClass": CharacterClass,
  "game.core.CharacterClassesDatabase": CharacterClassesDatabase,
  "game.core.CharacterLevel": CharacterLevel,
  "game.core.ConsumableDescription": ConsumableDescription,
  "game.core.ConsumableInventory": ConsumableInventory,
  "game.core.ConsumablePack": ConsumablePack,
  "game.core.ConsumableSlot": ConsumableSlot,
  "game.core.EquipmentSlot": EquipmentSlot,
  "game.core.Hero": Hero,
  "game.core.Inventory": Inventory,
  "game.core.Item": Item,
  "game.core.Mob": Mob,
  "game.core.MobState": MobState,
  "game.core.Modifier": Modifier,
  "game.core.Player": Player,
  "game.core.PlayerHero": PlayerHero,
  "game.core.PlayerProfile": PlayerProfile,
  "game.core.PlayerResources": PlayerResources,
  "game.core.PropertyMap": PropertyMap,
  "game.core.RangedItemDatabase": RangedItemDatabase,
  "game.core.SkillDescription": SkillDescription,
  "game.core.StatDescription": StatDescription,
  "game.core.SynergyDescription": SynergyDescription,
  "game.core.Team": Team,
  "game.core.balance.BalanceValues": BalanceValues,
  "game.core.campaign.AccountRewards": AccountRewards,
  "game.core.campaign.Arc": Arc,
  "game.core.campaign.CampaignState": CampaignState,
  "game.core.campaign.Chapter": Chapter,
  "game.core.campaign.ChapterPoint": ChapterPoint,
  "game.core.campaign.ChapterPointIcons": ChapterPointIcons,
  "game.core.campaign.ChapterState": ChapterState,
  "game.core.campaign.Dialog": Dialog,
  "game.core.campaign.DialogPhrase": DialogPhrase,
  "game.core.campaign.DialogTrigger": DialogTrigger,
  "game.core.campaign.FightInfo": FightInfo,
  "game.core.campaign.GateUnlockInfo": GateUnlockInfo,
  "game.core.campaign.HeroesRewards": HeroesRewards,
  "game.core.campaign.HeroUnlockType": HeroUnlockType,
  "game.core.campaign.MapState": MapState,
  "game.core.campaign.Mission": Mission,
  "game.core.campaign.MissionState": MissionState,
  "game.core.campaign.PassedPointState": PassedPointState,
  "game.core.campaign.Point": Point,
  "game.core.campaign.PointConnection": PointConnection,
  "game.core.campaign.PointId": PointId,
  "game.core.campaign.PointOpenConditions": PointOpenConditions,
  "game.core.campaign.Rewards": Rewards,
  "game.core.campaign.UnlockedHero": UnlockedHero,
  "game.core.clans.Clan": Clan,
  "game.core.clans.ClanDetails": ClanDetails,
  "game.core.clans.ClanInvitation": ClanInvitation,
  "game.core.configuration.EffectDescription": EffectDescription,
  "game.core.events.Event": Event,
  "game.core.items.Chest": Chest,
  "game.core.items.ChestsList": ChestsList,
  "game.core.items.LootTable": LootTable,
  "game.core.items.LootTableEntry": LootTableEntry,
  "game.core.proto.ChestDatabase": ChestDatabase,
  "game.core.proto.LootTableDatabase": LootTableDatabase,
  "game.core.items.ItemDescription": ItemDescription,
  "game.core.items.ItemRankTableEntry": ItemRankTableEntry,
  "game.core.items.UpgradeCostTableEntry": UpgradeCostTableEntry,
  // Nothing is kept of the three, but a text may name them.
  "game.core.l10n.LocalizedString": class {},
  "game.core.l10n.RawString": class {},
  "game.core.proto.ItemDatabase": class {},
  "game.core.messages.Message": Message,
  "game.core.proto.AbilityDatabase": AbilityDatabase,
  "game.core.proto.ArcDatabase": ArcDatabase,
  "game.core.proto.ChapterDatabase": ChapterDatabase,
  "game.core.proto.ChapterPointDatabase": ChapterPointDatabase,
  "game.core.proto.ConsumableDatabase": ConsumableDatabase,
  "game.core.proto.DialogDatabase": DialogDatabase,
  "game.core.proto.ItemDescriptionDatabase": ItemDescriptionDatabase,
  "game.core.proto.ItemStatsDatabase": ItemStatsDatabase,
  "game.core.proto.ItemUpgradeCostsDatabase": ItemUpgradeCostsDatabase,
  "game.core.proto.MissionsDatabase": MissionsDatabase,
  "game.core.proto.MobDatabase": MobDatabase,
  "game.core.proto.PointsDatabase": PointsDatabase,
  "game.core.proto.SkillDatabase": SkillDatabase,
  "game.core.statistics.CollectableFact": CollectableFact,
  "game.core.training.TrainingState": TrainingState,
  "game.core.tutorial.TutorialState": TutorialState,
  "game.core.visuals.AbilityVisualConfiguration": AbilityVisualConfiguration,
  "game.core.visuals.AttackVisualConfiguration": AttackVisualConfiguration,
  "game.core.visuals.VisualsConfiguration": VisualsConfiguration,
  "game.client.player.Dictionary": Dictionary,
  "game.client.player.Value": Value,
  "game.client.player.ValueArray": ValueArray,
  "game.server.HeroDatabase": HeroDatabase,
  "game.server.HeroLevelProgression": HeroLevelProgression,
  "game.server.HeroLevelValues": HeroLevelValues,
  "haxe.ds.EnumValueMap": EnumValueMap,
  "haxe.ds.TreeNode": TreeNode,
};

/**
 * Takes whatever the enums module exports at run time, apart from functions, so an enumeration
 * added there is registered without a change here. Helper functions exported beside them are
 * filtered out. The type predicate removes function types from the union in the same way, which
 * lets satisfies check at compile time that the rest really are enumerations; a plain constant
 * exported from that module would fail the build here instead of slipping into the registry. Types
 * and interfaces leave nothing behind at run time and need no filtering.
 */
const ENUMERATIONS = Object.values(enums).filter(
  (type): type is Exclude<typeof type, (...args: never[]) => unknown> => typeof type !== "function",
) satisfies RegisteredEnumeration[];

/**
 * The one registry that importers share, built while this module loads. By then the modules of the
 * classes above must have run, because the table reads each class at once. A record module that
 * imports this registry back would close an import cycle, and depending on which module loads
 * first, a class could be read before it is defined. Code that needs both is better placed outside
 * the record modules.
 */
export const coreTypes = new TypeRegistry(CLASSES, ENUMERATIONS);
