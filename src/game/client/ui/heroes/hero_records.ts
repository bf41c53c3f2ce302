// What the balance says about a hero. A hero that it does not know is a fault, and throws.
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { AbilityDescription } from "#game_core/model/units/ability_description";
import type { AttributeMap } from "#game_core/model/units/attribute";
import type { Character } from "#game_core/model/units/character";
import type { Hero } from "#game_core/model/units/hero";
import { StatsCalculator } from "#game_core/model/units/stats_calculator";
import { textOf } from "../../../core/l10n/get_string";
import { game } from "../../../globals";
import { NumberFormatter } from "../numbers/number_formatter";
import { Utils } from "../utils";
import { isAtLevelCap } from "./hero_state";

/** Enough to know a hero's looks by: he need not be the player's own. */
export type HeroIdentity = Pick<PlayerHero, "heroId" | "characterId">;

export function heroRecord(heroId: string): Hero {
  const hero = game.CharactersDatabase.getHero(heroId);
  if (!hero) throw new Error(`The balance has no hero "${heroId}"`);
  return hero;
}

export function characterOf({ heroId, characterId }: HeroIdentity): Character {
  const character = heroRecord(heroId).getCharacter(characterId);
  if (!character) throw new Error(`Hero "${heroId}" has no character "${characterId}"`);
  return character;
}

/** Without what he wears. */
export function attributesAt(hero: HeroIdentity, levelId: number): AttributeMap {
  const level = characterOf(hero).getLevel(levelId);
  if (!level) throw new Error(`Hero "${hero.heroId}" has no level ${levelId}`);
  return level.makeAttributes();
}

/** At that level, with what he wears. */
export function equippedAttributesAt(hero: PlayerHero, levelId: number): AttributeMap {
  const items = game.PlayerEntity.getItemDatabase();
  return StatsCalculator.calcHeroStats({ ...hero, levelId }, [], game.CharactersDatabase, items);
}

/** As the server will reckon it. */
export function powerAt(hero: PlayerHero, levelId: number): number {
  const level = characterOf(hero).getLevel(levelId);
  if (!level) throw new Error(`Hero "${hero.heroId}" has no level ${levelId}`);
  const attributes = equippedAttributesAt(hero, levelId);
  return game.services.powerCalculator.calculateHeroPower(level, attributes);
}

export function primaryAbilityOf(hero: HeroIdentity): AbilityDescription {
  const id = characterOf(hero).primaryAbilityId ?? "";
  const ability = game.AbilityDatabase.getAbilityDescription(id);
  if (!ability) throw new Error(`Hero "${hero.heroId}" has no ability "${id}"`);
  return ability;
}

/** How full his bar of experience is; on the last level it is full. */
export function experienceShare(levelId: number, experience: number): number {
  const needed = game.HeroLevelProgression.getExperience(levelId + 1);
  return needed > 0 ? experience / needed : 1;
}

/** "120 / 600", for that bar; nothing once it is full, or when no rank will ever bring him another level. */
export function experienceText(hero: PlayerHero): string {
  const { levelId, exp } = hero;
  const needed = game.HeroLevelProgression.getExperience(levelId + 1);
  const isGrownUp = isAtLevelCap(hero) && !game.UnlockFeatureInfoService.canHeroesMaxLevelRise();
  if (exp >= needed || isGrownUp) return "";
  return [exp, needed].map((points) => NumberFormatter.numberToStringWithSpace(points)).join(" / ");
}

export function bigClassIconOf(heroId: string): string | undefined {
  const icon = heroRecord(heroId).getClazz()?.iconRes;
  return icon && `${icon}_big`;
}

/** The ability's description with the figures of a unit of that level and those attributes. */
export function describeAbility(
  ability: AbilityDescription,
  unit: { levelId: number; attributes: AttributeMap },
  templateKey = ability.getDescriptionText() ?? "",
): string {
  return game.services.descriptionService.convertAbilityDescription(
    unit.levelId,
    Utils.collectHeroStats(unit.attributes),
    ability,
    textOf(templateKey),
    game.Balance.balanceValues,
  );
}
