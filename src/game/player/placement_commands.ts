// Commands that bring units onto the field, move them between the parties and take them off.

import type { Dictionary } from "#game_core/fight/dictionary";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { TeamMember } from "#game_core/fight/team_member";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { MobState } from "#game_core/model/units/mob_state";
import { callFunc, delayTime, sequence } from "#platform/actions/actions";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { Config } from "../core/config";
import { game } from "../globals";
import { fightTables } from "./fight_tables";
import { isMobToAnnounce } from "./mob_announcement";
import type { CommandHandler, CommandHandlers } from "./objects/command_owners";
import type { UnitObject } from "./objects/unit_object";
import { describeUnit, type UnitState } from "./objects/unit_object_visuals";
import type { Player } from "./player";

/** px beyond the side edge to which units leave. */
const LEAVE_BEYOND_EDGE = 200;

/**
 * Ties an object to an entry of the party's team list, then files it in three places: that entry,
 * the slot and the player's object map. set_unit and the other placement commands look the unit up
 * by object_id, so it must be bound first.
 */
const bindUnit: CommandHandler<"bind_unit"> = (player, args) => {
  const { party_id, index, object_id, unit_id, inheritor, state } = args;
  // A unit that joins later carries its own state. It is appended before the search, so that the
  // search below can find it.
  if (state) player.addCharacter(readState(state), party_id);
  const team = player.__teams[party_id] ?? [];
  const entry = team.find((candidate) => idOf(candidate.state) === unit_id);
  if (!entry) throw new Error(`Party ${party_id} has no unit "${unit_id}"`);
  const UnitClass = fightTables.units.get(inheritor);
  if (!UnitClass) throw new Error(`No class "${inheritor}" shows units`);
  // The ids of the whole party, the unit's own included, go along for the synergy query; a mob's
  // member ignores them.
  const member = makeTeamMember(
    entry.state,
    team.map((other) => idOf(other.state)),
  );
  const unit = new UnitClass(object_id, entry.state, player, party_id, member);
  entry.unit = unit;
  player.getSlot(party_id, index).character = unit;
  player.__objectMap.set(object_id, unit);
};

/**
 * Brings a bound unit from its birth place to its field position. It is busy from this command on,
 * and setupFinished fires only when the transfer ends, so a queued wait for it holds back what
 * follows.
 */
const setUnit: CommandHandler<"set_unit"> = (player, args) => {
  const { party_id, index } = args;
  const slot = player.getSlot(party_id, index);
  const unit = player.getUnit(args.object_id);
  // An empty transfer_anim counts as none: the unit's own template comes next, then
  // "transfer_move".
  const template = args.transfer_anim || unit.visuals.transferTemplate || "transfer_move";
  const from = unit.getBornPosition(party_id, index);
  const { defaultLayer } = slot;
  unit.addToScene(player.getFight(), index, from, true, args.attach_fibbet > 0);
  const to = unit.getFieldPosition(party_id, index);
  // Kept as the landing place, not the present one: change_unit_party later starts its jump from
  // here.
  unit.__defaultPosition = to;
  transfer(player, unit, template, args.delay, from, to, defaultLayer, () =>
    unit.setupFinished.notify(),
  );
  // A direction of 0 or none in the visuals leaves the choice to the slot: 1 on the left, -1 on
  // the right.
  unit.setDirection(unit.visuals.direcion || slot.direction);
  unit.setDefaultLayer(defaultLayer);
  unit.partyId = party_id;
  unit.index = index;
  // Only heroes of the left party fill an ability slot. Ids that the database does not know are
  // dropped, so the list can be shorter than abilitiesIds, or empty.
  if (party_id === PartyLeft && !(unit.__state instanceof MobState)) {
    const abilities = describeUnit(unit.__state).abilitiesIds.flatMap(
      (id) => game.AbilityDatabase.getAbility(id) ?? [],
    );
    player.getFight().setAbilityToSlot(abilities, index);
  }
};

/**
 * Sends the unit off sideways at the height where it starts and removes it only when the transfer
 * has ended.
 */
