/*
 * Turns a hero or a mob at a given level into a fresh map of attributes. For a hero, the modifiers
 * of equipment and synergies are then laid on these attributes, while a mob gets its level's stats
 * alone. The caller determines the active synergies beforehand, for example with SynergyAux. A
 * missing hero level throws, whereas a missing mob level is logged and gives undefined.
 */
import type { PlayerHero } from "../player/player_hero";
import type { IHeroProvider, IItemProvider, IMobProvider } from "../providers";
import type { AttributeMap } from "./attribute";
import type { MobState } from "./mob_state";
import type { SynergyDescription } from "./synergy_description";

export class StatsCalculator {
  /** The level's stats, then each worn item's modifiers, then each active synergy's. */
  static calcHeroStats(
    playerHero: Pick<PlayerHero, "heroId" | "characterId" | "levelId" | "equipment">,
    activeSynergies: readonly SynergyDescription[],
    heroes: IHeroProvider,
    items: IItemProvider,
  ): AttributeMap {
    const { heroId, characterId, levelId } = playerHero;
    const level = heroes.getHero(heroId)?.getCharacter(characterId)?.getLevel(levelId);
    if (!level) {
      throw new Error(`Hero "${heroId}" has no level ${levelId} of character "${characterId}"`);
    }
    // New Attribute objects, so the modifiers added below do not pile up in the level that other
    // calls read.
    const attributes = level.makeAttributes();
    for (const slot of playerHero.equipment) {
      // Compares with null and undefined instead of testing for truth, so an item id of 0 still
      // counts as worn.
      if (slot.itemId === null || slot.itemId === undefined) continue;
      const item = items.getItem(slot.itemId);
      if (item) item.applyModifiers(attributes);
      else {
        // An id without an item costs the hero only that item's modifiers; the remaining slots are
        // still applied.
        console.log(
          `Unit ${characterId} try to apply modifiers but item in slot ${slot.index} was corrupted`,
        );
      }
    }
    for (const synergy of activeSynergies) synergy.applyModifier(attributes);
    return attributes;
  }

  /** Nothing for a mob without that level. */
  static calcMobStats(state: MobState, mobs: IMobProvider): AttributeMap | undefined {
    const level = mobs.getMob(state.mobId)?.getLevel(state.levelId);
    if (!level) {
      console.log(`ERROR: Failed to get level with id ${state.levelId} of ${state.mobId} unit`);
    }
    return level?.makeAttributes();
  }
}
