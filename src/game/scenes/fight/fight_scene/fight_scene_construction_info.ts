// All that a fight's screen is told: which fight, who takes part with what, and whom to tell its end.
import type { FightInfo } from "#game_core/campaign/fight_info";
import type { Mission } from "#game_core/campaign/mission";
import type { Calculator } from "#game_core/fight/calculator";
import { TeamMember as FightUnit } from "#game_core/fight/team_member";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { Team } from "#game_core/model/player/team";
import { MobState } from "#game_core/model/units/mob_state";
import type { TeamMember } from "../../../client/fight/team_member";
import { error, log } from "../../../core/log/client_log";
import { game } from "../../../globals";

/** By place: what a slot holds, an empty slot (no id), or nothing at all. */
type ConsumableEntry = { id: string | null; number: number } | null | undefined;

export class FightSceneConstructionInfo {
  __fightInfo!: FightInfo;
  /** A calculator runs one fight: each start, a restart after an error too, asks for a new one. */
  __makeCalculator!: () => Calculator;
  /** Called a second after the end. */
  __fightHandler: (isVictory: boolean) => void = () => {};
  /** In slot order, as the enemies. */
  __playerTeamMembers: TeamMember[] = [];
  __enemiesTeamMembers: TeamMember[] = [];
  __playerConsumables: ConsumableEntry[] = [];
  /** Of another player. */
  __enemiesConsumables: ConsumableEntry[] = [];
  /** How many slots the player's account has opened. */
  __playerConsumableSlotsNumber = 0;
  __logger = { log, error };
  /** The mission that the fight belongs to: mobs that the player meets in it first are introduced. */
  __mission: Mission | undefined;

  /** New at each call, as the right one. */
  getLeftTeam(): Team {
    const ids = this.__playerTeamMembers.map((member) => member.id);
    return this.makeTeam(this.__playerTeamMembers, this.__playerConsumables, (member) =>
      makeOwnHero(member, ids),
    );
  }

  getRightTeam(): Team {
    return this.makeTeam(this.__enemiesTeamMembers, this.__enemiesConsumables, makeOpponentsHero);
  }

  private makeTeam(
    members: readonly TeamMember[],
    consumables: readonly ConsumableEntry[],
    makeHero: (member: TeamMember) => FightUnit,
  ): Team {
    const team = new Team();
    for (const member of members) {
      // One unknown fighter must not keep the others from fighting.
      if (isKnown(member)) team.add(member.isMob ? makeMob(member) : makeHero(member));
      else this.__logger.error(`The fight goes on without the unknown "${member.id}"`, "player");
    }
    this.__applyConsumablesToTeam(team, consumables);
    return team;
  }

  __applyConsumablesToTeam(team: Team, consumables: readonly ConsumableEntry[]): void {
    consumables.slice(0, Team.ConsumableSlotsCount).forEach((entry, index) => {
      if (entry) team.setConsumablesToSlot(entry.id || null, entry.id ? entry.number : 0, index);
    });
  }
}

function isKnown({ id, isMob }: TeamMember): boolean {
  const record = isMob ? game.MobDatabase.getMob(id) : game.CharactersDatabase.getHero(id);
  return record !== undefined && record !== null;
}

function makeMob({ id, level }: TeamMember): FightUnit {
  return FightUnit.fromCampaignFightMob(new MobState(id, level, 0), game.MobDatabase);
}

/** With his own level, equipment and synergies; one that the player does not own is as the entry says. */
function makeOwnHero({ id, level }: TeamMember, teamIds: string[]): FightUnit {
  const hero = game.Profile.getHeroes().getByUid(id) ?? new PlayerHero(id, level);
  return FightUnit.fromPlayerHero(
    hero,
    game.CharactersDatabase,
    game.PlayerEntity.getItemDatabase(),
    game.services.synergy.querySynergyOfTeamMember(hero, teamIds),
  );
}

/** Another player's: the server has counted his equipment into the stats. */
function makeOpponentsHero({ id, level, stats }: TeamMember): FightUnit {
  const hero = new PlayerHero(id, level);
  const items = game.PlayerEntity.getItemDatabase();
  const unit = FightUnit.fromPlayerHero(hero, game.CharactersDatabase, items, []);
  if (stats) unit.attributes = stats.makeAttributes();
  return unit;
}
