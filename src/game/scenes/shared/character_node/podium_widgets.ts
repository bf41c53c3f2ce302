// The widgets that belong to one hero of a line-up. They stand below his podium, so that none covers him.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button, ButtonState } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { ButtonsFactory } from "../../../client/ui/buttons/buttons_factory";
import { showSynergyPips } from "../../../client/ui/heroes/avatar_refresh";
import type { CharacterNode } from "../../../client/ui/heroes/character_node";
import { bigClassIconOf } from "../../../client/ui/heroes/hero_records";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../../core/l10n/localized_string";

/** What belongs to one hero's level; all but the level block is hidden. */
export interface LevelWidgets {
  exp: Widget;
  lvl: Label;
  bar: ProgressBar;
  lvlBlock: Widget;
  readyForTraining: Widget;
  lvlCap: Widget;
}

interface EditWidgets {
  figure: Button;
  edit: Button;
  popup: Widget;
}

interface EditOptions {
  tag: { playerHero: PlayerHero; position: number };
  canEquip: boolean;
  onReplace(): void;
  onEquip(): void;
}

// Px below the podium.
const FIRST_ROW = 2;
const SECOND_ROW = 50;
const EDIT_ROW = 45;
// Px from the podium's middle: the class stands left of the power and the button.
const CLASS_COLUMN = -74;
const POWER_COLUMN = 32;

export function makeLevelWidgets(node: CharacterNode, earned: number): LevelWidgets {
  const load = (path: string, row: number) => putBelow(node, loadLayout(path), row);
  const lvlBlock = load("ui:fight/fight_result/level_block.json", FIRST_ROW);
  // The three notices never show together.
  const exp = load("ui:fight/fight_result/exp_block.json", SECOND_ROW);
  const readyForTraining = load("ui:fight/fight_result/training_block.json", SECOND_ROW);
  const lvlCap = load("ui:team/heroes_collection/lvl_cap_block.json", SECOND_ROW);
  exp
    .requireChild("exp_label", Label)
    .setText(`+${NumberFormatter.numberToStringWithSpace(earned)}`);
  for (const notice of [exp, readyForTraining, lvlCap]) notice.setHidden(true);
  const lvl = lvlBlock.requireChild("level_lbl", Label);
  const bar = lvlBlock.requireChild("exp_progress_bar", ProgressBar);
  return { exp, lvl, bar, lvlBlock, readyForTraining, lvlCap };
}

export function makePowerBlock(node: CharacterNode): Widget {
  const block = loadLayout("ui:team/team_selection/power_block.json");
  return putBelow(node, block, FIRST_ROW, POWER_COLUMN);
}

export function makeClassBlock(
  node: CharacterNode,
  hero: PlayerHero,
  team: readonly string[],
): Widget {
  const block = loadLayout("ui:team/team_selection/class_synergy_block.json");
  block.requireChild("class_icon", Image).setBitmap(bigClassIconOf(hero.heroId));
  showSynergyPips(block, hero, team);
  return putBelow(node, block, FIRST_ROW + 6, CLASS_COLUMN);
}

/** The touch area over the figure, the button below it, and the menu that both open and close. */
export function makeEditWidgets(node: CharacterNode, options: EditOptions): EditWidgets {
  const figure = new Button();
  figure.setName("btn_figure");
  const edit = new ButtonsFactory().neutralButton({
    name: "btn_edit",
    size: { width: "0.1796vh", height: "0.06vh" },
    hsize_policy: SizePolicy.Fixed,
  });
  const popup = loadLayout("ui:team/team_selection/edit_hero_popup.json");
  const { width, height } = node.getReach();
  figure.setSizePolicy(SizePolicy.Fixed);
  figure.setSize(Math.min(width, node.getPodiumSize().width), height);
  putBelow(node, figure, -height);
  putBelow(node, edit, EDIT_ROW, POWER_COLUMN);
  putBelow(node, popup, -popup.getHeight());

  const setOpen = (isOpen: boolean) => {
    popup.setVisible(isOpen);
    edit.setText(new LocalizedString(isOpen ? "team_cancel" : "team_edit"));
  };
  setOpen(false);
  for (const button of [figure, edit]) {
    button.setTag(options.tag);
    button.onClicked.connect(() => setOpen(popup.isHidden()));
  }
  const equip = popup.requireChild("btn_inventory", TextButton);
  equip.setBitmapForState(ButtonState.Disabled, "textures_ui:btn_lock");
  equip.setEnabled(options.canEquip);
  equip.onClicked.connect(() => options.onEquip());
  popup.requireChild("btn_replace", Button).onClicked.connect(() => options.onReplace());
  return { figure, edit, popup };
}

/** The middle of the widget's upper edge comes to lie so many px below and right of the podium's front. */
function putBelow<Put extends Widget>(
  node: CharacterNode,
  widget: Put,
  down: number,
  right = 0,
): Put {
  const screen = units.size("1vw", "1vh");
  const x = (node.getPodiumX() + right) / screen.width;
  const y = 1 - (node.getReach().y - down) / screen.height;
  widget.setAnchor({ self: { x: 0.5, y: 0 }, parent: { x, y } });
  return widget;
}
