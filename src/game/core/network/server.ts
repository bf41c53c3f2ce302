// The endpoints of the game service. Each is a plain function of (data, context, on answer, on failure)
// that may be handed on as a value; the transport decides what runs when.
import type * as api from "#game_core/proto/api";
import { Platform } from "../platform/platform";
import { call, type OnAnswer, type OnFailure } from "./transport";

/**
 * Context is a type parameter of the call, not of the endpoint, so one endpoint value serves
 * callers with different contexts. Both callbacks may be left out; a failure is then only logged
 * by the transport.
 */
export type Endpoint<Data, Answer> = <Context>(
  data: Data,
  context: Context,
  onAnswer?: OnAnswer<Answer, Context>,
  onFailure?: OnFailure<Context>,
) => void;

/** An endpoint that is sent nothing. */
export type BareEndpoint<Answer> = <Context>(
  context: Context,
  onAnswer?: OnAnswer<Answer, Context>,
  onFailure?: OnFailure<Context>,
) => void;

/**
 * Decides where the data travels: GET writes it into the query and leaves out null and undefined
 * fields, POST sends it as a JSON body.
 */
type Method = "GET" | "POST";
interface Manner {
  /** Shows no connecting dialog. */
  silent?: boolean;
}

/**
 * Only binds method, path and manner; nothing is sent until the returned function is called.
 * Answer falls back to the plain envelope for endpoints that declare no payload of their own.
 */
function endpoint<Data extends object, Answer = api.Answer>(
  method: Method,
  path: string,
  { silent = false }: Manner = {},
): Endpoint<Data, Answer> {
  // The transport takes the path before the method, the reverse of the order here. A swap does not
  // compile, since a plain string is no Method.
  return (data, context, onAnswer, onFailure) =>
    call(path, method, data, context, onAnswer, onFailure, silent);
}

const post = <Data extends object, Answer = api.Answer>(path: string, manner?: Manner) =>
  endpoint<Data, Answer>("POST", path, manner);

/**
 * Each field becomes a query pair with both sides encoded: { id: "a b&c=d" } goes out as
 * ?id=a%20b%26c%3Dd.
 */
const get = <Data extends object, Answer = api.Answer>(path: string, manner?: Manner) =>
  endpoint<Data, Answer>("GET", path, manner);

/**
 * For endpoints whose callers have no data to give: the context moves to the first place. The
 * empty object still goes through the transport, so a GET path ends in a lone "?" and a POST has
 * the body {}.
 */
function bare<Answer>(method: Method, path: string, manner?: Manner): BareEndpoint<Answer> {
  const send = endpoint<object, Answer>(method, path, manner);
  return (context, onAnswer, onFailure) => send({}, context, onAnswer, onFailure);
}

/** Sends nothing, whatever the caller hands over. */
function withoutData(path: string): Endpoint<unknown, api.Answer> {
  const send = post<object>(path);
  // The data parameter stays in the signature, unlike with bare, so the result fits wherever an
  // Endpoint is expected. Called with { not: "sent" }, it still posts {}.
  return (_data, context, onAnswer, onFailure) => send({}, context, onAnswer, onFailure);
}

/**
 * Only the dialog is suppressed; failures are logged and reported as usual. This and the helpers
 * above must stand before the class, because its static fields are evaluated while the module
 * loads, and a const read before its own line throws.
 */
const silent: Manner = { silent: true };
type Device = { clientId: string; deviceId: string };
/**
 * The two profile requests differ only in the dialog. They stand outside the class because the
 * members of the same names take other arguments and build the Device themselves.
 */
const loadProfile = get<Device, api.LoadProfileAnswer>("profile/load", silent);
const reloadProfile = get<Device, api.LoadProfileAnswer>("profile/load");
/**
 * Wrapped by repickPvpOpponent, which takes the bare id: 7 is posted as { matchId: 7 }.
 */
const repick = post<{ matchId: api.Id }, api.PvpOpponentAnswer>("pvp/repickOpponent");

/**
 * No member reads `this`, which is what lets a caller pass Server.applySphere to another function
 * without binding it.
 */
