// The player's way through the screens. It goes to the server with the next request and is forgotten then.
import { encodeBase64 } from "#platform/host/base64";
import type { HttpRequest } from "#platform/host/http_request";
import { platform } from "#platform/platform";

interface TransitionEntry {
  action: string;
  /** ms since the log was made. */
  timestamp: number;
  param?: string | number;
}

/** Servers refuse requests whose headers are too long: the oldest entries are given up first. */
const MOST_ENTRIES = 200;

export class TransitionLog {
  static readonly Fullscreen = "fullscreen";
  static readonly Windowed = "windowed";
  static readonly LoginScene = "loginScene";
  static readonly Dashboard = "dashboard";
  static readonly ArcSelection = "arcSelection";
  static readonly CampaignMap = "campaignMap";
  static readonly MissionAnnounce = "missionAnnounce";
  static readonly MissionProgress = "missionProgress";
  static readonly PvpLobby = "pvpLobby";
  static readonly FightScene = "fightScene";
  static readonly FightResult = "fightResult";
  static readonly OpenContainers = "openContainers";
  static readonly Inventory = "inventory";
  static readonly TeamSelection = "teamSelection";
  static readonly TeamReplace = "teamReplace";
  static readonly ItemsCollection = "itemsCollection";
  static readonly ItemsUpgrade = "itemsUpgrade";
  static readonly HeroesCollection = "heroesCollection";
  static readonly HeroLevelUp = "heroLevelUp";
  static readonly Leaderboard = "leaderboard";
  static readonly ShopConsumables = "shopConsumables";
  static readonly PveEnergy = "notEnoughPveEnergy";
  static readonly PvpEnergy = "notEnoughPvpEnergy";
  static readonly ClanList = "clanList";
  static readonly ClanInfo = "clanInfo";
  static readonly ProfileInfo = "profileInfo";
  static readonly AccountLvlUp = "accountLvlUp";
  static readonly Shop = "shop";
  static readonly OfferModal = "offerModal";

  private readonly startTime = platform.now();
  private entries: TransitionEntry[] = [];

  addEntry(action: string, param?: string | number | null): void {
    const timestamp = Math.round(platform.now() - this.startTime);
    const entry: TransitionEntry = { action, timestamp };
    if (param) entry.param = param;
    this.entries.push(entry);
    if (this.entries.length > MOST_ENTRIES) this.entries.shift();
  }

  hasNewEntries(): boolean {
    return this.entries.length > 0;
  }

  /** Hands the waiting entries to a request that is about to be sent. */
  dump(request: Pick<HttpRequest, "setRequestHeader">): void {
    if (!this.hasNewEntries()) return;
    const text = JSON.stringify(this.entries);
    request.setRequestHeader("X-TN-PLAYER-ACTIVITY", encodeBase64(text));
    this.entries = [];
  }
}
