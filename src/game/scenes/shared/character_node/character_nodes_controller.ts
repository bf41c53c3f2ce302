// Up to three heroes side by side on podiums, and the widgets that belong to each.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Point } from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { CharacterNode, type PodiumPictures } from "../../../client/ui/heroes/character_node";

/** What belongs to one hero's level; all but the level block is hidden. */
export interface LevelWidgets {
  exp: Widget;
  lvl: Label;
  bar: ProgressBar;
  lvlBlock: Widget;
  readyForTraining: Widget;
  lvlCap: Widget;
}

const FIGURE_HEIGHT = "0.65vh";
/** Shares of the screen's height. */
const FRONT_ROW = 0.038;
const BACK_ROW = 0.128;
/** From a hero's feet to the middle of his level. */
const LEVEL_HEIGHT = 0.2324;
/** From there to the lower edge of the notices. */
const NOTICE = 0.034;
/** Share of the screen's width that the podiums may take. */
const WIDEST = 0.84;

export class CharacterNodesController {
  private __characterNodes: CharacterNode[] = [];
  /** By how much the figures are smaller than they would be on a wide screen. */
  private fit = 1;

  /** Both cover the screen: the scene holds the heroes, the pane lies above them. */
  constructor(
    private readonly __scene: SceneNode,
    private readonly __pane: Widget,
  ) {}

  /** `pictures`: for all, or one record a place. */
  addCharacters(
    team: readonly PlayerHero[],
    pictures: PodiumPictures | readonly PodiumPictures[],
  ): void {
    const nodes = team.slice(0, 3).map((hero, index) => {
      const own = Array.isArray(pictures) ? pictures[index] : pictures;
      return new CharacterNode(hero, units.map(FIGURE_HEIGHT), own);
    });
    // They keep their heights beside each other; the tallest fills the room.
    const heights = nodes.map((node) => node.getCharacterHeight());
    const tallest = Math.max(...heights);
    const arrange = () => {
      nodes.forEach((node, index) => {
        node.setCharacterScale((this.fit * heights[index]!) / tallest);
      });
      this.place(nodes);
    };
    arrange();
    // Narrow screens have less room than three podiums need.
    this.fit = Math.min(1, (WIDEST * this.__scene.width) / widthOf(nodes));
    if (this.fit < 1) arrange();
    // The one in the middle stands before the others.
    const [first, second, third] = nodes;
    for (const node of [first, third, second]) if (node) this.__scene.addChild(node);
    this.__characterNodes = nodes;
  }

  private place(nodes: readonly CharacterNode[]): void {
    const { width, height } = this.__scene;
    const [first = 0, second = 0, third = 0] = nodes.map((node) => node.getPodiumSize().width);
    const put = (index: number, x: number, row: number) =>
      nodes[index]?.setCharacterPosition({ x, y: row * height });
    if (nodes.length === 1) put(0, 0.5 * width, FRONT_ROW);
    if (nodes.length === 2) {
      const shift = (first - second) / 2;
      put(0, 0.45 * width - first / 2 + shift, BACK_ROW);
      put(1, 0.55 * width + second / 2 + shift, BACK_ROW);
    }
    if (nodes.length === 3) {
      const middle = 0.5 * width + 0.4 * (first - third);
      put(0, middle - 0.75 * second - first / 2, BACK_ROW);
      put(1, middle, FRONT_ROW);
      put(2, middle + 0.75 * second + third / 2, BACK_ROW);
    }
  }

  /** Adds each hero's level and what he has earned; answers them in team order. */
  showLevel(earnedXp: readonly number[]): LevelWidgets[] {
    return this.__characterNodes.map((node, index) =>
      this.addLevelWidgets(node, earnedXp[index] ?? 0, this.isOnLeftSide(index)),
    );
  }

  /** Widgets stand on the outer side; a hero alone has them on the left. */
  private isOnLeftSide(index: number): boolean {
    return index === 0 || index < this.__characterNodes.length - 1;
  }

  private addLevelWidgets(node: CharacterNode, earned: number, isLeft: boolean): LevelWidgets {
    const { width } = node.getPodiumSize();
    const middle = node.x + (isLeft ? -0.3714 : 0.3714) * width;
    const put = (widget: Widget, selfX: number, selfY: number, x: number, above: number) => {
      const parent = {
        x: x / units.map("1vw"),
        y: 1 - node.y / units.map("1vh") - this.fit * LEVEL_HEIGHT - above,
      };
      widget.setAnchor({ self: { x: selfX, y: selfY }, parent });
      return widget;
    };
    const lvlBlock = loadLayout("ui:fight/fight_result/level_block.json");
    put(lvlBlock, 0.5, 0.5, middle, 0);
    const exp = loadLayout("ui:fight/fight_result/exp_block.json");
    exp.requireChild("exp_label", Label).setText(`+${earned}`);
    put(exp, 0.5, 0.5, middle, 0.058);
    const training = loadLayout("ui:fight/fight_result/training_block.json");
    const beside = lvlBlock.getWidth() / 2 + (isLeft ? 0.15 : 0.2) * training.getWidth();
    put(training, isLeft ? 0 : 1, 1, middle + (isLeft ? -beside : beside), NOTICE);
    // As large as the screen; it grows about the notice in it.
    const readyForTraining = new Widget();
    readyForTraining.addChild(training);
    readyForTraining.setPivot(middleOf(training));
    const lvlCap = loadLayout("ui:team/heroes_collection/lvl_cap_block.json");
    put(lvlCap, isLeft ? 0.4 : 0.6, 1, middle, NOTICE);
    for (const hidden of [exp, readyForTraining, lvlCap]) hidden.setHidden(true);
    for (const widget of [exp, readyForTraining, lvlCap, lvlBlock]) this.__pane.addChild(widget);
    return {
      exp,
      lvl: lvlBlock.requireChild("level_lbl", Label),
      bar: lvlBlock.requireChild("exp_progress_bar", ProgressBar),
      lvlBlock,
      readyForTraining,
      lvlCap,
    };
  }
}

/** From the first podium's outer edge to the last one's. */
function widthOf(nodes: readonly CharacterNode[]): number {
  const edges = nodes.flatMap((node) => {
    const half = node.getPodiumSize().width / 2;
    return [node.x - half, node.x + half];
  });
  return Math.max(...edges) - Math.min(...edges);
}

/** In fractions of the screen. */
function middleOf(widget: Widget): Point {
  const { self, parent } = widget.getAnchor()!;
  return {
    x: parent.x + ((0.5 - self.x) * widget.getWidth()) / units.map("1vw"),
    y: parent.y + ((0.5 - self.y) * widget.getHeight()) / units.map("1vh"),
  };
}
