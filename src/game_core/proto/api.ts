// What the game service is sent and what it answers, one pair of types an endpoint.
import type { CampaignState } from "../campaign/campaign_state";
import type { MissionState } from "../campaign/mission_state";
import type { Clan } from "../clans/clan";
import type { ClanDetails } from "../clans/clan_details";
import type { ClanInvitation } from "../clans/clan_invitation";
import type { Message } from "../clans/message";
import type { Event } from "../events/event";
import type { RangedItemDatabase } from "../model/databases/ranged_item_database";
import type { ConsumableInventory } from "../model/items/consumable_inventory";
import type { ConsumablePack } from "../model/items/consumable_pack";
import type { ConsumableSlot } from "../model/items/consumable_slot";
import type { Inventory } from "../model/items/inventory";
import type { Item } from "../model/items/item";
import type { Player } from "../model/player/player";
import type { PlayerHero } from "../model/player/player_hero";
import type { PlayerProfile } from "../model/player/player_profile";
import type { TrainingState } from "../training/training_state";
import type { TutorialState } from "../tutorial/tutorial_state";

/** A text that `SerializationService.deserialize<Held>` reads. */
export type Tagged<Held> = Held extends never ? never : string;
export type Id = number | string;

// ───────── every answer ─────────

/** Names as they travel; the profile's resources record has its own. */
export interface ResourcesAnswer {
  energyPvE: number;
  pveEnergyMaxValue: number;
  /** ms for one point. */
  pveEnergyRestoreTime: number;
  /** Server ms; null at the maximum. */
  pveEnergyRestoreStartTime: number | null;
  pveEnergyRestoreCost: number;
  energyPvP: number;
  pvpEnergyMaxValue: number;
  pvpEnergyRestoreTime: number;
  pvpEnergyRestoreStartTime: number | null;
  pvpEnergyRestoreCost: number;
  reputation: number;
  reputationToRankUp: number;
  currencySoft: number;
  currencyHard: number;
  pvpRating: number;
  level: number;
}

export interface SpecialOfferRecord {
  uid: string;
  status: "new" | "purchased";
  type: "SHOP_OFFER" | "EVENT" | "INFORMATION";
  priority: number;
  /** Server ms. */
  date_end: number;
  param?: string;
  pack?: { uid: string };
  rewards?: { account: AccountRewardsAnswer };
  /** Layouts as JSON text or as records, by language. */
  localization: Record<
    string,
    { contentsLayout?: unknown; previewLayout?: unknown; dashboardLayout?: unknown }
  >;
}

export interface DailyMissionRecord {
  id: Id;
  type: number;
  params: { n1: number; n2?: number };
  /** 0 running, 1 done, 3 collected. */
  status: number;
  progress: number;
  expiresAt: Tagged<Date>;
  rewards: {
    account: Partial<AccountRewardsAnswer> & { reputation?: number };
  };
}

export interface Updates {
  events?: Tagged<Event>[];
  specialEvents?: SpecialOfferRecord[];
  dailyMissions?: DailyMissionRecord[];
}

export interface Envelope {
  success: boolean;
  /** Only for the log, but for the one that says why a clan was not made. */
  errorMessage?: string;
  /** ms since 1970. */
  serverTime?: number;
  resources?: Partial<ResourcesAnswer>;
  /** The player's clan, which others may have changed; null without one. */
  clanId?: number | null;
  updates?: Updates;
}

/** `Always` is there in a refusal too: some callers read it before they look at `success`. */
export type Answer<Fields = object, Always = object> = Envelope &
  Always &
  (({ success: true } & Fields) | ({ success: false } & Partial<Fields>));

// ───────── shared records ─────────

export interface Price {
  soft: number;
  hard: number;
}

export interface ConsumableRewardAnswer {
  consumableUid: string;
  amount: number;
}

export interface UnlockedHeroAnswer {
  /** Hero id. */
  id: string;
  instanceId: Id;
  level: number;
  power: number;
  xp: number;
  slots: number;
}

export interface AccountRewardsAnswer {
  softCurrency: number;
  hard: number;
  reputation?: number;
  items?: Tagged<Item[]> | null;
  consumables?: ConsumableRewardAnswer[] | null;
  unlockedHero?: UnlockedHeroAnswer | null;
}

/** A hero after a fight. */
export interface HeroRewardAnswer {
  id: string;
  xp: number;
  level: number;
  power: number;
  slots: number;
  earnedXp: number;
}

export interface MissionRewardsAnswer {
  heroes: { units: HeroRewardAnswer[] };
  /** Absent after a defeat. */
  account?: AccountRewardsAnswer;
}

interface AccountLevel {
  account: { level: number };
}

// ───────── start, commands, profile ─────────

export interface CommandRecord {
  sequence_id: number;
  type: "log_install" | "log_startup_failure";
  data: Readonly<Record<string, string>>;
}

export type LoadProfileAnswer = Answer<{
  clientId: Id;
  state: Tagged<Player>;
  completedTutorials: string[];
  campaignState: Tagged<CampaignState>;
  /** Its energy is spent, and its first fight not won: starting it again costs nothing. */
  paidMissionUid?: string | undefined;
}>;

export type GetProfilesAnswer = Answer<{ profiles: Tagged<PlayerProfile>[] }>;
export interface ShownTeam {
  power: number;
  heroes: { uid: string; level: number }[];
}
export type GetProfileInfoAnswer = Answer<{
  profile: {
    team?: ShownTeam | null;
    /** The clan's name, or "". */
    clan: string;
  };
}>;

// ───────── campaign ─────────

export interface PointRequest {
  arcUid: string;
  pointUid: string;
}

