// What the simulation tells the presentation: one table of all fight commands, and the queue they
// travel in. Names, arguments and order are a contract with the command player.
import { Dictionary, type PlainMap } from "./dictionary";
import { assertValueItem, Value, type ValueItem } from "./value";
import type { ValueArray } from "./value_array";

export type WaitEvent =
  | "mob_announced"
  | "change_unit_party"
  | "deal_damage"
  | "ability_used"
  | "setup_finished"
  | "time_delay"
  | "dialog_finished"
  | "dir_changed"
  | "animation_played"
  | "2nd_phase_activated"
  | "oskelt_transfered";

/** The presentation class that shows a unit. */
export type UnitPresentation =
  | "UnitObject"
  | "OskeltUnitObject"
  | "GrauselUnitObject"
  | "TentacleUnitObject"
  | "ForemotherUnitObject"
  | "ReactorGuardUnitObject";

/** How a unit enters or leaves; the empty text stands for the unit's own way. */
export type TransferAnimation =
  "transfer_move" | "transfer_anim" | "transfer_instantly" | "transfer_oskelt";

export type PopupStyle = "physical" | "critical" | "dodge" | "ability" | "heal" | "shield";

type Attack = { target_id: string; anim_id?: string };
type DamageReceived = { weapon_type: string; health_value: number; dodged: boolean };
type Death = {
  damage?: number;
  type?: string;
  weapon_type?: string;
  critical?: number;
  /** 1 for ability damage, else 0. */
  ability?: number;
  death_behaviour?: boolean;
  instant_death?: boolean;
  duration?: number;
  delay?: number;
};
type PopupText = { is_number: boolean; text: string; style: PopupStyle };
type HealthBar = { value: number };
type Result = { health_0: number; health_1: number; health_2: number };
/** The arguments are a visual record as it stands in the catalogue. */
type VisualRecord = { [key: string]: ValueItem };
type None = undefined;

/**
 * Party ids are 0 (the player's side) and 1, slots 0 to 2, times seconds of presentation time.
 * Every `health_value` and the `value` of a health bar are fractions of the maximum.
 */
export interface CommandArguments {
  // To "player", the command player itself.
  bind_unit: {
    party_id: number;
    index: number;
    object_id: string;
    unit_id: string;
    inheritor: UnitPresentation;
    /** {is_mob, state: {level_id, unit_id}}, for a unit that was in neither line-up. */
    state?: Dictionary;
  };
  set_unit: {
    delay: number;
    party_id: number;
    index: number;
    object_id: string;
    transfer_anim: TransferAnimation | "";
    /** 1 when the guide rides along, else 0. */
    attach_fibbet: number;
  };
  announce_mob: { object_id: string; mob_uid: string };
  remove_unit: {
    delay: number;
    party_id: number;
    index: number;
    object_id: string;
    transfer_anim: TransferAnimation;
  };
  change_unit_party: { object_id: string; index_old: number; index_new: number; party_id: number };
  /** `info` is {party_id, position}. */
  add_custom_object: { object_id: string; class_name: "HatchwayPlayerObject"; info: Dictionary };
  add_effect: { object_id: string };
  delete_object: { object_id: string };
  update_rage: { party_id: number; value: number; max: number };
  set_consumable: { index: number; id: string; number: number };
  on_ability_used: {
    ability_id: string;
    is_enemy_party: "true" | "false";
    attacker_id: string;
    cooldown: number;
  };
  on_consumable_used: { index: number; number: number };
  play_heal_sound: { sound_resource_id: string };
  on_ability_enabled: { party_id: number; unit: string };
  on_ability_disabled: { party_id: number; unit: string };
  show_dialog: { dialog_id: string };
  time_delay: { delay: number };
  wait: { id: string; event: WaitEvent };
  victory: Result;
  defeat: Result;
  tutorial_step: None;

