// The result of an automatic fight: the loot pops in, and one hero after another gets his experience.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { Sound } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { HeroProgress } from "../../../client/meta/mission_result_data";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import type { CostButton } from "../../../client/ui/buttons/buttons_factory";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";
import { experienceShare } from "../../../client/ui/heroes/hero_records";
import { isAtLevelCap } from "../../../client/ui/heroes/hero_state";
import { ScrollList } from "../../../client/ui/lists/scroll_list";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { popIn } from "../../../client/ui/pop_in";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { type Loot, lootEntriesOf } from "../../../client/ui/rewards/loot_entry";
import { createRewardTile, REWARD_TILE_SIZE } from "../../../client/ui/rewards/reward_tile";
import { afterDelay, animate, type UiAnimation } from "../../../client/ui/ui_animation";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { game } from "../../../globals";

/** Between one hero and the next, and before the sums. */
const DELAY_SECONDS = 0.5;
const LABEL_SECONDS = 0.7;
/**
 * Longer than the delay between heroes, so neighbouring bars overlap: the first runs from 0 to 0.6
 * s, while the second starts at 0.5 s.
 */
const BAR_SECONDS = 0.6;
const AVATAR = { indicators: true, size: { width: "0.2213vh", height: "0.1213vh" } } as const;
/** In px, so that four tiles stand side by side. */
const LOOT = { width: 144, padding: 12 };

/**
 * Each setter fills its own part of the layout and can be called without the others. The
 * animations are all started on the layout, with delays counted from the setter's call.
 */
export class AutofightResultView {
  readonly backPressed = new Event("AutofightResultView.back");
  readonly repeatPressed = new Event("AutofightResultView.repeat");
  private readonly layout = loadLayout("ui:fight/fight_result/autofight_result.json");

  constructor(root: Widget) {
    const { layout } = this;
    addBackButton(layout, () => this.backPressed.notify());
    layout.requireChild("btn_repeat", Button).onClicked.connect(() => this.repeatPressed.notify());
    root.addChild(layout);
  }

  /** The heroes have their new experience already. */
  setTeam(
    team: readonly PlayerHero[],
    earnedXp: readonly number[],
    before: readonly HeroProgress[],
  ): void {
    const list = this.layout.requireChild("heroes_list", Widget);
    // A second call replaces the blocks instead of adding to them. The first child goes each time,
    // as the rest move up.
    while (list.hasChildren()) list.removeChildAt(0);
    team.forEach((hero, index) => {
      const block = loadLayout("ui:fight/fight_result/autofight_result_hero_block.json");
      // The first hero starts at once, the second after 0.5 s and the third after 1 s.
      const delay = DELAY_SECONDS * index;
      const label = block.requireChild("exp_lbl", Label);
      // The three arrays belong together by position. A hero without an entry in `earnedXp` reads
      // "+ 0 XP".
      label.setText(`+ ${NumberFormatter.numberToStringWithSpace(earnedXp[index] ?? 0)} XP`);
      // A hero at the level cap gets no pop and no sound, though his label's text is set and his
      // bar is still filled below.
      if (!isAtLevelCap(hero)) {
        const onStart = () => new AudioPlayer(Sound.GainXp).play();
        animate(this.layout, popIn(label, { delay, seconds: LABEL_SECONDS, onStart }));
      }
      // Both shares are measured against the level that the hero has now, so the two ends of the
      // bar have the same scale. Without an earlier state `from` equals `to`, and the bar stands
      // still.
      const from = experienceShare(hero.levelId, (before[index] ?? hero).exp);
      const to = experienceShare(hero.levelId, hero.exp);
      const bar = block.requireChild("exp_progress_bar", ProgressBar);
      animate(this.layout, fill(bar, [from, to], delay));
      block.addChild(this.makeAvatar(hero, index));
      list.addChild(block);
    });
  }

