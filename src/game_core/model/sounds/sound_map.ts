/*
 * Links each interface sound or piece of music to a list of asset ids. The constructor fills the
 * map from the constant table, finding each entry by the enum value's name. Later calls read a
 * list or replace it, and a replacement holds for this instance only, since the table itself is
 * not written to.
 */
import { EnumValueMap } from "../../serialization/enum_value_map";
import { Sound } from "../enums";

/** Asset ids without file extension; of several one is picked at random. */
const SOUND_IDS: Readonly<Record<Sound["name"], string | readonly string[]>> = {
  ButtonClick: "sounds_ui:ui_buttonClick_v3",
  MessageSent: "sounds_ui:ui_Message_v4",
  Jump: "audio:fight_jump",
  Campaign_ActUnlock: "sounds_ui:ui_RangUp_v6",
  RankUp: "sounds_ui:ui_RangUp_v6",
  HeroUnlock: "sounds_ui:ui_characterUnlock_v7",
  HeroLevelUp: "sounds_ui:ui_characterLevelup_v11",
  ChapterAmbient: "sounds_ui:ui_chapter_ambient",
  OpenContainer: "sounds_ui:ui_chestUnlock_v8",
  ItemEquip: "sounds_ui:ui_itemEquipping_v3",
  ItemGetOff: "sounds_ui:ui_ItemGetOff_v9",
  ItemSell: "sounds_ui:ui_itemSell_v4",
  ItemUpgrade: "sounds_ui:ui_itemUpgrade_v3",
  GainXp: "sounds_ui:ui_GetExp-03",
  ReadyForTraining: "sounds_ui:ui_TrainingReady_v3",
  MusicFight: [
    "music:ZUQ_Combat_theme_08_master_128",
    "music:ZUQ_Combat_theme_05_master_128",
    "music:ZUQ_Combat_theme_01_master_128",
    "music:ZUQ_Combat_theme_02_master_128",
    "music:ZUQ_Combat_theme_06_master_128",
  ],
  MusicMenu: "sounds_ui:ZUQ_Menu_theme_master_128",
  MusicVictory: "music:ZUQ_Victory_theme_master_128",
  MusicDefeat: "music:ZUQ_Defeat_theme_master_128",
  Fight_MobAnnounce: "sounds_ui:hit_grenadeLauncherv2",
};

/** The files behind each interface sound and piece of music. */
export class SoundMap {
  private readonly map = new EnumValueMap<Sound, string[]>();

  constructor() {
    // flat() brings both forms of the table to a new list: "audio:fight_jump" becomes a list of
    // one id, and the five ids of MusicFight stay a list of five.
    for (const sound of Sound.values) this.map.set(sound, [SOUND_IDS[sound.name]].flat());
  }

  get(sound: Sound): string[] | undefined {
    return this.map.get(sound);
  }

  /** Replaces whatever the sound had. */
  set(sound: Sound, soundId: string): void {
    // Wrapped in a list so that get() has one shape for single and multiple files.
    this.map.set(sound, [soundId]);
  }
}
