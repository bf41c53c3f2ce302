// What a weapon does at each shot or blow: it moves and sounds.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Utils } from "../../client/fight/utils";
import type { FightTables, WeaponControllerFactory } from "../fight_tables";

const SHOTS = ["wp_attack_1", "wp_attack_2", "wp_attack_3", "wp_attack_4"];

/** All four animations come once before one comes again. */
const shooting: WeaponControllerFactory = (weapon, soundId) => {
  const sound = new AudioPlayer(soundId ?? undefined);
  let pool: string[] = [];
  return {
    onFire() {
      if (pool.length === 0) {
        pool = [...SHOTS];
        Utils.shuffle(pool);
      }
      weapon?.setAnimation(0, pool.pop()!, false);
      sound.play();
    },
  };
};

const striking: WeaponControllerFactory = (weapon, soundId) => {
  const sound = new AudioPlayer(soundId ?? undefined);
  return {
    onFire() {
      weapon?.setAnimation(0, "wp_attack", false);
      sound.play();
    },
  };
};

/** Heroes' weapons are part of their models. */
const sounding: WeaponControllerFactory = (_, soundId) => {
  const sound = new AudioPlayer(soundId ?? undefined);
  return { onFire: () => sound.play() };
};

export const WEAPON_CONTROLLERS: FightTables["weapons"] = {
  default: shooting,
  animatedMeleeWeapon: striking,
  hero: sounding,
};
