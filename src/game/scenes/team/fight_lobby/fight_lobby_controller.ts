// Where the player meets his opponent, over the team's screen. It neither asks the server nor closes itself:
// each button leaves a result and notifies `finished`.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button, ButtonState } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import { Player } from "#game_core/model/player/player";
import type { TeamMember } from "../../../client/fight/team_member";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import type { CostButton } from "../../../client/ui/buttons/buttons_factory";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import { DefaultHeroStateDataSource } from "../../../client/ui/heroes/hero_state";
import { HeroStateBanner } from "../../../client/ui/heroes/hero_state_banner";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LoadAvatar } from "../../../client/ui/players/load_avatar";
import { fillEmptyRuneSlots, RuneSlots } from "../../../client/ui/runes/rune_slots";
import type { UiAnimation } from "../../../client/ui/ui_animation";
import { TransitionLog } from "../../../core/log/transition_log";
import type { Stop } from "../../../core/navigation/lifetime";
import { runningScene } from "../../../core/navigation/running_scene";
import { game } from "../../../globals";
import {
  buildAnimation,
  buildShiftAnimation,
  PositionAnimationCurve,
  putOn,
  ShiftAnimationCurve,
} from "./lobby_animations";
import { __buildLeftTeamInfo, __buildRightTeamInfo, mirror, type TeamBlock } from "./team_blocks";

/**
 * Runs the lobby from showing to closing. The constructor wires the buttons, `showPvP` hangs the
 * layout on its parent and fills both sides, and `update` moves the panels and teams. Results go
 * through `finish`, which stores the number before it notifies, so a listener can read `getResult`
 * and, after a rune slot was chosen, the slot's index. `close` ends what `showPvP` began: the
 * listening, the scene's pause and the place in the tree.
 */
type Side = "left" | "right";

/** Where a thing comes from and where it then stands, in shares of the screen. */
interface Way {
  y: number;
  /**
   * Below 0 or above 1 the widget's middle lies outside the screen, as `putOn` places widgets by
   * their middle.
   */
  from: number;
  to: number;
  seconds: number;
}

/**
 * The right side is the left one reflected: 1 - 0.202 = 0.798 and 1 - 0.172 = 0.828. Change both
 * sides together to keep the symmetry.
 */
const PANELS = {
  left: { y: 0.5194, from: -0.202, to: 0.202, swaysTo: 0.172, seconds: 0.4 },
  right: { y: 0.5194, from: 1.202, to: 0.798, swaysTo: 0.828, seconds: 0.4 },
};
const TEAMS = {
  left: { y: 0.5, from: -0.165, to: 0.164, seconds: 0.3, powerLabel: "heroes_power_lbl" },
  right: { y: 0.5, from: 1.165, to: 0.836, seconds: 0.3, powerLabel: "mobs_power_lbl" },
};
/**
 * One way only, so there and back takes 4 seconds.
 */
const SWAY_SECONDS = 2;

export class FightLobbyController {
  static readonly ResultConfirm = 0;
  static readonly ResultCancel = 1;
  static readonly ResultChangeConsumable = 2;
  static readonly ResultSkip = 3;
  static readonly PositionAnimationCurve = PositionAnimationCurve;
  static readonly ShiftAnimationCurve = ShiftAnimationCurve;

  readonly finished = new Event<[lobby: FightLobbyController]>("FightLobbyController.finished");
  readonly ui: ChildrenMap;
  readonly buildAnimation = buildAnimation;
  readonly buildShiftAnimation = buildShiftAnimation;
  private readonly root = loadLayout("ui:shared/fight_lobby.json");
  private readonly notice = new HeroStateBanner();
  private readonly heroStates = new DefaultHeroStateDataSource();
  private readonly champions: Record<Side, HeroFigure>;
  private readonly runes: RuneSlots;
  /**
   * Empty until the first teams are shown, hence the optional access wherever it is read.
   */
  private readonly blocks: Partial<Record<Side, TeamBlock>> = {};
  /**
   * Reads as a cancel until a button has left something else.
   */
  private result: number = FightLobbyController.ResultCancel;
  private slotIndex = 0;
  private isAnimated = true;
  private slides: UiAnimation[] = [];
  private sways: UiAnimation[] = [];
  private stopFollowing: Stop | undefined;

