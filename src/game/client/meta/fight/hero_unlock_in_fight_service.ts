// Brings a new hero, or the team that comes to his help, into a fight that runs: when the first hero on the
// field has lost half of his health.
import { HeroUnlockType } from "#game_core/campaign/hero_unlock_type";
import type { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { PartyLeft } from "#game_core/fight/fight_constants";
import { TeamMember } from "#game_core/fight/team_member";
import { Player } from "#game_core/model/player/player";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { platform } from "#platform/platform";
import { game } from "../../../globals";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import { runStory } from "../../fight/run_story";

const HELP_AT_HEALTH = 0.5;

export class HeroUnlockInFightService {
  /** Each is asked every frame until it answers that it is done. */
  private triggers: (() => boolean)[] = [];

  constructor(private readonly scene: FightScene) {}

  unlockHeroInFight(hero: UnlockedHero, backgroundId: string | undefined): void {
    this.triggers.push(() => {
      if (!this.isHelpNeeded()) return false;
      this.triggers.push(() => this.join(hero, backgroundId));
      return true;
    });
  }

  /** A component of the fight's interface. */
  update(_dt: number): void {
    for (const trigger of [...this.triggers].reverse()) {
      if (trigger()) this.triggers.splice(this.triggers.indexOf(trigger), 1);
    }
  }

  private isHelpNeeded(): boolean {
    const first = this.scene.player?.__teams[PartyLeft]?.find(({ unit }) => unit)?.unit;
    return first !== undefined && first.getHealthValue() <= HELP_AT_HEALTH;
  }

  /** Not while the player chooses a target or something else holds the fight. */
  private join(
    { uid, level, unlockType }: UnlockedHero,
    backgroundId: string | undefined,
  ): boolean {
    const { scene } = this;
    // The last blow may be still to be seen.
    if (scene.calculator.finished) return true;
    if (scene.isSelectionActive() || scene.isPaused()) return false;
    scene.setPause(true);
    const bringHelp = () => {
      const type = unlockType?.unlockType;
      if (type === HeroUnlockType.HeroUnlockTypeAfterTeam) this.addHeroToFight(uid, level);
      if (type === HeroUnlockType.HeroUnlockTypeBeforeTeam) {
        this.addTeamToFight(game.Profile.getTeam());
      }
      scene.setPause(false);
    };
    runStory(scene, unlockType?.dialogId ?? "", bringHelp, backgroundId);
    return true;
  }

  /** A full team stays as it is. */
  addHeroToFight(heroId: string, level: number): void {
    if (this.scene.player.getPartyUnitsAmount(PartyLeft) >= Player.teamSize) return;
    this.add(new PlayerHero(heroId, level), 0);
  }

  /** Who finds no free place waits until somebody falls. */
  addTeamToFight(team: readonly PlayerHero[]): void {
    for (const hero of team) this.add(hero, platform.random());
  }

  private add(hero: PlayerHero, appearDelay: number): void {
    const { player, calculator } = this.scene;
    const position = player.getPartyUnitsAmount(PartyLeft);
    const items = game.PlayerEntity.getItemDatabase();
    const member = TeamMember.fromPlayerHero(hero, game.CharactersDatabase, items, []);
    player.addCharacter(hero, PartyLeft);
    calculator.addUnitToFight(member, PartyLeft, position, { appearDelay, isNewUnit: true });
  }
}
