// One visit to the arena: the line-up, an opponent in the lobby, the fight, its result and the leaderboard.
import { Widget } from "#engine/ui/widget";
import { HeroStatus } from "#game_core/model/enums";
import { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { runningRoot } from "../../../core/navigation/root_of";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { MissionAbortModal } from "../../../modals/campaign/mission_abort_modal";
import { NotEnoughEnergyModal } from "../../../modals/money/not_enough_energy_modal";
import type { FightResult } from "../../../player/fight_stage";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import type { FightSceneConstructionInfo } from "../../../scenes/fight/fight_scene/fight_scene_construction_info";
import { FightLobbyController } from "../../../scenes/team/fight_lobby/fight_lobby_controller";
import { askServer } from "../../ui/dialogs/ask_server";
import { UserDialog } from "../../ui/dialogs/user_dialog";
import { Utils } from "../../ui/utils";
import { FightEndReport } from "../fight/fight_end_report";
import { serializeEquippedConsumables } from "../fight/fight_report";
import { enterPlayerSide } from "../fight/make_fight";
import type { HeroProgress } from "../mission_result_data";
import { rereadPlayer } from "../reread_player";
import { makeArenaFight } from "./make_arena_fight";

/**
 * Narrowed to the granted branch, so the methods below can read the match without checking for
 * success again.
 */
type OpponentAnswer = Extract<api.PvpOpponentAnswer, { success: true }>;
type FinishAnswer = Extract<api.FinishPvpFightAnswer, { success: true }>;

/**
 * The node name by which tellShortage recognises a dialog that is still open.
 */
const SHORTAGE_DIALOG = "not_enough_hard_currency";

/**
 * A press on the line-up asks for an opponent, whose answer opens the lobby. The choice made there
 * starts the fight, swaps the opponent or leaves. The end of the fight is reported from the scene,
 * and the answer to that report opens the result. takeOpponent must have run before the lobby or
 * the fight is touched, since both read the fields that it fills.
 */
export class PvPWorkflow {
  /** The very list that the line-up shows, and that the replacement screen changes. */
  private __pvpTeam: PlayerHero[] = [];
  // Both from the first opponent on.
  private __fightData!: FightSceneConstructionInfo;
  /**
   * Replaced at each skip, so the match id and the skip price are read from here at the moment
   * they are needed.
   */
  private __pvpFightInfo!: OpponentAnswer;
  /**
   * Undefined while no lobby is open, which the answer to a skip has to check.
   */
  private __lobby: FightLobbyController | undefined;
  /** The player has left the lobby to choose a rune. */
  private __forceShowLobby = false;
  /**
   * Stays -1 until the server grants a start; the report of the fight's end sends it back.
   */
  private __fightId: api.Id = -1;
  /**
   * Level and exp of each team member before the fight, in the order of the line-up.
   */
  private __heroesInitialState: HeroProgress[] = [];
  /**
   * Kept by reportEnd, because the victory shown in the result is taken from here and not from the
   * server's answer.
   */
  private __fightResult:
    | { victory: boolean; heroes: api.FinishPvpFightRequest["units"] }
    | undefined;

  run(_onBack?: () => void): void {
    const team = game.Profile.getPvpTeam();
    this.__pvpTeam = team;
    // Only the first Player.teamSize heroes count towards the power.
    const power = team.slice(0, Player.teamSize).reduce((sum, hero) => sum + hero.power, 0);
    const title = new LocalizedString("pvp_pve_title_arena");
    Navigator.navigateToTeamSelection(team, title, power, true, true, (scene) => {
      scene.fight.connect(() => this.handleFightPressed());
      // Entering the line-up does nothing by itself; the lobby reopens only if a rune was being
      // chosen.
      scene.onEnterEvent.connect(() => this.handleReturn());
      scene.replaceCharacter.connect(storeTeam);
    });
  }

  // ── An opponent ──

  private handleFightPressed(): void {
    // Energy is only compared here, not spent: 1 is enough, 0 leads to the modal.
    if (game.Profile.getResources().pvpEnergy < 1) {
      const modal = new NotEnoughEnergyModal(this, true);
      modal.energyRestored.connect(() => this.requestOpponent());
      Navigator.showModal(modal);
    } else if (this.__pvpTeam.every(({ status }) => status === HeroStatus.Available)) {
      this.requestOpponent();
    }
  }

  /**
   * Sends the ids that storeTeam has saved, in which an empty place is null; when nothing was
   * saved yet, the list is empty.
   */
  private requestOpponent(): void {
    askServer(
      Server.requestPvpOpponent,
      { playerId: 1, heroes: game.PlayerEntity.pvpTeam ?? [] },
      {
        name: "requestPvpOpponent",
        host: runningRoot(),
        onGranted: (answer) => {
          // Has to come first: showLobby reads the match and both teams from the fields set here.
          this.takeOpponent(answer);
          this.showLobby(true);
        },
      },
    );
  }

  /**
   * The price is checked before asking: at a price of 50, a player with 49 gets the dialog and one
   * with exactly 50 gets a new opponent. The currency itself is not changed here.
   */
  private skipOpponent(): void {
    const { matchId, skipPrice } = this.__pvpFightInfo.match;
    if (game.Profile.getResources().softCurrency < skipPrice) {
      tellShortage();
      return;
    }
    askServer(Server.repickPvpOpponent, matchId, {
      name: "repickPvpOpponent",
      host: runningRoot(),
      onGranted: (answer) => {
        this.takeOpponent(answer);
        // The lobby may have been closed while the answer was on its way. The new opponent is
        // stored all the same, but there is nothing to redraw.
        const lobby = this.__lobby;
        if (!lobby) return;
        this.introduceOpponent(lobby);
        lobby.refreshRightTeam(this.__fightData.__enemiesTeamMembers);
        // Each match brings its own skip price, so the label has to follow, or it would differ
        // from the price that the next skip checks.
        lobby.setSkipPvpOpponentPriceText(answer.match.skipPrice);
      },
      onFailed: (refusal) => {
        // The opponent may have gone: the next one is asked for when the player is back.
        if (!refusal) this.closeLobby();
        leaveUnlessRefused(refusal);
      },
    });
  }

  /**
   * Builds a whole new record, so a skip also draws a new background. Both fields change together,
   * which keeps the match id in step with the enemies shown.
   */
  private takeOpponent(answer: OpponentAnswer): void {
    this.__fightData = makeArenaFight(this.__pvpTeam, answer.match.opponent);
    this.__pvpFightInfo = answer;
  }

  // ── The lobby ──

  private showLobby(isAnimated: boolean): void {
    const { rating, match } = this.__pvpFightInfo;
    const { __playerTeamMembers: own, __enemiesTeamMembers: others } = this.__fightData;
    const player = game.PlayerEntity;
    const lobby = new FightLobbyController();
    this.__lobby = lobby;
    lobby.ui.require("root", Widget).setName("PvpLobby");
    // The handler is bound to this lobby and not to the field, which may be cleared before the
    // result has been used up.
    lobby.finished.connect(() => this.handleChoice(lobby));
    lobby.showOwner("left", { name: player.getPlayerName(), rating, avatarUrl: player.avatarUrl });
    this.introduceOpponent(lobby);
    lobby.showPvP(runningRoot(), own, others, match.skipPrice, isAnimated);
  }

  /**
   * Shared by the first showing and by a skip: the owner and the place both depend on the
   * opponent.
   */
  private introduceOpponent(lobby: FightLobbyController): void {
    lobby.showOwner("right", this.__pvpFightInfo.match.opponent);
    lobby.showPlace(Utils.getFightBackgroundImage(this.__fightData.__fightInfo));
  }

  /**
   * Confirming and skipping leave the lobby open while the server is asked; every other result
   * closes it first.
   */
  private handleChoice(lobby: FightLobbyController): void {
    const result = lobby.getResult();
    if (result === FightLobbyController.ResultConfirm) this.requestStart();
    else if (result === FightLobbyController.ResultSkip) this.skipOpponent();
    else {
      // Clears the field, hence the slot index below is read from the parameter.
      this.closeLobby();
      if (result !== FightLobbyController.ResultChangeConsumable) return;
      Navigator.navigateToConsumableSelection(lobby.getSelectedConsumablesSlotIndex(), () => {
        this.__forceShowLobby = true;
      });
    }
  }

  /**
   * May be called when no lobby is open; it then does nothing.
   */
  private closeLobby(): void {
    this.__lobby?.close();
    this.__lobby = undefined;
  }

  private handleReturn(): void {
    if (!this.__forceShowLobby) return;
    // Reset before showing, so that the next return to the line-up doesn't open the lobby again.
    this.__forceShowLobby = false;
    // The same opponent is shown from the stored fields, with no new request to the server.
    this.showLobby(false);
  }

  // ── The fight ──

  private requestStart(): void {
    const { matchId } = this.__pvpFightInfo.match;
    askServer(
      Server.startPvpFight,
      { matchId, equippedConsumables: serializeEquippedConsumables() },
      {
        name: "startPvpFight",
        host: runningRoot(),
        onGranted: ({ id }) => this.startFight(id),
        onFailed: leaveUnlessRefused,
      },
    );
  }

  private startFight(id: api.Id): void {
    this.__fightId = id;
    // Plain numbers are copied, because showResult later writes the new level and exp into the
    // hero records.
    this.__heroesInitialState = this.__pvpTeam.map(({ levelId, exp }) => ({ level: levelId, exp }));
    // The runes may have changed since the opponent was found.
    enterPlayerSide(this.__fightData, this.__pvpTeam);
    Navigator.startFight(this.__fightData, (scene) => this.connect(scene));
  }

  /** Again for each restart after an error. */
  private connect(scene: FightScene): void {
    // What an attempt that broke off has left must not count.
    game.services.statistics.flushData();
    // One per scene. While it is undefined the fight is still on, and the quit button asks before
    // giving up; afterwards the button leaves at once.
    let report: FightEndReport<api.FinishPvpFightAnswer> | undefined;
    scene.fightIsFinished.connect((health, victory) => {
      report = this.reportEnd(scene, health, victory);
    });
    scene.animationFinished.connect(() => report?.visualsEnded());
    scene.btnQuitPressed.connect(() => {
      if (report) Navigator.showDashboard(true);
      else this.askToGiveUp(scene);
    });
  }

  private askToGiveUp(scene: FightScene): void {
    const modal = new MissionAbortModal("arena_leave_header", "arena_leave_text");
    // No closing animation follows here, so the visuals are declared ended right after the report
    // is sent.
    modal.okPressed.connect(() => this.reportEnd(scene, undefined, false).visualsEnded());
    Navigator.showModal(modal);
  }

  /** Without `health` the player has given up. */
  private reportEnd(
    scene: FightScene,
    health: FightResult | undefined,
    victory: boolean,
  ): FightEndReport<api.FinishPvpFightAnswer> {
    const { statistics, leaderboardService } = game.services;
    // Keys are health_ plus the hero's index in the team. For three heroes, { health_0: 120,
    // health_2: 30 } gives 120, 0 and 30; after giving up all get 0.
    const healthBySlot = new Map(Object.entries(health ?? {}));
    const units = game.Profile.getPvpTeam().map(({ heroId }, index) => ({
      id: heroId,
      health: healthBySlot.get(`health_${index}`) ?? 0,
    }));
    this.__fightResult = { victory, heroes: units };
    const body = {
      id: this.__fightId,
      victory,
      units,
      consumableInventory: SerializationService.serialize(
        game.PlayerEntity.getConsumableInventory(),
      ),
      statistics: SerializationService.serialize(statistics.getData()),
    };
    // Only after the body has serialized the data, which would otherwise be lost to the report.
    statistics.flushData();
    const report = new FightEndReport<api.FinishPvpFightAnswer>(scene, {
      message: { path: "pvp/finishFight", data: body },
      send(onAnswer, onFailure) {
        // A fight that was given up is only halted: its menu must not let it go on meanwhile.
        const release = health ? undefined : Navigator.holdLoader();
        // Both outcomes of the request end here, so the loader is released and the leaderboard's
        // time reset in either case.
        const settle = (answer?: api.FinishPvpFightAnswer) => {
          release?.();
          // Also without an answer the ratings may have moved.
          leaderboardService.resetUpdatingTime();
          if (answer) onAnswer(answer);
          else onFailure();
        };
        Server.finishPvpFight(body, undefined, settle, () => settle());
      },
      onDone: (answer) => this.showResult(answer),
      onGivenUp: () => rereadPlayer(() => Navigator.showDashboard(true)),
    });
    report.send();
    return report;
  }

  /**
   * A hero whom the profile doesn't have is skipped before either push, so one index means the
   * same hero in team and earnedTeamXp.
   */
  private showResult({ units, softCurrency, rating }: FinishAnswer): void {
    const team: PlayerHero[] = [];
    const earnedTeamXp: number[] = [];
    for (const { id, xp, level, earnedXp } of units) {
      const hero = game.Profile.getHeroes().getByUid(id);
      if (!hero) continue;
      hero.exp = xp;
      hero.levelId = level;
      team.push(hero);
      earnedTeamXp.push(earnedXp);
    }
    const result = {
      victory: this.__fightResult?.victory ?? false,
      team,
      earnedTeamXp,
      initialTeamState: this.__heroesInitialState,
      softCurrency,
      earnedPvpRate: rating,
      isArena: true,
    };
    Navigator.showMissionResult(result, (scene) =>
      scene.closed.connect(() =>
        Navigator.showLeaderboard(Navigator.startOrContinueCampaignFromMap),
      ),
    );
  }
}

/**
 * Always stores teamSize places: if that were 3, a team of two would give two ids and a null.
 * Heroes beyond the size are left out.
 */
function storeTeam(team: readonly PlayerHero[]): void {
  game.PlayerEntity.pvpTeam = Array.from(
    { length: Player.teamSize },
    (_, place) => team[place]?.heroId ?? null,
  );
}

/** After a refusal the lobby stays. */
function leaveUnlessRefused(refusal?: api.Envelope): void {
  if (!refusal) Navigator.showDashboard();
}

/**
 * Repeated presses on skip would otherwise stack dialogs over each other.
 */
function tellShortage(): void {
  const host = runningRoot();
  if (host.findChildByName(SHORTAGE_DIALOG)) return;
  const dialog = new UserDialog(new LocalizedString("not_enough_soft_currency"));
  dialog.ui.require("root", Widget).setName(SHORTAGE_DIALOG);
  dialog.tell(host);
}
