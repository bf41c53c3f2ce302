// The tiles of the list along the lower edge: the player's heroes, then a lock for each that is still to come.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { UpdateAvatarIndicators } from "../../../client/ui/heroes/avatar_refresh";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";

const CENTRE = { x: 0.5, y: 0.5 };
/** The panel tells the chosen hero's state, so his tile does not. */
const STATE_MARKS = ["training_block", "bg_locked", "indicator_green", "indicator_yellow"];

/** It makes no sound of its own. */
export function addAvatar(list: Widget, hero: PlayerHero, index: number): AvatarTile {
  const avatar = CreateAvatarWidget(hero, { indicators: true, size: { height: "0.124vh" } });
  avatar.setName(`avatar${index}`);
  avatar.setSound(undefined);
  avatar.getTag().index = index;
  avatar.setAnchor(CENTRE, CENTRE);
  const place = loadLayout("ui:team/heroes_collection/avatar_place.json");
  place.addChild(avatar);
  list.addChild(place);
  return avatar;
}

/** Its tag is the hero's id. */
export function addLockTile(list: Widget, heroId: string): Button {
  const place = loadLayout("ui:team/heroes_collection/lock_tile.json");
  const lock = place.requireChild("lock", Button);
  lock.setTag(heroId);
  list.addChild(place);
  return lock;
}

export function markChosen(avatar: AvatarTile): void {
  const { parts } = avatar;
  const { heroId } = avatar.getTag().playerHero;
  avatar.setNotificationVisible(false);
  parts.require("selected_background", Widget).setHidden(false);
  for (const name of STATE_MARKS) parts.require(name, Widget).setHidden(true);
  UpdateAvatarIndicators.makeColorAvatar(heroId, parts.require("ico_avatar", Image));
}

export function unmarkChosen(avatar: AvatarTile): void {
  avatar.parts.require("selected_background", Widget).setHidden(true);
  avatar.updateIndicator?.();
}
