// What a hero's tile does every frame: its marks follow the hero's training and his place in the team.
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { textOf } from "../../../core/l10n/get_string";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";
import { NumberFormatter } from "../numbers/number_formatter";
import { showThroughEffect } from "../render_targets/show_through_effect";
import { TextureShadingEffect } from "../render_targets/texture_shading_effect";
import type { AvatarTile } from "./avatar_tile";
import { heroRecord } from "./hero_records";
import {
  type AvatarState,
  AvatarStateDisabled,
  AvatarStateReadyForTrainig,
  AvatarStateTraining,
} from "./hero_state";

const SHADE = { r: 1, g: 0, b: 0, a: 0.7 };
const MARKS = {
  indicator_green: ["ready_for_training"],
  indicator_yellow: ["level_cap"],
  bg_locked: ["disabled", "training"],
  training_block: ["disabled", "training"],
} as const satisfies Record<string, readonly AvatarState[]>;

/** The portraits that are dark, each with what frees the picture drawn for it. */
const darkPortraits = new WeakMap<Image, () => void>();

export function UpdateAvatarIndicators(this: AvatarTile): void {
  if (!game.has("Profile")) return;
  const { parts } = this;
  const tag = this.getTag();
  const hero = tag.playerHero;
  write(parts.require("level_lbl", Label), String(hero.levelId));
  // The marks of the chosen tile are its owner's.
  if (!parts.require("selected_background", Widget).isHidden()) return;

  const state = tag.dataSource.query(hero);
  for (const [name, states] of Object.entries<readonly AvatarState[]>(MARKS)) {
    parts.require(name, Widget).setVisible(states.includes(state));
  }
  // Whether a training is marked red is the owner's choice.
  if (state !== AvatarStateTraining) {
    parts.require("indicator_red", Widget).setVisible(state === AvatarStateDisabled);
  }
  const portrait = parts.require("ico_avatar", Image);
  const timer = parts.require("train_timer", Label);
  if (state === AvatarStateDisabled) {
    tag.heroDisabled = true;
    write(timer, textOf("hero_disabled"));
    makeDarkAvatar(hero.heroId, portrait);
  } else if (state === AvatarStateTraining) {
    const leftMs = (hero.trainingState?.completionTime.getTime() ?? 0) - serverNow();
    write(timer, NumberFormatter.millisecondsToString(Math.max(0, leftMs)));
    makeDarkAvatar(hero.heroId, portrait);
  } else if (state !== AvatarStateReadyForTrainig) makeColorAvatar(hero.heroId, portrait);
}
UpdateAvatarIndicators.makeDarkAvatar = makeDarkAvatar;
UpdateAvatarIndicators.makeColorAvatar = makeColorAvatar;

/** Never hides a pip. */
export function UpdateAvatarSynergy(this: AvatarTile): void {
  if (!game.has("Profile")) return;
  const team = game.Profile.getTeam().map(({ heroId }) => heroId);
  showSynergyPips(this, this.getTag().playerHero, team);
}

/** Shows the holder's "synergy1" and "synergy2", one for each synergy that the hero has in that team. */
export function showSynergyPips(holder: Widget, hero: PlayerHero, team: readonly string[]): void {
  const { length } = game.services.synergy.querySynergyOfTeamMember(hero, team);
  for (let pip = 1; pip <= Math.min(length, 2); pip++) {
    holder.requireChild(`synergy${pip}`, Widget).setHidden(false);
  }
}

function makeDarkAvatar(heroId: string, portrait: Image): void {
  if (darkPortraits.has(portrait)) return;
  const effect = new TextureShadingEffect(SHADE);
  darkPortraits.set(portrait, showThroughEffect(portrait, portraitOf(heroId), effect));
}

function makeColorAvatar(heroId: string, portrait: Image): void {
  const release = darkPortraits.get(portrait);
  if (!release) return;
  darkPortraits.delete(portrait);
  release();
  portrait.setBitmap(portraitOf(heroId));
  portrait.setScale(1);
}

/** With its border, like the tiles beside it. */
function portraitOf(heroId: string): string {
  return `${heroRecord(heroId).getIconResourceId()}_border`;
}

/** Setting a text lays the whole screen out again, so an equal one is left alone. */
function write(label: Label, text: string): void {
  if (label.getText() !== text) label.setText(text);
}
