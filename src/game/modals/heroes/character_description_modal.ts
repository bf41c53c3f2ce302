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
import { Utils } from "../../client/ui/utils";
import { textOf } from "../../core/l10n/get_string";
import { Modal } from "../../core/navigation/modal";
import { game } from "../../globals";

/** A stance is described by what follows it. */
const DESCRIBED_BY: Readonly<Record<string, string>> = {
  abl_daemon_small_range2h: "abl_daemon_small_range2hShoot",
};
const WITH_ONE_DECIMAL = ["attack_speed", "rage_income", "rage_outcome"];

export class CharacterDescriptionModal extends Modal {
  protected override readonly rootWidget = loadLayout("ui:team/character_card.json");
  private readonly ui = Widget.buildChildrenMap(this.rootWidget);
  private readonly __description = this.ui.require("description", Label);

  constructor(character: Mob, lvl: number) {
    super();
    const { ui } = this;
    const level = character.getLevel(lvl);
    if (!level) throw new Error(`Mob "${character.id}" has no level ${lvl}`);
    ui.require("name_lbl", Label).setText(textOf(character.nameKey));
    ui.require("level_lbl", Label).setText(`${textOf("character_level")} ${lvl}`);
    ui.require("portrait", Image).setBitmap(
      Utils.getMobAvatar(character.getIconResourceId() ?? ""),
    );
    for (const { uid, uiVisibility } of StatsDatabase.getAll()) {
      if (uiVisibility) ui.require("stats", Widget).addChild(makeStatRow(uid, level));
    }
    this.__description.setText(abilityTextOf(character, level));
    ui.require("btn_close", Button).onClicked.connect(() => this.closed.notify(this));
  }

  /** The card grows by its description, which can be measured only now. */
  override onEnter(): void {
    const text = this.__description;
    if (!text.getText()) return;
    const card = this.ui.require("root", Widget);
    const height = text.getMinimumSize()?.height ?? 0;
    text.setHeight(height);
    card.setHeight(card.getHeight() + height);
  }
}

function makeStatRow(statId: string, level: CharacterLevel): Widget {
  const row = loadLayout("ui:team/character_card_stat.json");
  row.requireChild("name", Label).setText(textOf(`hero_${statId}`));
  row.requireChild("value", Label).setText(statText(statId, level.getStatValue(statId) ?? 0));
  return row;
}

export function statText(statId: string, value: number): string {
  if (value === 0) return "0";
  if (statId === "critical" || /dam_[a-z]/i.test(statId)) return `${Math.round(value * 100)}%`;
  if (WITH_ONE_DECIMAL.includes(statId)) return (Math.round(value * 10) / 10).toFixed(1);
  return String(Math.floor(value));
}

function abilityTextOf({ primaryAbilityId }: Mob, level: CharacterLevel): string {
  const id = primaryAbilityId ?? "";
  const ability = game.AbilityDatabase.getAbilityDescription(DESCRIBED_BY[id] ?? id);
  if (!ability?.nameKey) return "";
  const unit = { levelId: level.id, attributes: level.makeAttributes() };
  return describeAbility(ability, unit, `${ability.nameKey}_description`);
}
