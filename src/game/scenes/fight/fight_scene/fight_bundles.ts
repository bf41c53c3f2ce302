import { game } from "../../../globals";

/** Of every screen on which fighters stand: those of all acts that the player has reached. */
export function fightBundles(): string[] {
  const { services } = game;
  const arcs = services.has("campaignProgressService")
    ? services.campaignProgressService.getOpenedArcsUids()
    : [];
  return [
    "res/fight_768.json",
    "res/audio_web.json",
    "res/music_mp3.json",
    ...arcs.flatMap((arc) => [`res/arcs_${arc}_ui_768.json`, `res/arcs_${arc}_fight_768.json`]),
  ];
}
