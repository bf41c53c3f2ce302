// The one way to the clan endpoints and the clan screens. It keeps nothing, so any instance will do.
import type { ClanDetails } from "#game_core/clans/clan_details";
import type { ClanAnswer, Id } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { Navigator } from "../../../core/navigation/navigator";
import { runningRoot } from "../../../core/navigation/root_of";
import { type Endpoint, Server } from "../../../core/network/server";
import type { OnAnswer, OnFailure } from "../../../core/network/transport";
import { game } from "../../../globals";
import { ServerRequestWithModal } from "../../ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import type { ProfileInfo } from "../profile/profile_info";

type AnswerOf<Request> = Request extends Endpoint<never, infer Answer> ? Answer : never;

/** A refusal is an answer, too: look at `success`. */
type Handlers<Request, Context> = [
  context: Context,
  onAnswer?: OnAnswer<AnswerOf<Request>, Context>,
  onFailure?: OnFailure<Context>,
];

/** A clan of the search list; `submitted`: the player has asked to join it. */
export interface ListedClan {
  id: Id;
  submitted?: boolean;
}

export class ClansWorkflow {
  /** The one made last. */
  static __instance: ClansWorkflow | undefined;

  constructor() {
    ClansWorkflow.__instance = this;
  }

  static shared(): ClansWorkflow {
    return ClansWorkflow.__instance ?? new ClansWorkflow();
  }

  // ───────── screens ─────────

  /** The player's own clan, or the search for one. */
  run(): void {
    const { clanId } = game.PlayerEntity;
    if (clanId) this.showClanInfoById(clanId);
    else Navigator.showClansList();
  }

  showClanInfoById(clan: Id | ListedClan): void {
    const { id, submitted }: ListedClan = typeof clan === "object" ? clan : { id: clan };
    this.getClanInfo(
      id,
      undefined,
      (details) => Navigator.showClanInfo(details, submitted),
      () => ShowSuccessFalseModal(runningRoot()),
    );
  }

  showProfile(info: ProfileInfo): void {
    Navigator.showProfileInfo(info);
  }

  // ───────── behind the connecting dialog ─────────

  /** `onFailure` gets the refusal before the context, when there was one. */
  getClanInfo<Context>(
    id: Id,
    context: Context,
    onClan: (clan: ClanDetails, context: Context) => void,
    onFailure?: (...reason: [refusal: ClanAnswer, context: Context] | [context: Context]) => void,
  ): void {
    const onAnswer = (answer: ClanAnswer) => {
      if (answer.success) onClan(SerializationService.deserialize(answer.clan), context);
      else onFailure?.(answer, context);
    };
    Server.getClanInfo({ id }, context, onAnswer, onFailure);
  }

  getClanJoinRequests<C>(...handlers: Handlers<typeof Server.getClanJoinRequests, C>): void {
    Server.getClanJoinRequests({}, ...handlers);
  }

  getClansList<C>(query: string | undefined, ...handlers: Handlers<typeof Server.getClansList, C>) {
    Server.getClansList(query ? { query } : {}, ...handlers);
  }

  getProfiles<C>(ids: Id[], ...handlers: Handlers<typeof Server.getProfiles, C>): void {
    Server.getProfiles({ id: ids }, ...handlers);
  }

  // ───────── one of a kind at a time; a failure is told before its handler runs ─────────

  getInvitations<C>(clanId: Id, ...handlers: Handlers<typeof Server.getInvitations, C>): void {
    askOnce("getInvitations", Server.getInvitations, { id: clanId }, ...handlers);
  }

  updateInvitation<C>(
    clanId: Id,
    id: Id,
    accept: boolean,
    ...handlers: Handlers<typeof Server.updateInvitation, C>
  ): void {
    askOnce("updateInvitation", Server.updateInvitation, { clanId, id, accept }, ...handlers);
  }

  createClan<C>(
    name: string,
    description: string,
    ...handlers: Handlers<typeof Server.createClan, C>
  ): void {
    askOnce("createClan", Server.createClan, { name, description }, ...handlers);
  }

  leaveClan<C>(clanId: Id, ...handlers: Handlers<typeof Server.leaveClan, C>): void {
    askOnce("leaveClan", Server.leaveClan, { id: clanId }, ...handlers);
  }

  // ───────── chat, unseen ─────────

  sendMessage<C>(
    clanId: Id,
    text: string,
    ...handlers: Handlers<typeof Server.sendClanChatMessage, C>
  ): void {
    Server.sendClanChatMessage({ clanId, text }, ...handlers);
  }

  getMessages<C>(clanId: Id, ...handlers: Handlers<typeof Server.getClanChatMessages, C>): void {
    Server.getClanChatMessages({ clanId }, ...handlers);
  }
}

function askOnce<Data, Answer, Context>(
  name: string,
  request: Endpoint<Data, Answer>,
  data: Data,
  context: Context,
  onAnswer?: OnAnswer<Answer, Context>,
  onFailure?: OnFailure<Context>,
): void {
  ServerRequestWithModal(name, request, data, context, onAnswer, onFailure, runningRoot());
}
