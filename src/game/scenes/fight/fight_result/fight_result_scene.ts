// The end of a mission or of an arena fight: the heroes on their podiums, what they learnt and earned.

import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import { loadLayout } from "#engine/reflect/load_layout";
import { ButtonState } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { HorizontalLayout } from "#engine/ui/horizontal_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import type { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { Sound } from "#game_core/model/enums";
import type {
  FightResultRewards,
  MissionResultData,
} from "../../../client/meta/mission_result_data";
import { attachPlace } from "../../../client/ui/attach_place";
import { ButtonsFactory } from "../../../client/ui/buttons/buttons_factory";
import { LOSS } from "../../../client/ui/tones";
import { makeDarkening, spotlight } from "../../../client/ui/tutorial/highlight";
import { TutorialTouches } from "../../../client/ui/tutorial/tutorial_touches";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { TransitionLog } from "../../../core/log/transition_log";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import {
  CharacterNodesController,
  type LevelWidgets,
} from "../../shared/character_node/character_nodes_controller";
import { FightResultController, type RewardBlocks } from "./fight_result_controller";

const TUTORIAL = "hero_training";
/** The stars stand between the rewards and the tallest hero. */
const STAR_SIZE = "0.08vh";

const WON = {
  podium: "ui/fight_results/win/hl_slot_podium_win.png",
  frontParticles: "ui/fight_results/win/hl_slot_front_particles_win.png",
  backParticles: "ui/fight_results/hl_slot_back_particles_win.png",
};
/**
 * The winners' look plus a light from behind. It goes to the middle one of the three places in
 * addHeroes.
 */
const WON_IN_FRONT = { ...WON, backHighlight: "ui/fight_results/hl_slot_backlight_win.png" };
const LOST = {
  podium: "ui/fight_results/hl_slot_podium_lose.png",
  frontParticles: "ui/fight_results/hl_slot_front_particles_lose.png",
};

/**
 * The first entry builds everything from the result. Then the controller, a component of the pane,
 * plays the rewards and, if one is due, calls back to start the tutorial. The tutorial in turn
 * locks and frees the next button through the methods at the end. A press on that button notifies
 * closed with the rewards; leaving the screen is up to whoever listens.
 */
export class FightResultScene extends Scene {
  /** Once, when the player goes on. */
  readonly closed = new Event<[rewards: FightResultRewards]>("fight_result.closed");
  /** Set at the entry; the controller clears it when it starts the tutorial. */
  shouldStartTutorial = false;
  /**
   * The root decides which touches get through; the pane inside it holds all that is seen of the
   * interface and carries the controller.
   */
  private readonly root = new Widget();
  private readonly pane = new Widget();
  private btnNext!: TextButton;
  /**
   * Tells a button disabled by a press from one locked for the tutorial, so that
   * releaseFromTutorial does not enable it again after the press.
   */
  private isClosed = false;

  constructor(private readonly result: MissionResultData) {
    super();
  }

  override onEnter(): void {
    super.onEnter();
    // A second entry keeps the finished interface: building again would add the widgets and the
    // controller twice.
    if (this.__initialized) {
      // The next screen could not be had: the player may try again.
      this.btnNext.setEnabled(true);
      this.isClosed = false;
      return;
    }
    this.__initialized = true;
    const { victory } = this.result;
    game.LogService.addEntry(TransitionLog.FightResult, `victory: ${victory}`);
    const place = victory ? "bg_platform_win" : "bg_platform_center_lose";
    attachPlace(this, `textures_ui:shared/character_platforms/${place}`);
    engine.musicPlayer.play(victory ? Sound.MusicVictory : Sound.MusicDefeat);
    // Has to be settled before buildUi, because addNextButton reads it to decide whether the
    // screen starts locked. The comparison with true also turns a missing endsMission into false.
    this.shouldStartTutorial =
      this.result.endsMission === true && game.services.tutorialService.isTutorialNeeded(TUTORIAL);
    this.buildUi();
  }

  override onExit(): void {
    super.onExit();
    engine.musicPlayer.play(Sound.MusicMenu, true);
  }

  private buildUi(): void {
    const { result, root, pane } = this;
    pane.setName("pane");
    root.addChild(pane);
    // The heroes first: the interface lies above them.
    const levels = this.addHeroes();
    const blocks = this.addHeader();
    if (result.shouldShowStars) pane.addChild(makeStars(result));
    pane.addChild(loadLayout("ui:shared/tutorial_selection.json"));
    this.addNextButton();
    // Added after the button and the rest of the pane, so that it lies above them when the
    // tutorial shows it.
    pane.addChild(makeDarkening());
    // Comes last, as it needs the level widgets and the reward blocks from the steps above. The
    // scene passes itself as the one who can start the tutorial.
    pane.addComponent(
      new FightResultController(blocks, levels, result.initialTeamState, result.team, this),
    );
    giveRoot(this, 0, root);
  }

  private addHeroes(): LevelWidgets[] {
    const { team, victory, earnedTeamXp } = this.result;
    const heroes = new CharacterNodesController(this, this.pane);
    // A victory gives each of the three places its own look, the middle one with the extra light;
    // a defeat uses one look for all.
    heroes.addCharacters(team, victory ? [WON, WON_IN_FRONT, WON] : LOST);
    return heroes.showLevel(earnedTeamXp);
  }