export class Server {
  // ── start and profile ──
  static readonly processCommand = post<api.CommandRecord>("commands/process", silent);
  /** Takes the client id that the login just gave. */
  static readonly loadProfile: Endpoint<string, api.LoadProfileAnswer> = (clientId, ...rest) =>
    loadProfile({ clientId, deviceId: Platform.getDeviceId() }, ...rest);
  /** The same in the middle of a session, behind the connecting dialog. */
  static readonly reloadProfile: BareEndpoint<api.LoadProfileAnswer> = (...rest) =>
    reloadProfile(
      { clientId: Platform.getStoredClientId() ?? "", deviceId: Platform.getDeviceId() },
      ...rest,
    );
  /**
   * The transport applies the resources in the answer before onAnswer runs, so the callback need
   * not store them.
   */
  static readonly loadResources = bare<api.Answer>("GET", "profile/resources", silent);
  static readonly editProfile = post<{ name: string }, api.Answer<{ name: string }>>(
    "profile/update",
  );
  /**
   * A POST although it only asks: the ids travel as a JSON array, while the query formatter would
   * flatten [1, 2] to 1%2C2.
   */
  static readonly getProfiles = post<{ id: api.Id[] }, api.GetProfilesAnswer>("profile/get");
  static readonly getProfileInfo = get<{ id: api.Id }, api.GetProfileInfoAnswer>(
    "players/get",
    silent,
  );

  // ── campaign ──
  static readonly passCampaignPoint = post<api.PointRequest, api.PassPointAnswer>(
    "campaign/passPoint",
    silent,
  );
  static readonly startMission = post<api.StartMissionRequest, api.StartMissionAnswer>(
    "campaign/startMission",
  );
  /**
   * The path also stands in PATHS of unheard_messages.ts, which sends by path and not through this
   * member. The same holds for both finishFight paths and tutorials/update, so a path must be
   * changed in both places.
   */
  static readonly abortMission = post<api.AbortMissionRequest>("campaign/abortMission");
  static readonly startCampaignFight = post<api.StartFightRequest, api.StartFightAnswer>(
    "campaign/startFight",
    silent,
  );
  static readonly finishCampaignFight = post<api.FinishFightRequest, api.FinishFightAnswer>(
    "campaign/finishFight",
    silent,
  );
  static readonly startCampaignAutofight = post<api.AutofightRequest, api.AutofightAnswer>(
    "campaign/autoFight",
  );

  // ── arena ──
  static readonly requestPvpOpponent = post<api.PvpOpponentRequest, api.PvpOpponentAnswer>(
    "pvp/requestOpponent",
  );
  /** Takes the match id. */
  static readonly repickPvpOpponent: Endpoint<api.Id, api.PvpOpponentAnswer> = (matchId, ...rest) =>
    repick({ matchId }, ...rest);
  static readonly startPvpFight = post<api.StartPvpFightRequest, api.StartPvpFightAnswer>(
    "pvp/startFight",
  );
  static readonly finishPvpFight = post<api.FinishPvpFightRequest, api.FinishPvpFightAnswer>(
    "pvp/finishFight",
    silent,
  );

  // ── heroes and items; `id` and `heroId` are instance ids ──
  static readonly sendHeroToTraining = post<{ id: api.Id; price: api.Price }, api.TrainAnswer>(
    "heroes/train",
  );
  /**
   * The price is a bare number, the hard part of the cost, whereas sendHeroToTraining posts the
   * whole Price with soft and hard.
   */
  static readonly skipTraining = post<{ id: api.Id; price: number }>("heroes/skipTraining");
  static readonly heroLevelUp = post<{ id: api.Id }, api.HeroLevelUpAnswer>(
    "heroes/levelup",
    silent,
  );
  /**
   * The answer brings the entire inventory and the hero's resulting experience, not differences;
   * the training service overwrites its own values with them.
   */
  static readonly applySphere = post<api.ApplySphereRequest, api.ApplySphereAnswer>(
    "heroes/useSphere",
  );
  static readonly saveHeroEquipment = post<api.EquipRequest, api.Answer<object, { power: number }>>(
    "items/equip",
    silent,
  );
  static readonly sellItem = post<
    { itemId: number; softCurrency: number },
    api.Answer<api.ItemsAnswer>
  >("items/sell");
  static readonly upgradeItem = post<
    api.UpgradeItemRequest,
    api.Answer<api.ItemsAnswer & { newItem: string }>
  >("items/upgrade");

