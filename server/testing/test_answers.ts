/*
 * Gives a test the type of an answer from the path that it calls. AnswerTo looks the path up in
 * Answers, passes the entry through Fields and joins the result to WholeEnvelope, so
 * "heroes/train" is typed with the envelope and the fields of TrainAnswer together. A path without
 * an entry keeps just the envelope, because an intersection with unknown adds nothing. These are
 * types alone and vanish at compile time, so nothing here checks what the server really sent.
 */
import type * as api from "#game_core/proto/api";
import type { Fields } from "../request/endpoint";

interface WholeEnvelope extends api.Envelope {
  resources: api.ResourcesAnswer;
  /**
   * Required works one level deep: the members of updates can be read without a check, while
   * optional members inside them stay optional.
   */
  updates: Required<api.Updates>;
}

/** With the fields of a success: a test that expects a refusal doesn't look at them. */
export type AnswerTo<Path extends string> = WholeEnvelope &
  (Path extends keyof Answers ? Fields<Answers[Path]> : unknown);

/** What the client is told by the endpoints whose answers the tests look into. */
interface Answers {
  "profile/load": api.LoadProfileAnswer;
  "profile/get": api.GetProfilesAnswer;
  "players/get": api.GetProfileInfoAnswer;
  "campaign/passPoint": api.PassPointAnswer;
  "campaign/startMission": api.StartMissionAnswer;
  "campaign/startFight": api.StartFightAnswer;
  "campaign/finishFight": api.FinishFightAnswer;
  "campaign/autoFight": api.AutofightAnswer;
  "heroes/train": api.TrainAnswer;
  "heroes/levelup": api.HeroLevelUpAnswer;
  "items/equip": api.Answer<object, { power: number }>;
  "items/sell": api.Answer<api.ItemsAnswer>;
  "items/upgrade": api.Answer<api.ItemsAnswer & { newItem: string }>;
  "shop/buyConsumable": api.StockAnswer;
  "shop/containers": api.Answer<{ rewards: { account: api.AccountRewardsAnswer } }>;
  "shop/startTransaction": api.Answer<{ orderId: string }>;
  "pvp/requestOpponent": api.PvpOpponentAnswer;
  "pvp/repickOpponent": api.PvpOpponentAnswer;
  "pvp/startFight": api.StartPvpFightAnswer;
  "pvp/finishFight": api.FinishPvpFightAnswer;
  "leaderboards/players": api.LeaderboardAnswer;
  "leaderboards/clans": api.LeaderboardAnswer;
  "leaderboards/players_24h": api.LeaderboardAnswer;
  "clans/create": api.Answer<{ details: string }>;
  "clans/list": api.ClansListAnswer;
  "clans/get": api.ClanAnswer;
  "clans/join_requests": api.JoinRequestsAnswer;
  "clans/invitations": api.InvitationsAnswer;
  "clans/messages": api.MessagesAnswer;
  "clans/send_message": api.MessagesAnswer;
}