  setLoot(loot: Loot): void {
    const tiles = lootEntriesOf(loot).map((entry) => createRewardTile(entry));
    // The tiles are widgets already, so each serves as its own cell. The cell takes its height
    // from the common tile size but its width from `LOOT`.
    const row = new ScrollList<Widget>({
      direction: "horizontal",
      makeCell: (tile) => tile,
      cellSize: { ...REWARD_TILE_SIZE, width: LOOT.width },
      padding: LOOT.padding,
      centresShortContent: true,
    });
    row.setItems(tiles);
    const block = this.layout.requireChild("loot_block", Widget);
    // The block shrinks to its content but never grows beyond the width it has: three tiles need 3
    // * 144 + 2 * 12 = 456 px. What does not fit is left to the list's scrolling.
    block.setWidth(Math.min(block.getWidth(), tiles.length * LOOT.width + 2 * LOOT.padding));
    // Without loot the whole block disappears, and no tile is left to animate below.
    block.setHidden(tiles.length === 0);
    block.addChild(row);
    // The tiles get no delay, so they pop in together, at the same time as the first hero's label.
    animate(this.layout, ...tiles.map((tile) => popIn(tile)));
  }

  setAccountRewards({ reputation, soft }: { reputation: number; soft: number }): void {
    const block = this.layout.requireChild("rewards_block", Widget);
    block
      .requireChild("reputation_lbl", Label)
      .setText(NumberFormatter.numberToStringWithSpace(reputation));
    block.requireChild("soft_lbl", Label).setText(NumberFormatter.numberToStringWithSpace(soft));
    // The sums pop in as one block after 0.5 s, whatever the number of heroes.
    animate(this.layout, popIn(block, { delay: DELAY_SECONDS }));
  }

  setRepeatCost(cost: number): void {
    // The cast checks nothing at run time: `requireChild` asks only for a `TextButton`, so the
    // layout must hold a button with `setCost` under this name.
    (this.layout.requireChild("btn_repeat", TextButton) as CostButton).setCost(cost);
  }

  private makeAvatar(hero: PlayerHero, index: number): Widget {
    const avatar = CreateAvatarWidget(hero, AVATAR);
    // The position makes the name unique within the team: `avatar0`, `avatar1` and so on.
    avatar.setName(`avatar${index}`);
    avatar.setAnchor({ x: 0.5, y: 0 }, { x: 0.5, y: 0 });
    avatar.update(0);
    // Only a hero who is ready for training and still below the cap answers a click. For the
    // others no handler is connected.
    if (!isAtLevelCap(hero) && game.TrainingService.isHeroReadyForTraining(hero)) {
      avatar.onClicked.connect(() => this.explainFullBar(avatar));
    }
    return avatar;
  }

  /**
   * Shown over the whole layout instead of inside the hero's block, and then pointed at the avatar
   * that was clicked.
   */
  private explainFullBar(avatar: Widget): void {
    const popup = new InfoPopup(true, 1);
    popup.setWidth("0.3vw");
    popup.setText(new LocalizedString("hero_training_info_ready"));
    popup.show(this.layout);
    popup.pointAt(avatar, InfoPopup.TailTop);
    popup.setBigButton();
  }
}

/**
 * Sets the old value at once, so the bar shows it during the delay too, and returns the animation
 * that moves it to the new one.
 */
function fill(bar: ProgressBar, [from, to]: [number, number], delay: number): UiAnimation {
  bar.setValue(from);
  return afterDelay(delay, (elapsed) => {
    // From 0.2 to 0.6 the bar stands at 0.2 + 0.4 * 0.5 = 0.4 after 0.3 s. The limit of 1 keeps a
    // late last frame from carrying it past `to`.
    bar.setValue(from + (to - from) * Math.min(1, elapsed / BAR_SECONDS));
    // True asks for another frame. The value is set before this test, so the last frame still
    // brings the bar to its end.
    return elapsed < BAR_SECONDS;
  });
}
