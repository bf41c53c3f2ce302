// The card of one enemy at the level that he has in a mission: portrait, stats and ability.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { StatsDatabase } from "#game_core/model/databases/stats_database";
import type { CharacterLevel } from "#game_core/model/units/character_level";
import type { Mob } from "#game_core/model/units/mob";
import { describeAbility } from "../../client/ui/heroes/hero_records";
import { formatStat } from "../../client/ui/items/item_stats";
import { Utils } from "../../client/ui/utils";
import { textOf } from "../../core/l10n/get_string";
import { Modal } from "../../core/navigation/modal";
import { game } from "../../globals";

/** A stance is described by what follows it. */
const DESCRIBED_BY: Readonly<Record<string, string>> = {
  abl_daemon_small_range2h: "abl_daemon_small_range2hShoot",
};

/**
 * The constructor fills in all the texts, and `onEnter` then fits the card to the description. The
 * fields are set up in the order they are written, so the root widget must stay above the map of
 * its children, and the map above the lookups.
 */
export class CharacterDescriptionModal extends Modal {
  protected override readonly rootWidget = loadLayout("ui:team/character_card.json");
  private readonly ui = Widget.buildChildrenMap(this.rootWidget);
  private readonly __characterName = this.ui.require("name_lbl", Label);
  private readonly __characterLvl = this.ui.require("level_lbl", Label);
  private readonly __characterIcon = this.ui.require("portrait", Image);
  private readonly __stats = this.ui.require("stats", Widget);
  private readonly __btnClose = this.ui.require("btn_close", Button);
  private readonly __description = this.ui.require("description", Label);

  constructor(character: Mob, lvl: number) {
    super();
    const level = character.getLevel(lvl);
    // A level that the enemy does not have stops the card here, before any of its texts are filled
    // in.
    if (!level) throw new Error(`Mob "${character.id}" has no level ${lvl}`);
    this.__characterName.setText(textOf(character.nameKey));
    this.__characterLvl.setText(`${textOf("character_level")} ${lvl}`);
    this.__characterIcon.setBitmap(Utils.getMobAvatar(character.getIconResourceId() ?? ""));
    // The rows follow the order of the database, and stats not marked as visible get none.
    for (const { uid, uiVisibility } of StatsDatabase.getAll()) {
      if (uiVisibility) this.__stats.addChild(makeStatRow(uid, level));
    }
    this.__description.setText(abilityTextOf(character, level));
    this.__btnClose.onClicked.connect(() => this.closed.notify(this));
  }

  /** The card grows by its description, which can be measured only now. */
  override onEnter(): void {
    const text = this.__description;
    // An enemy without an ability text keeps the card's height from the layout.
    if (!text.getText()) return;
    const card = this.ui.require("root", Widget);
    const height = text.getMinimumSize()?.height ?? 0;
    text.setHeight(height);
    // The text gets its full height and the card grows by the same amount: 400 with a text of 60
    // becomes 460. The growth adds to the present height, so it is meant to happen once for a
    // card.
    card.setHeight(card.getHeight() + height);
  }
}

/**
 * The label's key is built from the stat's id, so `attack` reads the text `hero_attack`. A stat
 * that the level lacks counts as 0 and still gets its row.
 */
function makeStatRow(statId: string, level: CharacterLevel): Widget {
  const row = loadLayout("ui:team/character_card_stat.json");
  row.requireChild("name", Label).setText(textOf(`hero_${statId}`));
  row.requireChild("value", Label).setText(statText(statId, level.getStatValue(statId) ?? 0));
  return row;
}

/**
 * Zero is caught before the formatting, so a percentage reads "0" and not as a formatted value.
 * Everything else is left to `formatStat`: 0.05 of `critical` reads "5%".
 */
export function statText(statId: string, value: number): string {
  return value === 0 ? "0" : formatStat(statId, value);
}

/**
 * Returns an empty text when the enemy has no ability with a name, and `onEnter` then leaves the
 * card as it is.
 */
function abilityTextOf({ primaryAbilityId }: Mob, level: CharacterLevel): string {
  const id = primaryAbilityId ?? "";
  // An id listed in `DESCRIBED_BY` is swapped for the ability that holds the description; the
  // others are looked up unchanged.
  const ability = game.AbilityDatabase.getAbilityDescription(DESCRIBED_BY[id] ?? id);
  if (!ability?.nameKey) return "";
  // The description is worked out with the enemy's own level and attributes, so its numbers belong
  // to the level shown on the card.
  const unit = { levelId: level.id, attributes: level.makeAttributes() };
  return describeAbility(ability, unit, `${ability.nameKey}_description`);
}
