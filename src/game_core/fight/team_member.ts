// The template from which a fight makes a unit: a player's hero or a mob of the campaign.

import type { Balance } from "../model/balance";
import type { PlayerHero } from "../model/player/player_hero";
import type { AttributeMap } from "../model/units/attribute";
import type { MobState } from "../model/units/mob_state";
import { StatsCalculator } from "../model/units/stats_calculator";
import type { SynergyDescription } from "../model/units/synergy_description";
import type { UnitDescription } from "../model/units/unit_description";

/**
 * Level and power come from the state of the hero or mob, weapon, abilities and skills from its
 * description. The two static factories bring these together and throw when the description is not
 * found.
 */
export class TeamMember {
  /** Hero or mob id. */
  id: string;
  isMob: boolean;
  /** Missing when the mob has no such level: no unit can be made then. */
  attributes: AttributeMap | undefined;
  levelId = 0;
  /** Heroes only: which variant of the hero. */
  characterId: string | undefined;
  power = 0;
  weaponType: string | undefined;
  primaryAbilityId: string | undefined;
  abilitiesIds: string[] = [];
  skillsIds: string[] = [];

  constructor(id: string, isMob: boolean, attributes?: AttributeMap) {
    this.id = id;
    this.isMob = isMob;
    this.attributes = attributes;
  }

  /**
   * Undefined both when the stat is missing and when there are no attributes at all.
   */
  getAttribute(statId: string) {
    return this.attributes?.get(statId);
  }

  static fromPlayerHero(
    playerHero: PlayerHero,
    heroes: Balance["heroes"],
    items: Balance["items"],
    synergies: readonly SynergyDescription[],
  ): TeamMember {
    const { heroId, characterId } = playerHero;
    // An unknown hero and an unknown variant of a known hero both end in the error below.
    const character = heroes.getHero(heroId)?.getCharacter(characterId);
    if (!character) throw new Error(`Hero "${heroId}" has no character "${characterId}"`);
    const attributes = StatsCalculator.calcHeroStats(playerHero, synergies, heroes, items);
    const member = new TeamMember(heroId, false, attributes);
    // Set only on this path, so it stays undefined for a mob.
    member.characterId = characterId;
    return member.take(playerHero, character);
  }

  static fromCampaignFightMob(mobState: MobState, mobs: Balance["mobs"]): TeamMember {
    const mob = mobs.getMob(mobState.mobId);
    if (!mob) throw new Error(`No mob "${mobState.mobId}" in the mob database`);
    const attributes = StatsCalculator.calcMobStats(mobState, mobs);
    return new TeamMember(mobState.mobId, true, attributes).take(mobState, mob);
  }

  /**
   * The part common to both factories; it returns the member itself so that they can end with it.
   */
  private take(state: { levelId: number; power: number }, fighter: UnitDescription): this {
    this.levelId = state.levelId;
    this.power = state.power;
    this.weaponType = fighter.weaponType;
    // A description may hold null here, while the member knows only undefined.
    this.primaryAbilityId = fighter.primaryAbilityId ?? undefined;
    // Both lists are the description's own arrays, not copies, so changing them through the member
    // would change the description for everyone.
    this.abilitiesIds = fighter.abilitiesIds;
    this.skillsIds = fighter.skillsIds;
    return this;
  }
}
