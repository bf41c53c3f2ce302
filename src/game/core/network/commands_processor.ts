// One way to run a command of whatever kind and to hear what became of it.
import type { OnAnswer, OnFailure } from "./transport";

export interface Command<Answer> {
  execute<Context>(
    context: Context,
    onAnswer: OnAnswer<Answer, Context>,
    onFailure: OnFailure<Context>,
  ): void;
}

/** `success`: an answer came; whether it is a refusal stands in the payload. */
export type CommandResult<Answer> = { success: true; payload: Answer } | { success: false };

export class CommandsProcessor {
  process<Answer, Context, Kind extends Command<Answer>>(
    command: Kind & Command<Answer>,
    callback: (command: Kind, result: CommandResult<Answer>, context: Context) => void,
    context: Context,
  ): void {
    command.execute(
      context,
      (payload, context) => callback(command, { success: true, payload }, context),
      (context) => callback(command, { success: false }, context),
    );
  }
}
