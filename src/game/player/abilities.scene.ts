/*
 * Lets the heroes of the database step up one by one against three fixed targets and use their
 * abilities. `open` prepares the pitch and returns while the loop runs on: it pushes an ability,
 * polls until the queue is empty and the caster is free, pauses, and removes the caster before the
 * next hero takes the same place.
 */
import { ValueArray } from "#game_core/fight/value_array";
import type { PlayScene } from "#tools/playground/play_scene";
import { game } from "../globals";
import { openPitch, seconds } from "./testing/open_pitch";
import { pushAbility } from "./testing/play_commands";

const TARGETS = ["brannoc_base", "nimra_base", "cindra_base"];

export const scene: PlayScene = {
  title: "The heroes' abilities, one after another",
  async open() {
    const pitch = await openPitch();
    const heroes = game.CharactersDatabase.getAll().map(({ id }) => id);
    pitch.start(heroes, TARGETS);
    TARGETS.forEach((id, index) => void pitch.putUnit(1, index, id));
    const play = async () => {
      for (const id of heroes) {
        const caster = pitch.putUnit(0, 1, id);
        for (const abilityId of abilitiesOf(id)) {
          pushAbility(pitch, "left1", abilityId, ["right0", "right1", "right2"]);
          while (pitch.queue.length > 0 || caster.isBusy()) await seconds(0.1);
          await seconds(0.5);
        }
        caster.remove();
      }
    };
    // Not awaited, so `open` is done before the show is.
    void play();
  },
};

/** An ability that only offers others is never used itself. */
function abilitiesOf(heroId: string): string[] {
  const ids = game.CharactersDatabase.getHero(heroId)?.getCharacter("default")?.abilitiesIds ?? [];
  // Looks at the first ability alone. If it has a "uids" list, those ids take its place; otherwise
  // it stands for itself.
  return ids.slice(0, 1).flatMap((id) => {
    const offered = game.AbilityDatabase.getAbility(id)?.getProperties().get("uids");
    return offered instanceof ValueArray ? offered.impl.map((value) => value.asString()) : [id];
  });
}
