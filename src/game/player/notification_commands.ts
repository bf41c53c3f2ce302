// Commands through which the fight tells its scene what to show: stories, rage, slots, the end.
import { AudioPlayer } from "#engine/audio/audio_player";
import { callFunc, delayTime, sequence } from "#platform/actions/actions";
import { platform } from "#platform/platform";
import { game } from "../globals";
import { fightTables } from "./fight_tables";
import type { CommandHandler, CommandHandlers } from "./objects/command_owners";
import { EffectObject } from "./objects/effect_object";
import type { Player } from "./player";

/**
 * Stops the fight for the length of a story. Listeners of dialogFinished are told while the fight
 * is still paused, and only then does it go on.
 */
const showDialog: CommandHandler<"show_dialog"> = (player, { dialog_id }) => {
  const fight = player.getFight();
  fight.setPause(true);
  const end = () => {
    player.dialogFinished.notify();
    fight.setPause(false);
  };
  // True only while runDialogue itself is running, which is how the callback tells an end within
  // that call from a later one.
  let isStarting = true;
  fight.runDialogue(dialog_id, () => {
    // A dialogue that is missing ends at once, before the wait for its end has begun.
    if (isStarting) platform.timers.setTimeout(end, 1);
    else end();
  });
  isStarting = false;
};

/** The delay goes on while the fight is paused. */
const timeDelay: CommandHandler<"time_delay"> = (player, { delay }) => {
  const notify = callFunc(() => player.timeDelayFinished.notify());
  player.getFight().runAction(sequence(delayTime(delay), notify));
};

/**
 * The new object is entered under object_id, the key by which player.getObject and delete_object
 * find it.
 */
const addCustomObject: CommandHandler<"add_custom_object"> = (player, args) => {
  const { object_id, class_name, info } = args;
  const ObjectClass = fightTables.customObjects.get(class_name);
  if (!ObjectClass) throw new Error(`No class "${class_name}" shows custom objects`);
  player.__objectMap.set(object_id, new ObjectClass(object_id, player, info));
};

const onAbilityUsed: CommandHandler<"on_ability_used"> = (player, args) => {
  const caster = player.getUnit(args.attacker_id);
  // The flag arrives as text, so it is compared with "true"; a plain truth test would also accept
  // "false". Cooldowns are started for the player's own party alone.
  if (args.is_enemy_party === "true") return;
  // A unit whose index has no ability slot is passed over silently.
  player.getFight().__abilities[caster.index]?.startCooldown(args.cooldown);
};

const onConsumableUsed: CommandHandler<"on_consumable_used"> = (player, { index }) => {
  const slot = player.getFight().__consumables[index];
  const id = slot?.getConsumableId();
  // A missing slot and a slot without a consumable both end here, before the slot or the profile
  // has changed. Otherwise one piece leaves the profile for each use.
  if (!id) throw new Error(`Consumable slot ${index} is empty`);
  slot?.setUsed();
  game.Profile.getConsumables().removeConsumable(id, 1);
};

const setConsumable: CommandHandler<"set_consumable"> = (player, { id, index, number }) => {
  const consumable = game.ConsumablesDatabase.getConsumable(id);
  // Thrown before the slot is touched, so an unknown id leaves its old content in place.
  if (!consumable) throw new Error(`No consumable "${id}" in the consumables database`);
  player.getFight().setConsumableToSlot(index, consumable, number);
};

function enableAbility(player: Player, partyId: number, unitId: string, enabled: boolean): void {
  // A unit that has already been taken out of the object map is ignored, as the command may arrive
  // after it has gone.
  if (!player.getObject(unitId)) return;
  player.getFight().enableAbility(partyId, player.getUnit(unitId).__index, enabled);
}

/**
 * Partial allows gaps: COMMAND_OWNERS also gives the player commands such as bind_unit and wait,
 * which are not in this table. The satisfies clause still checks names and arguments, while each
 * handler keeps its own exact type.
 */
export const NOTIFICATION_COMMANDS = {
  show_dialog: showDialog,
  time_delay: timeDelay,
  add_effect: (player, { object_id }) => {
    // The effect starts out blank. The apply command, addressed to this object_id, brings its
    // targets and visuals.
    player.__objectMap.set(object_id, new EffectObject(object_id));
  },
  add_custom_object: addCustomObject,
  delete_object: (player, { object_id }) => {
    // Finalized before it is dropped from the map; an unknown id passes without an error. An
    // EffectObject forgets its effect id and targets here, and with them its claim to a shared
    // icon.
    player.getObject(object_id)?.finalize();
    player.__objectMap.delete(object_id);
  },
  update_rage: (player, { party_id, value, max }) => {
    player.getFight().updateRage(party_id, value, max);
  },
  on_ability_used: onAbilityUsed,
  on_consumable_used: onConsumableUsed,
  play_heal_sound: (_, { sound_resource_id }) => new AudioPlayer(sound_resource_id).play(),
  set_consumable: setConsumable,
  victory: (player, result) => player.getFight().onVictory(result),
  defeat: (player, result) => player.getFight().onDefeat(result),
  on_ability_enabled: (player, { party_id, unit }) => enableAbility(player, party_id, unit, true),
  on_ability_disabled: (player, { party_id, unit }) => enableAbility(player, party_id, unit, false),
  tutorial_step: () => game.services.tutorialService.nextStep(),
} satisfies Partial<CommandHandlers<"player">>;