  constructor() {
    const { root } = this;
    const part = (name: string) => root.requireChild(name, Widget);
    addBackButton(root, () => this.finish(FightLobbyController.ResultCancel));
    const fight = root.requireChild("btn_fight", TextButton);
    // The lock appears when `updateTrainingNotice` disables the button.
    fight.setBitmapForState(ButtonState.Disabled, "textures_ui:btn_lock");
    fight.onClicked.connect(() => this.finish(FightLobbyController.ResultConfirm));
    root
      .requireChild("btn_skip", Button)
      .onClicked.connect(() => this.finish(FightLobbyController.ResultSkip));

    fillEmptyRuneSlots();
    const runes = new RuneSlots();
    this.runes = runes;
    runes.slotPressed.connect((index, { locked }) => {
      // A locked slot only explains itself and the lobby stays without a new result; an open one
      // finishes it.
      if (locked) runes.explainLock(index, root);
      else this.chooseSlot(index);
    });
    part("consumables_block").addChild(runes.widget);

    this.notice.widget.setEnabled(false);
    part("notification_block").addChild(this.notice.widget);
    this.champions = {
      left: new HeroFigure(part("left_champion")),
      right: new HeroFigure(part("right_champion")),
    };
    mirror(part("right_champion"));
    this.ui = Widget.buildChildrenMap(root);
    root.addComponent(this);
  }

  /** `parent` is as large as the screen. */
  showPvP(
    parent: Widget,
    leftTeam: readonly TeamMember[],
    rightTeam: readonly TeamMember[],
    skipPrice: number,
    animation: boolean,
  ): void {
    const scene = runningScene();
    scene?.onPause();
    // Kept for `close`, which stops the listening. Without a running scene there is nothing to
    // stop and profile changes are not followed.
    this.stopFollowing = scene?.whileShown.listen(game.Profile.changed, () => this.followPlayer());
    // Must be set before `showFightInfo`, because `bringIn` reads it for each panel and team.
    this.isAnimated = animation;
    parent.addChild(this.root);
    game.LogService.addEntry(TransitionLog.PvpLobby);
    this.showFightInfo(leftTeam, rightTeam);
    this.setSkipPvpOpponentPriceText(skipPrice);
  }

  close(): void {
    this.stopFollowing?.();
    runningScene()?.onResume();
    this.root.removeFromParent();
  }

  getResult(): number {
    return this.result;
  }

  getSelectedConsumablesSlotIndex(): number {
    return this.slotIndex;
  }

  /** Whose team stands on that side. */
  showOwner(side: Side, owner: { name: string; rating: number; avatarUrl?: string | null }): void {
    this.ui.require(`lbl_${side}_team_name`, Label).setText(owner.name);
    this.ui
      .require(`lbl_${side}_team_rank`, Label)
      .setText(NumberFormatter.numberToStringWithSpace(owner.rating));
    LoadAvatar(this.ui.require(`${side}_party_avatar`, Image), owner.avatarUrl);
  }

  /** Where the fight will be. */
  showPlace(assetId: string | undefined): void {
    // Without an asset the picture stays as it is.
    if (assetId) this.ui.require("place", Image).setBitmap(assetId);
  }

  setSkipPvpOpponentPriceText(skipPrice: number): void {
    (this.ui.require("btn_skip", TextButton) as CostButton).setCost(
      NumberFormatter.numberToStringWithSpace(skipPrice),
    );
  }

  refreshLeftTeam(team: readonly TeamMember[]): void {
    this.showTeam("left", __buildLeftTeamInfo(team), team);
    // Only the left team's training can hold up the fight, so `refreshRightTeam` has no such step.
    this.updateTrainingNotice();
  }

  refreshRightTeam(team: readonly TeamMember[]): void {
    this.showTeam("right", __buildRightTeamInfo(team), team);
  }

