// Up to three heroes side by side on podiums, each with his widgets below him.
import { Event } from "#engine/events/event";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Rect } from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { CharacterNode, type PodiumPictures } from "../../../client/ui/heroes/character_node";
import { isOnMission } from "../../../client/ui/heroes/hero_state";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { Navigator } from "../../../core/navigation/navigator";
import {
  type LevelWidgets,
  makeClassBlock,
  makeEditWidgets,
  makeLevelWidgets,
  makePowerBlock,
} from "./podium_widgets";

export type { LevelWidgets };

/** For all, or one record a place. */
type Podiums = PodiumPictures | readonly PodiumPictures[];

// Shares of the screen's height from its lower edge: above the stage stands the screen's title, below it
// the heroes' widgets and the screen's buttons.
const STAGE_TOP = 0.755;
const FRONT_ROW = 0.232;
const BACK_ROW = 0.258;
/** Of one hero's place. */
const WIDEST = "0.54vh";
/** Px between two heroes. */
const GAP = 12;

export class CharacterNodesController {
  /** With the line-up's own list, which the replacement screen has changed. */
  readonly replaceCharacter = new Event<[team: PlayerHero[]]>("line_up.replace_character");
  private __team: PlayerHero[] = [];
  private __characterBlockResources: Podiums = [];
  private __isPvp = false;
  private __characterNodes: CharacterNode[] = [];
  private readonly __characterBtns: Widget[] = [];
  private readonly __editBtns: Widget[] = [];
  private readonly __editPopups: Widget[] = [];
  private readonly __powerBlocks: Widget[] = [];
  private readonly __classBlocks: Widget[] = [];

  /** Both cover the screen: the scene holds the heroes, the pane lies above them. */
  constructor(
    private readonly __scene: SceneNode,
    private readonly __pane: Widget,
  ) {}

  addCharacters(team: PlayerHero[], pictures: Podiums): void {
    this.__team = team;
    this.__characterBlockResources = pictures;
    const nodes = team.slice(0, 3).map((hero, index) => {
      const own = Array.isArray(pictures) ? pictures[index] : pictures;
      return new CharacterNode(hero, units.map("0.65vh"), own);
    });
    const boxOf = (index: number) => this.boxOf(index, nodes.length);
    // One scale for all: they keep their heights beside each other.
    const scale = Math.min(...nodes.map((node, index) => node.getFittingScale(boxOf(index))));
    for (const [index, node] of nodes.entries()) node.fitInto(boxOf(index), scale);
    // The one in the middle stands before the others.
    const [first, second, third] = nodes;
    for (const node of [first, third, second]) if (node) this.__scene.addChild(node);
    this.__characterNodes = nodes;
  }

  private boxOf(index: number, count: number): Rect {
    const { width, height } = this.__scene;
    const step = Math.min(units.map(WIDEST), (width - GAP) / count);
    const y = (index === (count - 1) / 2 ? FRONT_ROW : BACK_ROW) * height;
    const x = width / 2 + (index - count / 2) * step + GAP / 2;
    return { x, y, width: step - GAP, height: STAGE_TOP * height - y };
  }

  /** A tap on a hero or on his button opens his menu. */
  setReplaceCharacterButtons(isPvP: boolean): void {
    this.__isPvp = isPvP;
    this.__characterNodes.forEach((node, position) => {
      const playerHero = this.__team[position]!;
      const { figure, edit, popup } = makeEditWidgets(node, {
        tag: { playerHero, position },
        canEquip: !(isPvP && isOnMission(playerHero)),
        onReplace: () => this.openReplacement(playerHero, position),
        onEquip: () => Navigator.showHeroInventory({ currentPlayerHero: playerHero }),
      });
      this.add(figure, this.__characterBtns);
      this.add(edit, this.__editBtns);
      this.add(popup, this.__editPopups);
    });
  }

  private openReplacement(playerHero: PlayerHero, position: number): void {
    const team = this.__team;
    Navigator.navigateToHeroSelection({ team, playerHeroData: { playerHero, position } }, (scene) =>
      scene.replaceCharacter.connect(() => this.replaceCharacter.notify(team)),
    );
  }

  showPower(): void {
    const ids = this.__team.map(({ heroId }) => heroId);
    this.__characterNodes.forEach((node, position) => {
      this.add(makePowerBlock(node), this.__powerBlocks);
      this.add(makeClassBlock(node, this.__team[position]!, ids), this.__classBlocks);
    });
    this.refreshPower();
  }

  refreshPower(): void {
    this.__powerBlocks.forEach((block, index) => {
      const power = NumberFormatter.numberToStringWithSpace(this.__team[index]?.getPower() ?? 0);
      block.requireChild("power_lbl", Label).setText(power);
    });
  }

  /** Level widgets stay as they are. */
  refreshTeam(): void {
    for (const node of this.__characterNodes) node.removeFromParent();
    const menus = [this.__characterBtns, this.__editBtns, this.__editPopups];
    for (const list of [...menus, this.__powerBlocks, this.__classBlocks]) {
      for (const widget of list.splice(0)) widget.removeFromParent();
    }
    this.addCharacters(this.__team, this.__characterBlockResources);
    this.setReplaceCharacterButtons(this.__isPvp);
    this.showPower();
  }

  /** Adds each hero's level and what he has earned; answers them in team order. */
  showLevel(earnedXp: readonly number[]): LevelWidgets[] {
    return this.__characterNodes.map((node, index) => {
      const widgets = makeLevelWidgets(node, earnedXp[index] ?? 0);
      const { exp, readyForTraining, lvlCap, lvlBlock } = widgets;
      for (const widget of [exp, readyForTraining, lvlCap, lvlBlock]) this.__pane.addChild(widget);
      return widgets;
    });
  }

  private add(widget: Widget, list: Widget[]): void {
    this.__pane.addChild(widget);
    list.push(widget);
  }
}
