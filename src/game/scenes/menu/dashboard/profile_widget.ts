// The dashboard's corner with the player's name and rank, and with what the next rank brings.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import type { TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import { Feature } from "#game_core/model/enums";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LoadAvatar } from "../../../client/ui/players/load_avatar";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import type { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { askForName } from "../../../modals/profile/profile_rename_popup";
import type { CornerWidget } from "./widgets_block";

/**
 * Fills the profile corner from the player entity and the profile's resources, and announces what
 * the next rank opens. The avatar and the edit button are set up once, while `updateState` writes
 * name, level, reputation and gain anew on each call. The gain comes from `describeGain`, which
 * returns a single text by a fixed order of preference. A feature missing from this map is not
 * announced, and the search goes on to the other kinds of gain.
 */
const COMING_FEATURES = new Map<Feature | undefined, TextKey>([
  [Feature.Runes, "willUnlockConsumables"],
  [Feature.Arena, "willUnlockPvp"],
  [Feature.ItemUpgrade, "willUnlockItemsUpgrade"],
  [Feature.Clans, "willUnlockClans"],
]);

export class ProfileWidget implements CornerWidget {
  /**
   * Carries the name entered in the popup. Nothing is renamed here; that is left to whoever
   * listens.
   */
  readonly onEditNameClicked = new Event<[name: string]>("profile.editName");
  private readonly root = loadLayout("ui:menu/dashboard/profile_widget.json");

  constructor(scene: Scene) {
    LoadAvatar(this.root.requireChild("player_avatar", Image), game.PlayerEntity.avatarUrl);
    this.updateState();
    this.root
      .requireChild("btn_edit_name", Button)
      .onClicked.connect(() => askForName(scene, (name) => this.onEditNameClicked.notify(name)));
  }

  getRootWidget(): Widget {
    return this.root;
  }

  updateState(): void {
    this.refreshPlayerName();
    this.showRank();
  }

  refreshPlayerName(): void {
    this.write("player_name", game.PlayerEntity.getPlayerName());
  }

  private showRank(): void {
    const resources = game.Profile.getResources();
    const { level, reputation, reputationToRankUp } = resources;
    this.root.requireChild("acc_lvl_progress", ProgressBar).setValue(resources.getRankProgress());
    this.write("player_level", String(level));
    const amounts = [reputation, reputationToRankUp].map(NumberFormatter.numberToString);
    this.write("reputation_lbl", amounts.join("/"));
    // At level 4 this asks what rank 5 brings, and the label below names the same 5.
    const gain = describeGain(level + 1);
    for (const name of ["next_lvl_lbl", "next_lvl_feature_lbl"]) {
      // Both labels are switched before the early return, so the promise of an earlier rank does
      // not linger when the next one brings nothing to announce.
      this.root.requireChild(name, Label).setVisible(gain !== undefined);
    }
    if (!gain) return;
    this.write("next_lvl_lbl", new LocalizedVariableString("profile_next_lvl", { lvl: level + 1 }));
    this.write("next_lvl_feature_lbl", gain);
  }

  /**
   * Unhides the label as well, so one that starts hidden in the layout appears with its first
   * text.
   */
  private write(name: string, text: TextValue): void {
    const label = this.root.requireChild(name, Label);
    label.setText(text);
    label.setHidden(false);
  }
}

/** The best thing that the rank opens, if any. */
function describeGain(rank: number): TextValue | undefined {
  const unlocks = game.UnlockFeatureInfoService;
  // Only the first new feature counts. With an empty list the key is undefined, which the map does
  // not hold, so the lookup gives undefined and the checks below take over.
  const feature = COMING_FEATURES.get(unlocks.getNewFeatures(rank)[0]);
  if (feature) return new LocalizedString(feature);
  // From here the order is the preference: a rank that opens both a gate and a consumables slot
  // announces only the gate.
  if (unlocks.getNewGate(rank)) return new LocalizedString("willUnlockBranch");
  if (unlocks.getNewConsumablesSlotsNumber(rank)) {
    return new LocalizedString("willUnlockNewConsumableSlot");
  }
  const max_lvl = unlocks.getNewHeroesMaxLvl(rank);
  // Zero counts as no gain too, and the caller then hides both labels.
  if (!max_lvl) return undefined;
  return new LocalizedVariableString("willUnlockNewHeroesMaxLvl", { max_lvl });
}