  /** The panels rest while anything slides. */
  update(dt: number): void {
    // A slide returns false in the step that puts it on its end, and is dropped. With steps of
    // 0.25 s, a 0.4 s slide runs at 0.25 and ends at 0.5. If it was the last, the sways start
    // within that same step.
    this.slides = this.slides.filter((slide) => slide.update(dt));
    if (this.slides.length === 0) for (const sway of this.sways) sway.update(dt);
    // Asked at each step, since a hero's state can change while the team stays the same.
    if (game.has("Profile")) this.updateTrainingNotice();
  }

  private showFightInfo(leftTeam: readonly TeamMember[], rightTeam: readonly TeamMember[]): void {
    for (const name of ["btn_skip", "left_party_info_block", "right_party_info_block"]) {
      this.ui.require(name, Widget).setHidden(false);
    }
    // Has to come before the first `bringIn`, which adds to this array.
    this.slides = [];
    this.sways = Object.entries(PANELS).map(([side, way]) => {
      const panel = this.ui.require(`${side}_black`, Widget);
      const { y, to, swaysTo } = way;
      this.bringIn(panel, way);
      // The sway starts from `to`, where the slide ends, so the panel does not jump when one takes
      // over from the other.
      return this.buildShiftAnimation(panel, { x: to, y }, { x: swaysTo, y }, SWAY_SECONDS);
    });
    // Left before right: `showTeam` chooses the right champion by looking at the first hero of the
    // left block.
    this.refreshLeftTeam(leftTeam);
    this.refreshRightTeam(rightTeam);
  }

  private showTeam(side: Side, block: TeamBlock, team: readonly TeamMember[]): void {
    // The former column goes first, or a refresh would leave two columns on one side.
    this.blocks[side]?.widget.removeFromParent();
    this.blocks[side] = block;
    this.bringIn(block.widget, TEAMS[side]);
    this.root.addChild(block.widget);
    this.showPower(side, team.slice(0, Player.teamSize));
    // Nobody faces his own double while there is somebody else.
    const facing = side === "right" ? this.blocks.left?.heroes[0]?.heroId : undefined;
    // If the left team starts with A, a right team of A, B shows B, while A alone still shows A.
    // On the left `facing` is undefined, so the first hero stands there. An empty block clears the
    // figure.
    const champion = block.heroes.find(({ heroId }) => heroId !== facing) ?? block.heroes[0];
    if (champion) this.champions[side].show(champion);
    else this.champions[side].clear();
  }

  private showPower(side: Side, team: readonly { power: number }[]): void {
    // An empty team adds up to 0.
    const sum = team.reduce((all, { power }) => all + power, 0);
    const label = this.ui.require(TEAMS[side].powerLabel, Label);
    label.setText(NumberFormatter.numberToStringWithSpace(sum));
  }

  private followPlayer(): void {
    // Sums the power of the profile's heroes in the block, not that of the team members passed in
    // earlier, which would not follow the profile.
    this.showPower("left", this.blocks.left?.heroes ?? []);
    this.runes.refresh();
  }

  private bringIn(widget: Widget, { y, from, to, seconds }: Way): void {
    const end = { x: to, y };
    // Without animation the widget goes straight to its end and no slide is stored, so the sways
    // can begin with the first update.
    if (this.isAnimated)
      this.slides.push(this.buildAnimation(widget, { x: from, y }, end, seconds));
    else putOn(widget, end);
  }

  private updateTrainingNotice(): void {
    const heroes = this.blocks.left?.heroes ?? [];
    const reason = this.notice.show(heroes.map((hero) => this.heroStates.query(hero)));
    // Only "Training" locks the fight button. With another reason, or none, it can be pressed.
    this.ui.require("btn_fight", Button).setEnabled(reason !== "Training");
  }

  private chooseSlot(index: number): void {
    // Stored before `finish`, since listeners may ask for the index as soon as they are notified.
    this.slotIndex = index;
    this.finish(FightLobbyController.ResultChangeConsumable);
  }

  private finish(result: number): void {
    this.result = result;
    this.finished.notify(this);
  }
}