  /** Answers the blocks that have something to show. */
  private addHeader(): RewardBlocks {
    const { victory, softCurrency, reputation, earnedPvpRate } = this.result;
    const header = loadLayout("ui:fight/fight_result/header.json");
    header.setAnchor({ self: { x: 0.5, y: 0.5 }, parent: { x: 0.5, y: 0.0935 } });
    this.pane.addChild(header);
    const title = header.requireChild(victory ? "victory_label" : "defeat_label", Label);
    header.requireChild(victory ? "defeat_label" : "victory_label", Label).setHidden(true);
    // The arena has its own words for the title; a mission keeps the text from the layout.
    if (this.result.isArena) {
      title.setText(new LocalizedString(victory ? "pvp_fight_victory" : "pvp_fight_defeat"));
    }
    // Hides the block first, and leaves it hidden when the value is missing or 0; the undefined
    // answer then keeps it out of the controller's queue. A negative rate such as -12 is not 0, so
    // it is shown, in the colour of a loss.
    const block = (name: string, value: number | undefined, color?: typeof LOSS) => {
      const widget = header.requireChild(`${name}_block`, Widget);
      widget.setHidden(true);
      if (!value) return undefined;
      const label = widget.requireChild(`${name}_lbl`, Label);
      label.setText(value);
      if (color) label.setFontColor(color);
      return widget;
    };
    return {
      pvp_block: block("pvp_rate", earnedPvpRate, (earnedPvpRate ?? 0) < 0 ? LOSS : undefined),
      soft_currency_block: block("soft_currency", softCurrency),
      xp_block: block("xp", reputation),
    };
  }

  private addNextButton(): void {
    // Turns a margin of 0.016 of the height into a share of the width, so that the gap is equally
    // wide at the right and at the bottom. With 1600 by 900 this is 0.016 * 900 / 1600 = 0.009,
    // and the button ends at 0.991 of the width.
    const margin = (0.016 * units.map("1vh")) / units.map("1vw");
    const button = new ButtonsFactory().positiveButton({
      name: "btn_next",
      text: new LocalizedString("fight_btn_next"),
      size: { width: "0.22vw", height: "0.08vh" },
      hsize_policy: SizePolicy.Fixed,
      vsize_policy: SizePolicy.Fixed,
      anchor: { self: { x: 1, y: 1 }, parent: { x: 1 - margin, y: 0.984 } },
    });
    this.btnNext = button;
    this.pane.addChild(button);
    button.onClicked.connect(() => {
      // Disabled before the listeners hear of it, so that a second press cannot notify them again.
      // onEnter enables it once more if the player comes back to this screen.
      button.setEnabled(false);
      this.isClosed = true;
      this.closed.notify(this.getRewards());
    });
    if (!this.shouldStartTutorial) return;
    // Nothing can be touched until the tutorial says so.
    this.root.setTouchesHandler(new TutorialTouches());
    button.setBitmapForState(ButtonState.Disabled, "textures_ui:btn_lock");
    button.setEnabled(false);
  }

  private getRewards(): FightResultRewards {
    // Names what the listeners of closed should not get; all other fields pass on in rewards. A
    // field added to the result therefore goes out with the rewards unless it is listed here.
    const {
      victory,
      team,
      earnedTeamXp,
      initialTeamState,
      newSlot,
      repeatCost,
      endsMission,
      ...rewards
    } = this.result;
    return rewards;
  }

  // ── For the tutorial ──

  startTutorial(): void {
    // The darkening has been in the pane since buildUi and is just uncovered here.
    this.pane.findChildByName("generalDarkening")?.setHidden(false);
    game.services.tutorialService.startTutorial(TUTORIAL, { scene: this });
  }

  /** Gives the button, which alone can be touched. */
  selectBtnNext(): TextButton {
    const { btnNext, pane, root } = this;
    pane.findChildByName("generalDarkening")?.setHidden(true);
    // Replaces the handler from addNextButton that let nothing through. The button was disabled
    // there as well, so both locks have to be lifted.
    root.setTouchesHandler(new TutorialTouches(btnNext));
    btnNext.setEnabled(true);
    const selection = pane.requireChild("tutorial_selection", Widget);
    spotlight(selection, btnNext);
    return btnNext;
  }

  /** The screen is as it would be without the tutorial. */
  releaseFromTutorial(): void {
    for (const name of ["generalDarkening", "tutorial_selection"]) {
      // The search starts at the root and goes deep, because both widgets are children of the pane
      // and not of the root itself.
      this.root.findChildByName(name, true)?.setHidden(true);
    }
    this.root.setTouchesHandler(DefaultTouchesInterceptionStrategy.getInstance());
    this.btnNext.setEnabled(!this.isClosed);
  }
}

/**
 * Earned stars come first, the rest stay dark: 2 of 3 gives on, on, off. Without a maximum the row
 * is empty.
 */
function makeStars({ earnedStars = 0, maxStars = 0 }: MissionResultData): Widget {
  const row = new Widget();
  row.setName("stars");
  row.setSizePolicy(SizePolicy.Minimum, SizePolicy.Fixed);
  row.setSize(0, STAR_SIZE);
  row.setAnchor({ self: { x: 0.5, y: 0.5 }, parent: { x: 0.5, y: 0.212 } });
  const layout = new HorizontalLayout();
  layout.setItemSpacing("0.01vh");
  row.setLayout(layout);
  for (let star = 1; star <= maxStars; star++) {
    const image = new Image();
    const look = star <= earnedStars ? "on" : "off";
    image.setBitmap(`textures_ui:ico_map_mission_star_${look}`);
    image.setStyle(Image.StyleFit);
    image.setSizePolicy(SizePolicy.Fixed);
    image.setSize(STAR_SIZE, STAR_SIZE);
    row.addChild(image);
  }
  return row;
}
