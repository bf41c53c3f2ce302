// Plays the simulation's commands: hands each to the object that it addresses, and holds the queue
// while something must first be seen.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Event } from "#engine/events/event";
import type { AnyCommand, CommandArguments, CommandsQueue } from "#game_core/fight/commands_queue";
import { PartyLeft, PartyRight, PlayerObjectID } from "#game_core/fight/fight_constants";
import type { ValueArray } from "#game_core/fight/value_array";
import { Target as TargetType } from "#game_core/model/enums";
import { PlayerHero } from "#game_core/model/player/player_hero";
import type { Team } from "#game_core/model/player/team";
import { MobState } from "#game_core/model/units/mob_state";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { Config } from "../core/config";
import { game } from "../globals";
import type { IAction } from "./actions/action";
import type { FightStage, ShownText, UnitStage } from "./fight_stage";
import { fightTables, type TargetUnit } from "./fight_tables";
import { NOTIFICATION_COMMANDS } from "./notification_commands";
import { PlayerObject } from "./objects/player_object";
import type { UnitBody } from "./objects/unit_body";
import type { UnitObject } from "./objects/unit_object";
import type { UnitState } from "./objects/unit_object_visuals";
import { PartyPositions } from "./party_positions";
import { PLACEMENT_COMMANDS } from "./placement_commands";
import { RootActions } from "./root_actions";
import type { Target } from "./target";

export interface PartySlot {
  /** Fractions of the scene's size. */
  readonly position: Readonly<Point>;
  /** 1 in the left party, -1 in the right one. */
  readonly direction: 1 | -1;
  character: UnitObject | undefined;
  /** Higher ones are drawn over lower ones. */
  readonly defaultLayer: number;
}

export interface TeamEntry {
  state: UnitState;
  unit: UnitObject | undefined;
  objectId?: string;
}

const LAYERS = [
  [3, 5, 1],
  [1, 5, 3],
];

type TeamLike = Pick<Team, "characters">;

interface Turn {
  unit: UnitObject;
  from: Point;
  to: Point;
  layer: number;
  direction: number;
  onEnd: () => void;
}

export class Player extends PlayerObject {
  readonly __objectMap = new Map<string, PlayerObject>([[PlayerObjectID, this]]);
  readonly __parties: readonly (readonly PartySlot[])[];
  readonly __teams: readonly TeamEntry[][] = [[], []];
  readonly __actions = new RootActions();
  readonly dialogFinished = new Event("player.dialog_finished");
  readonly timeDelayFinished = new Event("player.time_delay");
  readonly unitPartyChanged = new Event("player.change_unit_party");
  private __scene: UnitStage | FightStage | undefined;
  private __paused = false;

  constructor(scene: UnitStage | FightStage, leftTeam: TeamLike, rightTeam: TeamLike) {
    super(PlayerObjectID);
    this.__scene = scene;
    this.__parties = [PartyLeft, PartyRight].map((partyId) =>
      PartyPositions[partyId]!.map((position, index) => ({
        position,
        direction: partyId === PartyLeft ? 1 : -1,
        character: undefined,
        defaultLayer: LAYERS[partyId]![index]!,
      })),
    );
    [leftTeam, rightTeam].forEach((team, partyId) => {
      for (const { id, levelId, isMob } of team.characters) {
        this.addCharacter(
          isMob ? new MobState(id, levelId, 0) : new PlayerHero(id, levelId),
          partyId,
        );
      }
    });
    this.registerCommandHandlers<"player">({
      ...PLACEMENT_COMMANDS,
      ...NOTIFICATION_COMMANDS,
      wait: (_, args) => this.__wait(args),
    });
    this.addEvent("dialog_finished", this.dialogFinished);
    this.addEvent("time_delay", this.timeDelayFinished);
    this.addEvent("change_unit_party", this.unitPartyChanged);
  }

  // ── Playing ──

  /** One frame. True while there was something to play or to wait for: the fight stands still then. */
  process(queue: CommandsQueue): boolean {
    this.__actions.update();
    if (this.__paused) return true;
    let command = queue.pop();
    if (!command) return false;
    while (command) {
      this.dispatch(command);
      if (this.__paused) break;
      command = queue.pop();
    }
    return true;
  }

  private dispatch(command: AnyCommand): void {
    try {
      const object = this.getObject(command.getTarget());
      if (object) object.processCommand(command.getName(), this, command.args);
      else platform.log.log(`No object with id=${command.getTarget()} found`);
    } catch (error) {
      // For good: what follows would play on a field that is out of step with the fight.
      this.__paused = true;
      game.log.error(error instanceof Error ? error.message : String(error), "player");
      if (this.__scene) this.getFight().showErrorModal();
    }
  }

  private __wait({ id, event: name }: CommandArguments["wait"]): void {
    if (!id || !name) throw new Error("wait : bad parameters");
    const object = this.getObject(id);
    if (!object) throw new Error(`No object with id=${id} found`);
    const event = object.getEvent(name);
    if (!event) throw new Error(`Object(id=${id}) has no event '${name}'`);
    this.__paused = true;
    // Reading an introduction is no standstill.
    const isAnnouncement = name === "mob_announced";
    if (isAnnouncement) this.getFight().setStatePause(true);
    game.log.log(`Player: waiting for event=${name} on #${id}`);
    const connection = event.connect(() => {
      game.log.log(`Player: event ${name} triggered; resuming`);
      event.disconnect(connection);
      this.__paused = false;
      if (isAnnouncement && this.__scene) this.getFight().setStatePause(false);
    });
  }