const removeUnit: CommandHandler<"remove_unit"> = (player, args) => {
  const slot = player.getSlot(args.party_id, args.index);
  const unit = player.getUnit(args.object_id);
  slot.character = unit;
  const { width, height } = player.getFight();
  // Slots hold fractions: x 0.11 on a scene 1000 px wide gives 110.
  const place = { x: slot.position.x * width, y: slot.position.y * height };
  const from = unit.keptOnScreen(place);
  // The slot's place decides the side, not the party id. At a width of 1000 a slot at 0.39 leaves
  // towards -200, one at 0.61 towards 1200.
  const isLeft = slot.position.x < 0.5;
  const to = { x: isLeft ? -LEAVE_BEYOND_EDGE : width + LEAVE_BEYOND_EDGE, y: from.y };
  const template = args.transfer_anim || "transfer_move";
  transfer(player, unit, template, args.delay, from, to, slot.defaultLayer, () => unit.remove());
};

/**
 * party_id is the party that the unit joins, so index_old counts in the opposite one.
 */
const changeUnitParty: CommandHandler<"change_unit_party"> = (player, args) => {
  const { party_id, index_old, index_new } = args;
  const unit = player.getUnit(args.object_id);
  const slot = player.getSlot(party_id, index_new);
  // The old slot is emptied, or searches over the slots would meet the unit twice.
  player.getSlot(party_id === 0 ? 1 : 0, index_old).character = undefined;
  slot.character = unit;
  // Read before __defaultPosition is overwritten below; otherwise the jump would start where it
  // ends.
  const from = unit.__defaultPosition;
  const to = unit.getFieldPosition(party_id, index_new);
  unit.partyId = party_id;
  unit.__index = index_new;
  unit.__defaultPosition = to;
  unit.setDefaultLayer(slot.defaultLayer);
  const turn = player.queueTurn({
    unit,
    from,
    to,
    layer: slot.defaultLayer,
    direction: slot.direction,
    onEnd: () => player.unitPartyChanged.notify(),
  });
  // The turn first runs in the next frame, but the unit must be busy at once. Naming the turn as
  // holder lets the unit go free if the turn is cut off.
  unit.setBusy(true, turn);
};

/**
 * An object that is no longer in the map is passed over quietly, whereas getUnit would throw and
 * stop the fight.
 */
const announceMob: CommandHandler<"announce_mob"> = (player, { object_id, mob_uid }) => {
  if (!player.getObject(object_id)) return;
  const unit = player.getUnit(object_id);
  const fight = player.getFight();
  if (isMobToAnnounce(mob_uid, fight.getCampaignMission())) {
    fight.runAction(
      sequence(
        delayTime(Config.FIGHT_ANNOUNCE_DELAY),
        callFunc(() => fight.announceMob(unit)),
      ),
    );
  } else {
    // After the wait, which follows this command.
    platform.timers.setTimeout(() => unit.mobAnnounced.notify(), 1);
  }
};

/**
 * The player spreads this table into its own handlers; satisfies checks the names and arguments
 * here without widening the type.
 */
export const PLACEMENT_COMMANDS = {
  bind_unit: bindUnit,
  set_unit: setUnit,
  remove_unit: removeUnit,
  change_unit_party: changeUnitParty,
  announce_mob: announceMob,
} satisfies Partial<CommandHandlers<"player">>;

/**
 * Shared by entering and leaving: finds the builder, marks the unit busy with the action as
 * holder, and queues it. An unknown template throws, which during play pauses the player for good.
 */
function transfer(
  player: Player,
  unit: UnitObject,
  template: string,
  delay: number,
  from: Point,
  to: Point,
  layer: number,
  onEnd: () => void,
): void {
  const builder = fightTables.transfer.get(template);
  if (!builder) throw new Error(`No transfer builder "${template}"`);
  const action = builder.build(unit, delay, from, to, layer, onEnd);
  unit.setBusy(true, action);
  player.queueAction(action);
}

function idOf(state: UnitState): string {
  return state instanceof MobState ? state.getMobId() : state.getHeroId();
}

/**
 * Expects { is_mob, state: { unit_id, level_id } }. Without is_mob the record is read as a hero.
 */
function readState(record: Dictionary): UnitState {
  const state = record.get("state")!.asDictionary();
  const id = state.get("unit_id")!.asString();
  const levelId = state.get("level_id")!.asNumber();
  return record.get("is_mob")?.asBoolean()
    ? new MobState(id, levelId, 1)
    : new PlayerHero(id, levelId);
}

/** For the unit's maximum health, as its panel shows it. */
function makeTeamMember(state: UnitState, teamIds: string[]): TeamMember {
  if (state instanceof MobState) return TeamMember.fromCampaignFightMob(state, game.MobDatabase);
  return TeamMember.fromPlayerHero(
    state,
    game.CharactersDatabase,
    game.PlayerEntity.getItemDatabase(),
    game.services.synergy.querySynergyOfTeamMember(state, teamIds),
  );
}
