// All enumerations of the core. Names and their order travel in texts and are parts of
// localization keys, asset ids and stat ids: never rename or reorder them.
import { type EnumValue, enumeration, type ValueOf } from "./enumeration";

/** What makes an ability ready. */
export const AbilityTrigger = enumeration("game.core.AbilityTrigger", ["Rage", "Timer"]);
export type AbilityTrigger = ValueOf<typeof AbilityTrigger>;

/** Whether an ability hits its targets together or one after another. */
export const AreaAttackType = enumeration("game.core.AreaAttackType", ["AtOnce", "OneByOne"]);
export type AreaAttackType = ValueOf<typeof AreaAttackType>;

export const AttackType = enumeration("game.core.AttackType", ["Melee", "Ranged"]);
export type AttackType = ValueOf<typeof AttackType>;

export const CharacterClassEnum = enumeration("game.core.CharacterClassEnum", [
  "Class1",
  "Class2",
  "Class3",
  "Class4",
  "Class5",
  "Class6",
]);
export type CharacterClassEnum = ValueOf<typeof CharacterClassEnum>;

export const CostType = enumeration("game.core.CostType", ["Soft", "Hard"]);
export type CostType = ValueOf<typeof CostType>;

export const DamageType = enumeration("game.core.DamageType", [
  "Physical",
  "Unclassified",
  "Magical",
  "Toxic",
  "Fire",
  "Crystal",
  "Shadow",
  "Electrical",
]);
export type DamageType = ValueOf<typeof DamageType>;

/** Features that open at an account level. */
export const Feature = enumeration("game.core.Feature", ["Runes", "Arena", "ItemUpgrade", "Clans"]);
export type Feature = ValueOf<typeof Feature>;

export const HeroStatus = enumeration("game.core.HeroStatus", [
  "Available",
  "OnMission",
  "Training",
]);
export type HeroStatus = ValueOf<typeof HeroStatus>;

export const Rarity = enumeration("game.core.Rarity", ["Common", "Rare", "Epic"]);
export type Rarity = ValueOf<typeof Rarity>;

/** Interface sounds and music. */
export const Sound = enumeration("game.core.Sound", [
  "ButtonClick",
  "MessageSent",
  "Jump",
  "Campaign_ActUnlock",
  "RankUp",
  "HeroUnlock",
  "HeroLevelUp",
  "ChapterAmbient",
  "OpenContainer",
  "ItemEquip",
  "ItemGetOff",
  "ItemSell",
  "ItemUpgrade",
  "GainXp",
  "ReadyForTraining",
  "MusicFight",
  "MusicMenu",
  "MusicVictory",
  "MusicDefeat",
  "Fight_MobAnnounce",
]);
export type Sound = ValueOf<typeof Sound>;

/** Tells a sound from a plain sound id: the audio players take either. */
export function isSound(value: unknown): value is Sound {
  return Sound.values.some((sound) => sound === value);
}

/** Whom an ability or a consumable is aimed at. */
export const Target = enumeration("game.core.Target", [
  "Self",
  "EnemyParty",
  "AllyParty",
  "Hero",
  "EnemyHero",
  "AllyHero",
  "AllExceptCaster",
]);
export type Target = ValueOf<typeof Target>;

export const UnitSpecies = enumeration("game.core.UnitSpecies", [
  "Unspecified",
  "Daemon",
  "Crystal",
  "Human",
  "Tech",
  "Alien",
]);
export type UnitSpecies = ValueOf<typeof UnitSpecies>;

export const AutofightCheckResult = enumeration("game.core.balance.AutofightCheckResult", [
  "Ok",
  "WeakHero",
  "NotEnoughStars",
  "UncompletedMission",
]);
export type AutofightCheckResult = ValueOf<typeof AutofightCheckResult>;

export const MissionDifficulty = enumeration("game.core.balance.MissionDifficulty", [
  "Easy",
  "Medium",
  "Hard",
]);
export type MissionDifficulty = ValueOf<typeof MissionDifficulty>;

/** When a campaign dialogue plays. */
export const DialogTriggerType = enumeration("game.core.campaign.DialogTriggerType", [
  "CHAPTER_ENTER_POINT",
  "CHAPTER_AFTER_FIGHT",
  "FIGHT_START",
  "FIGHT_OVER",
  "CUSTOM",
  "POINT_ON_CLICK",
  "MISSION_END",
]);
export type DialogTriggerType = ValueOf<typeof DialogTriggerType>;

export const PointType = enumeration("game.core.campaign.PointType", [
  "Mission",
  "Dialogue",
  "Gate",
]);
export type PointType = ValueOf<typeof PointType>;

export const ClanType = enumeration("game.core.clans.ClanType", ["Open", "Closed", "Private"]);
export type ClanType = ValueOf<typeof ClanType>;

export const CollectableFactType = enumeration("game.core.statistics.CollectableFactType", [
  "Kill",
  "Damage",
  "AbilityUsed",
  "ConsumableUsed",
  "MissionCompleted",
  "PvpFightWon",
]);
export type CollectableFactType = ValueOf<typeof CollectableFactType>;

export const TrainingStatus = enumeration("game.core.training.TrainingStatus", [
  "Training",
  "Completed",
]);
export type TrainingStatus = ValueOf<typeof TrainingStatus>;

export const TutorialStatus = enumeration("game.core.tutorial.TutorialStatus", [
  "InProgress",
  "Completed",
  "Skipped",
]);
export type TutorialStatus = ValueOf<typeof TutorialStatus>;

/** Notifications that the server and the client queue for the player. */
export const EventType = enumeration("game.core.events.EventType", [
  "NewItem",
  "HeroTrainingCompleted",
  "HeroLvlUpNotify",
  "HeroLvlUpModal",
  "AccountLvlUp",
  "SessionTimeout",
  "LostConnection",
  "IncomingMessage",
  "OpenContainer",
  "DailyMissionComplete",
  "RateUs",
]);
export type EventType = ValueOf<typeof EventType>;

/** What happens when an effect is cast on a unit that already carries it. */
export const EffectRecastBehavior = enumeration("game.core.configuration.EffectRecastBehavior", [
  "Disallow",
  "Add",
  "Replace",
  "Extend",
]);
export type EffectRecastBehavior = ValueOf<typeof EffectRecastBehavior>;

export const EffectTarget = enumeration("game.core.configuration.EffectTarget", [
  "Caster",
  "Target",
  "AllyParty",
  "EnemyParty",
  "AllyHero",
  "EnemyHero",
  "Everyone",
]);
export type EffectTarget = ValueOf<typeof EffectTarget>;

export const FightResult = enumeration("game.core.fight.calculator.FightResult", [
  "Continues",
  "Victory",
  "Defeat",
]);
export type FightResult = ValueOf<typeof FightResult>;

export type { EnumValue };
