/*
 * Fills the player's side with guest heroes in place of the team. Spawning first notes each team
 * member's health stat under its slot in the calculator's absentHealth, then builds a member for
 * each guest and adds it to the left party. Subclasses supply the guest list and may override a
 * hook that receives each placed unit.
 */
import { StatsDatabase } from "../../../model/databases/stats_database";
import { PlayerHero } from "../../../model/player/player_hero";
import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import { PartyLeft } from "../../fight_constants";
import { TeamMember } from "../../team_member";
import type { Unit } from "../../unit";
import { FightAI } from "./fight_ai";

export interface GuestHero {
  heroId: string;
  levelId: number;
  slot: number;
}

/** The player's own team sits out, unharmed: heroes of a fixed level fight in its place. */
export abstract class FightAIGuestHeroes extends FightAI {
  protected abstract readonly guests: readonly GuestHero[];

  override onSpawnLeftParty(calc: Calculator, team: Team): void {
    for (const [slot, member] of team.characters.entries()) {
      calc.absentHealth[slot] = member.getAttribute(StatsDatabase.StatHealth)?.eval();
    }
    const { heroes, items } = calc.balance;
    for (const { heroId, levelId, slot } of this.guests) {
      const hero = new PlayerHero(heroId, levelId);
      const member = TeamMember.fromPlayerHero(hero, heroes, items, []);
      // The delay is drawn per guest, so they walk in staggered: a draw of 0.4 gives 0.6 seconds.
      const unit = this.addUnitToFight(calc, member, PartyLeft, slot, {
        appearDelay: calc.random() * 1.5,
        isNewUnit: true,
        attachFibbet: true,
      });
      // No unit comes back when the guest could not be placed; the hook is then skipped.
      if (unit) this.welcome(calc, unit);
    }
  }

  /** A guest has just taken its slot. */
  protected welcome(_calc: Calculator, _guest: Unit): void {}
}
