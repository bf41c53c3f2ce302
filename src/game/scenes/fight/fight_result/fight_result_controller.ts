// What moves on the result screen: first the rewards, one after another, then each hero's experience.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Label } from "#engine/ui/label";
import type { ProgressBar } from "#engine/ui/progress_bar";
import type { Widget } from "#engine/ui/widget";
import { HeroStatus, Sound } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { HeroProgress } from "../../../client/meta/mission_result_data";
import { experienceShare } from "../../../client/ui/heroes/hero_records";
import { isAtLevelCap } from "../../../client/ui/heroes/hero_state";
import { popIn } from "../../../client/ui/pop_in";
import { afterDelay, type UiAnimation } from "../../../client/ui/ui_animation";
import { game } from "../../../globals";
import type { LevelWidgets } from "../../shared/character_node/character_nodes_controller";
import { popUp } from "./result_animations";

/** A block that is missing has nothing to show. */
export interface RewardBlocks {
  chest_block?: Widget | undefined;
  pvp_block?: Widget | undefined;
  soft_currency_block?: Widget | undefined;
  xp_block?: Widget | undefined;
}

/**
 * One hero's two notes, played in order: the experience note first, then the training badge.
 * Either field goes back to undefined once its animation is over, and update skips what is
 * undefined.
 */
interface Experience {
  exp?: UiAnimation | undefined;
  readyForTraining?: UiAnimation | undefined;
}

interface TutorialStarter {
  shouldStartTutorial: boolean;
  startTutorial(): void;
}

/** Between one hero and the next, and before a training badge. */
const DELAY_SECONDS = 0.5;
const BAR_SECONDS = 0.6;

/**
 * Built once with the screen and then driven by update. The rewards form a queue that has to run
 * empty before anything about the heroes moves; after that the experience notes and the bars run
 * side by side, staggered by the delays given to them here.
 */
export class FightResultController {
  private readonly rewards: UiAnimation[] = [];
  private readonly experience: Experience[] = [];
  private readonly bars: UiAnimation[] = [];

  constructor(
    blocks: RewardBlocks,
    levelWidgets: readonly LevelWidgets[],
    initialStates: readonly HeroProgress[],
    heroes: readonly PlayerHero[],
    private readonly scene: TutorialStarter,
  ) {
    const { chest_block, pvp_block, soft_currency_block, xp_block } = blocks;
    // The order of this list is the order in which the rewards appear, because update works on the
    // front of the queue.
    for (const block of [chest_block, pvp_block, soft_currency_block, xp_block]) {
      if (block) this.rewards.push(popIn(block));
    }
    levelWidgets.forEach((widgets, index) => {
      // Widgets and heroes are matched by index. A place without a hero gets no bar and no badge.
      const hero = heroes[index];
      if (hero) this.addHero(widgets, hero, initialStates[index], DELAY_SECONDS * index);
    });
  }

  /**
   * Without an earlier state the hero counts as unchanged: the bar starts and ends at the same
   * value, and no experience note is made.
   */
  private addHero(
    widgets: LevelWidgets,
    hero: PlayerHero,
    before: HeroProgress = { level: hero.levelId, exp: hero.exp },
    delay: number,
  ): void {
    const from = experienceShare(before.level, before.exp);
    // The target counts whole levels on top of the share within the last one. From level 3 at 0.8
    // to level 5 at 0.25 the bar runs from 0.8 to 0.25 + 5 - 3 = 2.25.
    const to = experienceShare(hero.levelId, hero.exp) + hero.levelId - before.level;
    const { bar, lvl, lvlBlock } = widgets;
    const animation = this.__buildBarAnimation(bar, from, to, delay, lvl, hero.levelId, lvlBlock);
    this.bars.push(animation);

    const isCapped = isAtLevelCap(hero);
    const isReady = !isCapped && game.TrainingService.isHeroReadyForTraining(hero);
    if (hero.exp !== before.exp) {
      // This delay starts to count when the experience note is over, since update does not touch
      // the badge before that.
      const badge = popIn(widgets.readyForTraining, {
        delay: DELAY_SECONDS,
        onStart: () => game.services.gameEvents.heroReadyForTraining(),
      });
      this.experience.push({
        exp: popUp(widgets.exp, delay, () => new AudioPlayer(Sound.GainXp).play()),
        readyForTraining: isReady ? badge : undefined,
      });
    } else if (isReady && hero.status !== HeroStatus.Training) {
      // A hero who gained nothing gets the badge at once, without animation or event, unless he is
      // already training.
      widgets.readyForTraining.setHidden(false);
    }
    widgets.lvlCap.setVisible(isCapped);
  }

  /** From and to in bars: 1 is full, and each level gained counts another one. */
  __buildBarAnimation(
    bar: ProgressBar,
    from: number,
    to: number,
    delay: number,
    levelLabel: Label,
    level: number,
    levelBlock: Widget,
  ): UiAnimation {
    // On the last level there is nothing to celebrate.
    const isLastLevel = game.HeroLevelProgression.getExperience(level + 1) === 0;
    const showFull = () => {
      if (isLastLevel) return;
      for (const name of ["level_up_hl", "level_bg_hl"]) {
        levelBlock.findChildByName(name, true)?.setHidden(false);
      }
      levelBlock.requireChild("level_lbl_hl", Label).setText(level);
    };
    bar.setValue(from);
    levelLabel.setText(level);
    // An end at exactly 1 lights the level at once, without waiting for the delay. Higher ends
    // light it when the bar has arrived.
    if (to === 1) showFull();
    return afterDelay(delay, (elapsed) => {
      // Linear in time: from 0.8 to 2.25 the value after 0.3 of the 0.6 seconds is 0.8 + 1.45 *
      // 0.5 = 1.525.
      bar.setValue(from + ((to - from) * elapsed) / BAR_SECONDS);
      if (elapsed < BAR_SECONDS) return true;
      // The last frame can land past BAR_SECONDS, where the formula overshoots, so the exact end
      // is set once more.
      bar.setValue(to);
      if (to >= 1) showFull();
      return false;
    });
  }

  /** A component of the screen's pane. */
  update(dt: number): void {
    // Only the front animation gets the time, and it leaves the queue when its update answers
    // false. The next reward starts with the following frame.
    if (this.rewards[0] && !this.rewards[0].update(dt)) this.rewards.shift();
    if (this.rewards.length > 0) return;
    for (const hero of this.experience) {
      if (hero.exp?.update(dt) === false) hero.exp = undefined;
      // While the experience note runs, the hero's badge and the tutorial wait.
      if (hero.exp) continue;
      this.startTutorial();
      if (hero.readyForTraining?.update(dt) === false) hero.readyForTraining = undefined;
    }
    // If no hero gained experience the loop above has nothing to run, so the tutorial starts as
    // soon as the rewards are through.
    if (this.experience.length === 0) this.startTutorial();
    // Goes over a copy, because finished bars are cut out of the list on the way; on the list
    // itself the next bar would be skipped for a frame.
    for (const bar of [...this.bars]) {
      if (!bar.update(dt)) this.bars.splice(this.bars.indexOf(bar), 1);
    }
  }

  private startTutorial(): void {
    if (!this.scene.shouldStartTutorial) return;
    // Cleared before the call, since update comes here again in later frames and the tutorial must
    // start once.
    this.scene.shouldStartTutorial = false;
    this.scene.startTutorial();
  }
}