  // To a unit.
  attack: Attack;
  use_ability: {
    ability_id: string;
    hide_ability_name?: boolean;
    /** {objectId, uid} per target. */
    targets: ValueArray;
    visuals: Dictionary;
  };
  on_ability_rejected: None;
  add_pending_ability: { icon_id: string };
  on_damage_received: DamageReceived;
  show_popup_text: PopupText;
  on_death: Death;
  on_heal: { health_value: number };
  refresh_health_bar: HealthBar;
  /** `state` is {is_mob, mob_state?: {level_id, mob_id}}. */
  replace_unit: { state: Dictionary };
  particle_effect: VisualRecord;
  spritesheet_effect: VisualRecord;
  remove_spritesheet_effect: { id: string };
  set_animation_speed: { speed: number };
  change_anim_controller: { anim_set_id: string };
  change_weapon_visibility: { visible: boolean };
  /** `value` is the shield's points, not a fraction. */
  on_shield_appeared: { value: number; res_low: string; res_top: string };
  on_shield_damage: { health_value: number; damage?: number };
  on_shield_destroyed: None;
  play_animation: { anim_id: "on_awake" | "on_ability" | "on_aim_in" };
  set_direction: { direction: number };

  // To an effect or behaviour, made before by "add_effect".
  apply: { effect_id: string; caster_id: string; visuals?: Dictionary; targets: ValueArray };
  tick: None;
  remove: None;

  // To boss objects.
  activate_2nd_phase: None;
  spawn_fog: None;
  open_hatch: None;
  oskelt_in: None;
  oskelt_out: None;
  attack_machine_gun: Attack;
  attack_plasma_gun: Attack;
  on_machine_gun_damage_received: DamageReceived;
  on_plasma_gun_damage_received: DamageReceived;
  on_machine_gun_death: Death;
  on_plasma_gun_death: Death;
  on_machine_gun_show_popup_text: PopupText;
  on_plasma_gun_show_popup_text: PopupText;
  refresh_machine_gun_health_bar: HealthBar;
  refresh_plasma_gun_health_bar: HealthBar;
}

export type CommandName = keyof CommandArguments;

/** The names whose arguments have the given shape, for units that rename a command. */
export type CommandWith<A> = {
  [N in CommandName]: CommandArguments[N] extends A
    ? A extends CommandArguments[N]
      ? N
      : never
    : never;
}[CommandName];

type Push<N extends CommandName> = CommandArguments[N] extends None
  ? [args?: undefined]
  : [args: CommandArguments[N] | Dictionary | ReadonlyMap<string, ValueItem>];

/** `AnyCommand` narrows by `name`: `command.args` then has that command's type. */
export type AnyCommand = { [N in CommandName]: Command<N> }[CommandName];

/** Keeps its arguments in the form they came in and converts on the first read of the other. */
export class Command<N extends CommandName = CommandName> {
  readonly target: string;
  readonly name: N;
  private plain: PlainMap | undefined;
  private dictionary: Dictionary | undefined;

  constructor(target: string, name: N, args?: PlainMap | Dictionary) {
    this.target = target;
    this.name = name;
    if (args instanceof Dictionary) this.dictionary = args;
    else if (args instanceof Map) this.dictionary = Dictionary.fromMap(args);
    else if (args) {
      for (const key in args) assertValueItem((args as Record<string, unknown>)[key]);
      this.plain = args;
    }
  }

  getTarget(): string {
    return this.target;
  }

  getName(): N {
    return this.name;
  }

  getArguments(): Dictionary | undefined {
    if (!this.dictionary && this.plain) {
      const dictionary = new Dictionary();
      for (const [key, item] of Object.entries(this.plain)) {
        if (item !== undefined) dictionary.put(key, new Value(item));
      }
      this.dictionary = dictionary;
    }
    return this.dictionary;
  }

  /** The typed way to read the arguments: the names and kinds of `CommandArguments`. */
  get args(): CommandArguments[N] {
    if (!this.plain && this.dictionary) {
      const plain: Record<string, ValueItem> = {};
      for (const [key, value] of this.dictionary.impl) plain[key] = value.storage;
      this.plain = plain;
    }
    return this.plain as CommandArguments[N];
  }
}

/** First in, first out; the presentation empties it between two steps of the simulation. */
export class CommandsQueue {
  private commands: Command[] = [];
  private next = 0;

  push<N extends CommandName>(target: string, name: N, ...[args]: Push<N>): void {
    this.commands.push(new Command(target, name, args as PlainMap | Dictionary | undefined));
  }

  /** Holds playback until the named object reports the event. */
  wait(id: string, event: WaitEvent): void {
    this.push("player", "wait", { id, event });
  }

  pop(): AnyCommand | undefined {
    const command = this.commands[this.next];
    if (!command) return undefined;
    this.next++;
    if (this.next === this.commands.length) {
      this.commands.length = 0;
      this.next = 0;
    }
    return command as AnyCommand;
  }

  get length(): number {
    return this.commands.length - this.next;
  }
}
