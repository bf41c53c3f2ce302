/*
 * Connects signals of GameEvents to sounds by walking a table of pairs. The listeners ignore the
 * arguments of a signal and make a new AudioPlayer at every notification.
 */
import { AudioPlayer } from "#engine/audio/audio_player";
import { Sound } from "#game_core/model/enums";
import type { GameEvents } from "./game_events";

/** Of whatever arguments. */
interface Signal {
  /**
   * A handler without parameters fits signals with any argument list, which lets them share one
   * table.
   */
  connect(handler: () => void): number;
}

/** Gives the player's doings their sounds. */
export class UISounds {
  /**
   * Meant for one call per GameEvents: a second one would connect a second set of listeners, and
   * the returned numbers are not kept for disconnecting.
   */
  setUp(events: GameEvents): void {
    const sounds: readonly (readonly [Signal, Sound])[] = [
      [events.onRankUp, Sound.RankUp],
      [events.onNewHeroAnnounced, Sound.HeroUnlock],
      [events.onHeroReadyForTraining, Sound.ReadyForTraining],
      [events.onHeroLevelUp, Sound.HeroLevelUp],
      [events.onContainerOpened, Sound.OpenContainer],
      [events.onItemEquipped, Sound.ItemEquip],
      [events.onItemUnequipped, Sound.ItemGetOff],
      [events.onItemSold, Sound.ItemSell],
      [events.onBeforeItemUpgraded, Sound.ItemUpgrade],
    ];
    for (const [event, sound] of sounds) event.connect(() => new AudioPlayer(sound).play());
  }
}
