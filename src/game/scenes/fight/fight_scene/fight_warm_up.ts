// Before a fight runs: fetches the pictures that the fighters' attacks and abilities show, and the sounds.
import { engine } from "#engine/globals";
import type { TeamMember } from "#game_core/fight/team_member";
import { ValueArray } from "#game_core/fight/value_array";
import type { Team } from "#game_core/model/player/team";
import type { VisualMap } from "#game_core/model/units/visual_map";
import type { VisualsConfiguration } from "#game_core/model/units/visuals_configuration";
import { platform } from "#platform/platform";
import { game } from "../../../globals";

/** The units' own shots and hits; flares come later in a fight than its first blow. */
const ATTACK_MAPS = ["projectiles", "target", "ranged", "melee", "unit", "muzzle"] as const;
const ABILITY_MAPS = ["projectiles", "target", "unit"] as const;
/** A fight needs no connection: pictures that come later show up by themselves. */
const LONGEST_WAIT_MS = 10_000;

export class FightWarmUp {
  /** With repeats: several mobs may share their looks. */
  __cachedImagesFilenames: string[] = [];
  __cachedSoundsFilenames: string[] = [];
  __cachedImagesLoaded = 0;
  /** The fight waits for it. */
  __cachedImagesLoadingCompleted = false;

  /** `onEnd` is called once, at once when there is nothing to fetch. A picture that cannot be had is done without. */
  loadCachedResources(teams: readonly Team[], onEnd: () => void): void {
    for (const team of teams) this.cacheResources(team);
    const urls = this.__cachedImagesFilenames;
    const finish = () => {
      if (this.__cachedImagesLoadingCompleted) return;
      platform.timers.clearTimeout(timeout);
      this.preloadEffects();
      onEnd();
    };
    const timeout = platform.timers.setTimeout(finish, LONGEST_WAIT_MS);
    if (urls.length === 0) finish();
    for (const url of urls) {
      platform.textures.loadImage(url, () => {
        this.__cachedImagesLoaded += 1;
        if (this.__cachedImagesLoaded === urls.length) finish();
      });
    }
  }

  cacheResources(team: Team): void {
    for (const member of team.characters) {
      const { visuals, primaryAbilityId } = looksOf(member);
      for (const name of ATTACK_MAPS) this.__cacheResourcesFromMap(visuals?.attack[name]);
      const ability = primaryAbilityId && game.AbilityDatabase.getAbility(primaryAbilityId);
      if (!ability) continue;
      for (const name of ABILITY_MAPS) this.__cacheResourcesFromMap(ability.visuals[name]);
    }
  }

  /** Every key that speaks of a "resource_id" names one picture or a list of them. */
  __cacheResourcesFromMap(map: VisualMap | undefined): void {
    for (const [key, value] of map ?? []) {
      if (!key.includes("resource_id")) continue;
      // A record that says something else there is read no further.
      if (typeof value !== "string" && !(value instanceof ValueArray)) return;
      const ids = typeof value === "string" ? [value] : value.impl.map((frame) => frame.asString());
      this.__cachedImagesFilenames.push(
        ...ids.flatMap((id) => engine.assets.getPictureUrl(id) ?? []),
      );
    }
  }

  preloadEffects(): void {
    this.__cachedSoundsFilenames = engine.assets
      .getAssetsList()
      .filter((url) => url.toLowerCase().includes("wav"));
    for (const url of this.__cachedSoundsFilenames) platform.audio.preloadEffect(url);
    this.__cachedImagesLoadingCompleted = true;
  }
}

interface Looks {
  visuals?: VisualsConfiguration | null;
  primaryAbilityId?: string | null;
}

function looksOf({ id, isMob, characterId }: TeamMember): Looks {
  const record = isMob
    ? game.MobDatabase.getMob(id)
    : game.CharactersDatabase.getHero(id)?.getCharacter(characterId ?? "default");
  return record ?? {};
}
