// What every object has that the simulation's commands address: an id, handlers and events to wait for.
import type { CommandArguments, CommandName, WaitEvent } from "#game_core/fight/commands_queue";
import type { Player } from "../player";
import type { CommandHandler, CommandHandlers, CommandOwner } from "./command_owners";

/** An `Event` of any payload, as far as a wait needs it. */
export interface Awaitable {
  connect(handler: () => void): number;
  disconnect(connection: number): void;
}

export class PlayerObject {
  readonly __objectId: string;
  private readonly __handlers = new Map<CommandName, CommandHandler<CommandName>>();
  private readonly __events = new Map<WaitEvent, Awaitable>();

  constructor(objectId: string) {
    this.__objectId = objectId;
  }

  processCommand<N extends CommandName>(name: N, player: Player, args: CommandArguments[N]): void {
    const handler = this.__handlers.get(name);
    if (!handler) {
      throw new Error(`Object(id=${this.__objectId}) cannot process command '${name}'`);
    }
    handler(player, args);
  }

  /** Write `(player, args) => this.attack(player, args)`: so the operation of a derived class runs. */
  registerCommandHandler<N extends CommandName>(name: N, handler: CommandHandler<N>): void {
    this.__handlers.set(name, handler as CommandHandler<CommandName>);
  }

  /** The type parameter names the kind of object: `registerCommandHandlers<"unit">({...})`. */
  registerCommandHandlers<Owner extends CommandOwner>(handlers: CommandHandlers<Owner>): void {
    for (const [name, handler] of Object.entries(handlers)) {
      this.__handlers.set(name as CommandName, handler as CommandHandler<CommandName>);
    }
  }

  addEvent(name: WaitEvent, event: Awaitable): void {
    this.__events.set(name, event);
  }

  getEvent(name: WaitEvent): Awaitable | undefined {
    return this.__events.get(name);
  }

  /** Right before the player forgets the object. */
  finalize(): void {}
}
