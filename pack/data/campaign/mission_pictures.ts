// Chooses the face that stands for a mission on the map.
import type { FightInfo } from "#game_core/campaign/fight_info";
import type { MobId } from "#game_core/visuals/mob_looks";
import { medalOf } from "../mobs/medals";

export class MissionPictures {
  private readonly shown: string[] = [];

  /** Its last boss; else, so that neighbours differ, the enemy who was not shown for the longest time. */
  choose(fights: readonly FightInfo[]): string {
    const enemies = fights.toReversed().flatMap(({ enemies }) => enemies ?? []);
    const medals = enemies.map(({ id }) => medalOf(id as MobId));
    const lastShown = ({ name }: { name: string }) => this.shown.lastIndexOf(name);
    const { name } =
      medals.find(({ isBoss }) => isBoss) ??
      medals.reduce((one, other) => (lastShown(other) < lastShown(one) ? other : one));
    this.shown.push(name);
    return name;
  }
}
