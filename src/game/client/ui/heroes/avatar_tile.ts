import type { ImageButton } from "#engine/ui/image_button";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { DefaultHeroStateDataSource } from "./hero_state";

export interface AvatarTag {
  playerHero: PlayerHero;
  dataSource: DefaultHeroStateDataSource;
  /** True once the tile has shown the hero as not available. */
  heroDisabled: boolean;
  /** For the owner's use. */
  index?: number;
}

/** What `CreateAvatarWidget` makes. Owners may call `update` once to fill it before the first frame. */
export interface AvatarTile extends ImageButton {
  /** Its children by name; owners show "selected_background" and "in_team_decal" themselves. */
  readonly parts: ChildrenMap;
  getTag(): AvatarTag;
  setNotificationVisible(isVisible: boolean): void;
  updateIndicator?(): void;
  updateSynergy?(): void;
}
