/*
 * Holds the request for a campaign fight until execute sends it; the answer or the failure then
 * reaches the given callbacks together with the caller's context.
 */
import type { StartFightAnswer, StartFightRequest } from "#game_core/proto/api";
import type { Command } from "./commands_processor";
import { Server } from "./server";
import type { OnAnswer, OnFailure } from "./transport";

export class StartFightCommand implements Command<StartFightAnswer> {
  constructor(private readonly request: StartFightRequest) {}

  execute<Context>(
    context: Context,
    onAnswer: OnAnswer<StartFightAnswer, Context>,
    onFailure?: OnFailure<Context>,
  ): void {
    Server.startCampaignFight(this.request, context, onAnswer, onFailure);
  }
}