  // ── energy and shop ──
  static readonly restorePveEnergy = withoutData("shop/restoreEnergy/pve");
  static readonly restorePvpEnergy = withoutData("shop/restoreEnergy/pvp");
  static readonly buyConsumable = post<api.BuyConsumableRequest, api.StockAnswer>(
    "shop/buyConsumable",
  );
  static readonly getSpherePacks = get<object, api.Answer<{ packs: api.SpherePackAnswer[] }>>(
    "shop/xpSpheres",
    silent,
  );
  /**
   * Shares its path with getSpherePacks; only the method tells buying from listing. The container
   * pair below works the same way.
   */
  static readonly buySpherePack = post<
    api.BuyPackRequest,
    api.Answer<{ consumablesInventoryState: string }>
  >("shop/xpSpheres");
  static readonly getContainers = get<object, api.Answer<{ packs: api.ContainerAnswer[] }>>(
    "shop/containers",
    silent,
  );
  static readonly buyContainer = post<
    api.BuyPackRequest,
    api.Answer<{ rewards: { account: api.AccountRewardsAnswer } }>
  >("shop/containers");
  /**
   * Being bare, it takes the context first. An object meant as data, as getContainers expects it,
   * would be taken for the context here.
   */
  static readonly getPremiumPacks = bare<api.Answer<{ premiumPackList: api.PremiumPack[] }>>(
    "GET",
    "shop/premiumPacks",
    silent,
  );
  /**
   * Comes before completeTransaction, which asks for an orderId such as this answer holds.
   */
  static readonly startTransaction = post<{ packUid: string }, api.Answer<{ orderId: string }>>(
    "shop/startTransaction",
  );
  static readonly completeTransaction = post<{ orderId: string; payload: string }>(
    "shop/completeTransaction",
  );
  /**
   * The account rewards are partial, unlike those of buyContainer, so a reader has to cope with
   * missing entries.
   */
  static readonly collectDailyMission = post<
    { id: api.Id },
    api.Answer<{ rewards: { account: Partial<api.AccountRewardsAnswer> } }>
  >("commands/collect_daily_mission");

  // ── clans ──
  static readonly getClansList = post<{ query?: string }, api.ClansListAnswer>("clans/list");
  static readonly getClanInfo = get<{ id: api.Id }, api.ClanAnswer>("clans/get");
  static readonly createClan = post<
    { name: string; description: string },
    api.Answer<{ details: string }>
  >("clans/create");
  static readonly joinClan = post<{ id: api.Id }>("clans/join");
  static readonly leaveClan = post<{ id: api.Id }>("clans/leave");
  static readonly getClanJoinRequests = get<object, api.JoinRequestsAnswer>("clans/join_requests");
  static readonly getInvitations = get<{ id: api.Id }, api.InvitationsAnswer>("clans/invitations");
  /**
   * Accepting and declining are one request; the accept flag alone carries the decision.
   */
  static readonly updateInvitation = post<
    { clanId: api.Id; id: api.Id; accept: boolean },
    api.Answer<{ membersList: api.Id[]; clanRating: number }>
  >("clans/update_invitation");
  static readonly kickClanMember = post<{ clanId: api.Id; playerId: api.Id }, api.ClanAnswer>(
    "clans/kick",
  );
  static readonly getClanChatMessages = post<{ clanId: api.Id }, api.MessagesAnswer>(
    "clans/messages",
    silent,
  );
  /**
   * Answers with the same type as getClanChatMessages, so one handler can take both. Neither
   * raises the connecting dialog.
   */
  static readonly sendClanChatMessage = post<{ clanId: api.Id; text: string }, api.MessagesAnswer>(
    "clans/send_message",
    silent,
  );

  // ── boards and tutorials ──
  static readonly getPlayersLeaderboard = bare<api.LeaderboardAnswer>(
    "POST",
    "leaderboards/players",
  );
  static readonly get24hPlayersLeaderboard = bare<api.LeaderboardAnswer>(
    "POST",
    "leaderboards/players_24h",
  );
  static readonly getClansLeaderboard = bare<api.LeaderboardAnswer>("POST", "leaderboards/clans");
  static readonly updateTutorial = post<api.TutorialRequest>("tutorials/update", silent);
}
