// The team on its podiums before the arena. Its opener stores replacements and finds the opponent.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import { HeroStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Color } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { pauseSubtree } from "#platform/nodes/subtree_pause";
import { sideMargin } from "../../../client/ui/buttons/back_button";
import { PLAIN_PODIUM } from "../../../client/ui/heroes/character_node";
import { AvatarStateNormal, AvatarStateTraining } from "../../../client/ui/heroes/hero_state";
import { HeroStateBanner } from "../../../client/ui/heroes/hero_state_banner";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LOSS } from "../../../client/ui/tones";
import { ContextAwareString } from "../../../core/l10n/context_aware_string";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { CharacterNodesController } from "../../shared/character_node/character_nodes_controller";

/**
 * Shows a team on podiums with its total power, and passes the player's decisions on as events.
 * The figures live in a stage of their own and the interface in a widget root, so the figures can
 * rest while the interface goes on. A replacement only updates the team and marks the line-up as
 * outdated; the next onEnter() redraws it and reports that the screen is shown. The PvP flag
 * chooses between the fight button with the arena power and the comparison with a recommended
 * power.
 */
const ARCS = ["arc00", "arc01", "arc02", "arc03", "arc04", "arc05", "arc06"];
const STRONG_ENOUGH: Color = { r: 255, g: 255, b: 255, a: 255 };

export class TeamSelectionScene extends Scene {
  /**
   * The scene only reports the tap; whether a fight follows is up to the listener.
   */
  readonly fight = new Event<[scene: TeamSelectionScene]>();
  readonly replaceCharacter = new Event<[team: PlayerHero[]]>("team_selection.replace_character");
  readonly onEnterEvent = new Event<[scene: TeamSelectionScene]>("team_selection.on_enter");
  private readonly stage = new SceneNode();
  private readonly root = new Widget();
  /**
   * The order of these fields matters: the pane needs the root, and the line-up needs both the
   * stage and the pane.
   */
  private readonly pane = new Widget(this.root);
  private readonly lineUp = new CharacterNodesController(this.stage, this.pane);
  private readonly layout = loadLayout("ui:team/team_selection/team_selection.json");
  /** The line-up still shows a hero who has been replaced. */
  private isDirty = false;
  /**
   * Set only while the figures are paused; calling it undoes that pause.
   */
  private wakeHeroes: (() => void) | undefined;

  constructor(
    private team: PlayerHero[],
    private readonly title: TextValue,
    private readonly recommendedPower: number,
    private readonly __isPvP = false,
  ) {
    super();
    this.__init();
  }

  /** An opponent's heroes may come from any of these acts. */
  override getRequiredBundles(): string[] {
    // Two bundles for each of the seven arcs, 14 paths in all.
    return ARCS.flatMap((arc) => [`res/arcs_${arc}_ui_768.json`, `res/arcs_${arc}_fight_768.json`]);
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.TeamSelection);
    // Redrawn only after a replacement, so an ordinary return keeps the figures that already stand
    // there.
    if (this.isDirty) this.lineUp.refreshTeam();
    this.isDirty = false;
    // New equipment comes from the screen above this one.
    this.refreshPower();
    this.whileShown.listen(game.Profile.changed, () => this.refreshPower());
    // Comes last, so listeners find the line-up and the power labels up to date.
    this.onEnterEvent.notify(this);
  }

  override onPause(): void {
    // A second pause without a resume between them keeps the first wake function. Pausing again
    // would replace it, and the figures' earlier state could be lost.
    this.wakeHeroes ??= pauseSubtree(this.stage);
  }

  override onResume(): void {
    // Cleared after use, so that the next onPause() pauses anew; a resume without a pause does
    // nothing.
    this.wakeHeroes?.();
    this.wakeHeroes = undefined;
  }

  private __init(): void {
    const { lineUp, pane, stage } = this;
    Scene.attachBackground(this, "textures:ui/team_select/new/bg_center_team");
    stage.setContentSize(this.getContentSize());
    this.addChild(stage);
    pane.setName("pane");
    lineUp.addCharacters(this.team, PLAIN_PODIUM);
    lineUp.setReplaceCharacterButtons(this.__isPvP);
    lineUp.showPower();
    // The scene is passed as the receiver, because the handler is a plain method that needs
    // `this`.
    lineUp.replaceCharacter.connect(this, this.__handleReplaceCharacter);
    new PlayerPanelController(pane);
    this.__buildUi();
    giveRoot(this, 0, this.root);
  }

  private __buildUi(): void {
    const { layout } = this;
    layout.setAnchor({ parent: { x: sideMargin(), y: 0.984 }, self: { x: 0, y: 1 } });
    this.pane.addChild(layout);
    layout.requireChild("chapter_label", Label).setText(this.title);
    // The escaped placeholder reaches ContextAwareString as written, while the number is put in
    // right here. The text ends in a slash because the team's own power is shown in a separate
    // label, which can change colour.
    layout
      .requireChild("recommended_power_label", Label)
      .setText(new ContextAwareString(`\${team_power_recommended} ${this.recommendedPower} / `));
    // Exactly one of the two power blocks is visible; refreshPower() fills the labels of both
    // regardless.
    layout.requireChild("recommended_power_block", Widget).setHidden(this.__isPvP);
    layout.requireChild("arena_power_block", Widget).setVisible(this.__isPvP);
    const fight = layout.requireChild("btn_fight", Button);
    fight.setVisible(this.__isPvP);
    fight.onClicked.connect(() => this.fight.notify(this));
    layout.requireChild("btn_back", Button).onClicked.connect(() => Navigator.navigateBack());
    this.addTrainingNotice();
  }

  /** In place of the hint: it tells why the fight button leads nowhere. */
  private addTrainingNotice(): void {
    const notice = new HeroStateBanner();
    const hint = this.layout.requireChild("hint", Widget);
    const stateOf = ({ status }: PlayerHero) =>
      status === HeroStatus.Training ? AvatarStateTraining : AvatarStateNormal;
    // Reads this.team and the statuses anew on each call, so it follows a replacement as well as a
    // finished training. The hint gives way whenever the banner has something to show.
    const update = () => hint.setHidden(notice.show(this.team.map(stateOf)) !== undefined);
    notice.widget.setEnabled(false);
    this.layout.requireChild("notification_block", Widget).addChild(notice.widget);
    this.layout.addComponent({ update });
    // Run once at once, so that the right one of hint and notice is there before the first update
    // of the layout.
    update();
  }

  private refreshPower(): void {
    const { layout } = this;
    // An empty team adds up to 0.
    const power = this.team.reduce((sum, hero) => sum + hero.power, 0);
    this.lineUp.refreshPower();
    const compared = layout.requireChild("team_power_label", Label);
    compared.setText(new ContextAwareString(`\${team_power_current} ${power}`));
    // Reaching the recommendation is enough: with 1200 recommended, 1199 is shown in the loss
    // colour and 1200 in white.
    compared.setFontColor(power < this.recommendedPower ? LOSS : STRONG_ENOUGH);
    layout
      .requireChild("arena_power_label", Label)
      .setText(NumberFormatter.numberToStringWithSpace(power));
  }

  /**
   * Takes over the new team before telling the opener, so the scene's own state is already right
   * if a listener acts on it. The figures are left for onEnter(), while the training notice sees
   * the new team at its next update.
   */
  private __handleReplaceCharacter(team: PlayerHero[]): void {
    this.team = team;
    this.isDirty = true;
    this.replaceCharacter.notify(team);
  }
}