  // ── Actions ──

  /** It first runs in the next frame. */
  queueAction(action: IAction): void {
    this.__actions.add(action);
  }

  /** Cuts the action off; the units that it kept busy are free. */
  unqueueAction(action: IAction): void {
    this.__actions.remove(action);
  }

  /** Units tell it, so that an action that is cut off leaves none of them busy. */
  noteBusy(unit: UnitBody, isBusy: boolean, holder?: IAction): void {
    this.__actions.noteBusy(unit, isBusy, holder);
  }

  /** Jumps a unit to a place and turns it on the way. */
  queueTurn({ unit, from, to, layer, direction, onEnd }: Turn): IAction {
    const builder = fightTables.direction.get("change_dir");
    if (!builder)
      throw new Error("The fight's tables are empty: call fillFightTables at the start");
    const delay = Config.MELEE_JUMP_DURATION;
    const action = builder.build(unit, delay, from, to, layer, direction, onEnd);
    this.queueAction(action);
    return action;
  }

  // ── Who is there ──

  /** The fight's own scene; while units only walk, there is none. */
  getFight(): FightStage {
    const scene = this.__scene;
    if (!scene || !("showErrorModal" in scene)) throw new Error("No fight runs on this scene");
    return scene;
  }

  getObject(id: string): PlayerObject | undefined {
    return this.__objectMap.get(id);
  }

  /** For commands that cannot do without the unit. */
  getUnit(id: string): UnitObject {
    const unit = this.getObject(id);
    if (!unit || !("__unitNode" in unit)) throw new Error(`No unit with id=${id} found`);
    return unit as UnitObject;
  }

  /** For the list of {objectId, uid} that abilities and effects carry. */
  extractObjects(array: ValueArray): TargetUnit[] {
    return array.impl.map((value) => {
      const target = value.asDictionary();
      return {
        unit: this.getUnit(target.getString("objectId") ?? ""),
        uid: target.getString("uid"),
      };
    });
  }

  /** Undefined in the place of a target whose object has gone. */
  extractUnitsFromTargets(targets: readonly Target[]): (UnitObject | undefined)[] {
    return targets.map((target) => this.getObject(target.getObjectId()) as UnitObject | undefined);
  }

  /** What an ability or a consumable can be aimed at; undefined for `Self` without a caster. */
  getPossibleUnitsForTarget(type: TargetType, caster?: UnitObject): Target[] | undefined {
    if (type === TargetType.Self) return caster?.getSelectionTargets();
    const parties = SELECTED_PARTIES.get(type) ?? [];
    return parties.flatMap((partyId) =>
      this.selectCharacters((unit) => unit?.partyId === partyId && !unit.isDead()).flatMap(
        // Some have their slot long before they enter the field.
        (unit) => (unit?.hasModel() ? unit.getSelectionTargets() : []),
      ),
    );
  }

  /** Left slots first; the test also sees empty ones. */
  selectCharacters(test: (unit: UnitObject | undefined) => boolean): (UnitObject | undefined)[] {
    return this.__parties
      .flat()
      .map((slot) => slot.character)
      .filter(test);
  }

  getSlot(partyId: number, index: number): PartySlot {
    const slot = this.__parties[partyId]?.[index];
    if (!slot) throw new Error(`Party ${partyId} has no slot ${index}`);
    return slot;
  }

  /** Where units of that slot stand, in fractions of the scene's size: a giant sends them out of his way. */
  getPlace(partyId: number, index: number): Readonly<Point> {
    const { position } = this.getSlot(partyId, index);
    const party = this.__parties[partyId]!;
    const giant = party.find(({ character }) => character?.placesBeside && character.hasModel());
    return giant?.character?.placesBeside?.[index] ?? position;
  }

  getPartyUnitsAmount(partyId: number): number {
    return this.__teams[partyId]?.length ?? 0;
  }

  addCharacter(state: UnitState, partyId: number): void {
    this.__teams[partyId]?.push({ state, unit: undefined });
  }

  // ── What units tell ──

  showDamage(position: Point, text: ShownText, style: string): void {
    this.getFight().showDamage(position, text, style);
  }

  /** A fallen hero's ability slot goes dark. */
  onDeath(unit: UnitObject): void {
    if (unit.partyId === PartyLeft) this.getFight().setAbilityToSlot(undefined, unit.index);
  }

  /** The body that is hit decides by its table, the blow by its weapon type. */
  playHitSound(tableId: string | undefined, weaponType: string | undefined): void {
    const table = game.SoundTablesDatabase.getSoundsTable(tableId);
    if (!weaponType) platform.log.log("weapon type is null");
    const soundId = table.get(weaponType || "default");
    if (soundId) new AudioPlayer(soundId).play();
    else platform.log.log(`empty sound table for ${weaponType} and ${tableId}`);
  }

  /** When its scene is left. */
  cleanup(): void {
    this.__objectMap.clear();
    this.__scene = undefined;
  }
}

const SELECTED_PARTIES = new Map<TargetType, readonly number[]>([
  [TargetType.EnemyHero, [PartyRight]],
  [TargetType.EnemyParty, [PartyRight]],
  [TargetType.AllyHero, [PartyLeft]],
  [TargetType.AllyParty, [PartyLeft]],
  [TargetType.Hero, [PartyLeft, PartyRight]],
]);
