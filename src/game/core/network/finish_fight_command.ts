/*
 * Wraps one finish-of-fight request as a command, so that CommandsProcessor can run it and tell an
 * answer from a failure without knowing which endpoint is behind it.
 */
import type { FinishFightAnswer, FinishFightRequest } from "#game_core/proto/api";
import type { Command } from "./commands_processor";
import { Server } from "./server";
import type { OnAnswer, OnFailure } from "./transport";

export class FinishFightCommand implements Command<FinishFightAnswer> {
  constructor(private readonly request: FinishFightRequest) {}

  execute<Context>(
    context: Context,
    onAnswer: OnAnswer<FinishFightAnswer, Context>,
    onFailure?: OnFailure<Context>,
  ): void {
    Server.finishCampaignFight(this.request, context, onAnswer, onFailure);
  }
}