export type PassPointAnswer = Answer<
  {
    rewards?: { account?: { unlockedHero?: UnlockedHeroAnswer | null } | null } | null;
    nextArcUid?: string | null;
  },
  AccountLevel
>;

export interface StartFightRequest extends PointRequest {
  fightUid: string;
  equippedConsumables: Tagged<ConsumableSlot[]>;
}

export interface StartMissionRequest {
  team: string[];
  fight: StartFightRequest;
}
export type StartMissionAnswer = Answer<{
  mission: { id: Id };
  fight: { id: Id; fightUid: string };
}>;

export type StartFightAnswer = Answer<{ id: Id; fightUid: string }>;

export interface FinishFightRequest extends PointRequest {
  id: Id;
  victory: boolean;
  /** The whole stock after the fight. */
  consumableInventory: Tagged<ConsumableInventory>;
  /** Base64 of the health that enemies keep, or "". */
  missionState: string;
  heroesStates: string;
  statistics: string;
}
export type FinishFightAnswer = Answer<
  {
    missionState: Tagged<MissionState>;
    /** Absent while fights remain. */
    finishMissionResult?: {
      victory: boolean;
      rewards: MissionRewardsAnswer;
      nextArcUid?: string | null;
    } | null;
  },
  AccountLevel
>;

export interface AutofightRequest {
  missionUid: string;
  team: string[];
}
export type AutofightAnswer = Answer<{ rewards: Required<MissionRewardsAnswer> }, AccountLevel>;

export interface AbortMissionRequest extends PointRequest {
  /** −1 when the client knows none. */
  missionId: Id;
}

// ───────── arena ─────────

export interface PvpOpponentRequest {
  playerId: Id;
  heroes: (string | null)[];
}

export interface PvpHeroAnswer {
  uid: string;
  level: number;
  power: number;
  /** Stat ids with worn items counted in; absent: the level's own. */
  stats?: Record<string, number> | null;
}

export interface PvpMatchAnswer {
  matchId: Id;
  skipPrice: number;
  opponent: {
    name: string;
    rating: number;
    avatarUrl: string;
    heroes: PvpHeroAnswer[];
    consumables: { id: string | null; number: number }[];
  };
}
export type PvpOpponentAnswer = Answer<{ rating: number; match: PvpMatchAnswer }>;

export interface StartPvpFightRequest {
  matchId: Id;
  equippedConsumables: Tagged<ConsumableSlot[]>;
}
export type StartPvpFightAnswer = Answer<{ id: Id }>;

export interface FinishPvpFightRequest {
  id: Id;
  victory: boolean;
  units: { id: string; health: number }[];
  consumableInventory: Tagged<ConsumableInventory>;
  statistics: string;
}
export type FinishPvpFightAnswer = Answer<{
  units: { id: string; xp: number; level: number; earnedXp: number }[];
  softCurrency: number;
  /** By how much it changed. */
  rating: number;
}>;

// ───────── heroes and items ─────────

export type TrainAnswer = Answer<{ trainingState: Tagged<TrainingState> }>;
export type HeroLevelUpAnswer = Answer<{ hero: Tagged<PlayerHero> }>;

export interface ApplySphereRequest {
  /** The instance id. */
  heroId: Id;
  consumables: Tagged<ConsumablePack>[];
}
export type ApplySphereAnswer = Answer<{
  consumableInventory: Tagged<ConsumableInventory>;
  heroXp: number;
}>;

export interface EquipRequest {
  heroUid: string;
  /** All six slots by their index. */
  equippedItems: Record<string, number | null>;
}

export interface ItemsAnswer {
  inventory: Tagged<Inventory>;
  itemsDatabase: Tagged<RangedItemDatabase>;
  playerHeroes: Tagged<PlayerHero[]>;
}

export interface UpgradeItemRequest {
  itemId: number;
  itemUid: string;
  /** The next rank. */
  itemRank: number;
  price: Price;
  sourceItems: number[];
}

// ───────── shop ─────────

export interface BuyConsumableRequest {
  consumableUid: string;
  amount: number;
  cost: number;
  hard: number;
}
export type StockAnswer = Envelope & { consumablesInventoryState: Tagged<ConsumableInventory> };

export interface ShopPrice {
  type: "soft" | "hard";
  count: number;
}

export interface SpherePackAnswer {
  uid: string;
  name: string;
  imageId: string;
  items: { count: number }[];
  price: ShopPrice;
}

export interface ContainerAnswer {
  uid: string;
  imageId: string;
  level: number;
  price: ShopPrice;
}

export interface BuyPackRequest {
  uid: string;
  price: Price;
}

export interface PremiumPack {
  uid: string;
  nameKey: string;
  descriptionKey: string;
  iconResId: string;
  hardCurrency: number;
  tag?: string | null;
  price: number;
}

// ───────── clans, boards, tutorials ─────────

export type ClanAnswer = Answer<{ clan: Tagged<ClanDetails> }>;
export type ClansListAnswer = Answer<{ clans: Tagged<Clan>[] }>;
export type MessagesAnswer = Answer<{ messages: Tagged<Message>[] }>;
export type InvitationsAnswer = Answer<{ invitations: Tagged<ClanInvitation>[] }>;
export type JoinRequestsAnswer = Answer<{ requests: Tagged<ClanInvitation>[] }>;

export interface LeaderboardEntry {
  id: Id;
  name: string;
  pvpRating: number;
  avatar: string | null;
  position: number;
}
export type LeaderboardAnswer = Envelope & {
  top100: LeaderboardEntry[];
  toparound: LeaderboardEntry[];
};

export interface TutorialRequest {
  id: string;
  state: Tagged<TutorialState>;
}
