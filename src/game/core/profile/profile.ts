// The logged-in player as the screens see him, beside the core's game.PlayerEntity. One profile a login.
import { Event } from "#engine/events/event";
import { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Id, ResourcesAnswer } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { ProfileConsumables } from "./profile_consumables";
import { ProfileHeroes } from "./profile_heroes";
import { ProfileNotifications } from "./profile_notifications";
import { ProfileResources } from "./profile_resources";
import { ProfileView } from "./profile_view";

interface ServerState {
  /** ms since 1970. */
  serverTime?: number;
  resources?: Partial<ResourcesAnswer>;
  clanId?: number | null;
  /** Grows with each request that is sent. */
  requestNumber?: number | undefined;
}

export class Profile {
  static readonly sectionInventory = "inventory";
  static readonly sectionHeroes = "heroes";
  static readonly sectionChat = "chat";
  static readonly sectiondailyMission = "dailyMission";

  /** Local clock minus server clock, ms. */
  __deltaTime = 0;
  /** Number of a newly opened equipment slot by hero id, until the inventory has shown it. */
  readonly __heroNewSlot = new Map<string, number>();
  /** The server waits for its first fight: it can be started without energy. */
  paidMissionUid: string | undefined;
  /** Heroes whose training is over, until the player's word that he has seen it has reached the server. */
  readonly levelUpsToSee = new Set<string>();
  readonly teamChanged = new Event("profile.teamChanged");
  /**
   * For open screens: something that they tell of the player may be different now. Money and energies, which change
   * all the time, are followed frame by frame.
   */
  readonly changed = new Event("profile.changed");
  /** He was read anew, so the line is good. */
  readonly readAnew = new Event("profile.readAnew");
  private readonly resources = new ProfileResources();
  /** Up to this local instant the energy is counted. */
  private updateTime = 0;
  /** Of the last answer that counted. */
  private newest = { serverTime: 0, requestNumber: 0 };
  private readonly heroes = new ProfileHeroes();
  private readonly consumables = new ProfileConsumables();
  private readonly items = new ProfileView("profile.itemsStateChanged");
  private readonly notifications = new ProfileNotifications();
  private completedTutorials: string[] = [];

  constructor(private readonly playerId: Id) {
    for (const view of [this.heroes, this.consumables, this.items]) {
      view.addListener(this, () => this.changed.notify());
    }
  }

  /** Throws when nobody is logged in: code that may run then asks game.has("Profile") first. */
  static GetInstance(): Profile {
    return game.Profile;
  }

  getId(): Id {
    return this.playerId;
  }

  /**
   * With every answer. False for one that was overtaken on its way: it must not bring back the money or the clan of
   * before.
   */
  updateState({ serverTime, resources, clanId, requestNumber = Infinity }: ServerState): boolean {
    if (serverTime !== undefined) {
      const { newest } = this;
      // Both: requests may cross on their way there, and the server's clock may be set back.
      if (serverTime <= newest.serverTime && requestNumber < newest.requestNumber) return false;
      this.newest = { serverTime, requestNumber };
    }
    this.setClock(serverTime);
    if (resources) this.resources.update(resources);
    if (clanId !== undefined && serverTime !== undefined) this.updateClan(clanId);
    return true;
  }

  private updateClan(clanId: number | null): void {
    if (clanId === null) this.notifications.clear("chat");
    game.PlayerEntity.clanId = clanId;
  }

  /** With the first answer of a login, which also sets the account level. */
  loadState({ serverTime, resources }: ServerState): void {
    this.setClock(serverTime);
    if (resources) this.resources.load(resources);
  }

  /** The record itself, with the energy that has been refilled since the last answer. */
  getResources(): ProfileResources {
    const now = platform.now();
    for (const kind of ["pve", "pvp"] as const) {
      this.resources.refill(kind, this.updateTime - this.__deltaTime, now - this.__deltaTime);
    }
    this.updateTime = now;
    return this.resources;
  }

  getAccountLvl(): number {
    return this.resources.level;
  }

  updateAccountLvl(level: number): void {
    this.resources.level = level;
    this.changed.notify();
  }

  /** The campaign team. Free places are filled from the owned heroes, in the player's record, too. */
  getTeam(): PlayerHero[] {
    const player = game.PlayerEntity;
    const ids = new Set(player.team.slice(0, Player.teamSize));
    const team = [...ids].flatMap((id) => (id && this.heroes.getByUid(id)) || []);
    const spare = player.getPlayerHeroes().filter((hero) => !team.includes(hero));
    if (team.length < Player.teamSize && spare.length > 0) {
      team.push(...spare.slice(0, Player.teamSize - team.length));
      player.team = Array.from({ length: Player.teamSize }, (_, i) => team[i]?.heroId ?? null);
    }
    return team;
  }

  /** The arena team: the campaign team until the player has chosen a larger one. */
  getPvpTeam(): PlayerHero[] {
    const player = game.PlayerEntity;
    if (!player.pvpTeam?.length) {
      player.pvpTeam = Array.from({ length: Player.teamSize }, (_, place) => {
        const id = player.team[place];
        return id && player.getPlayerHeroById(id) ? id : null;
      });
    }
    const chosen = player.pvpTeam.flatMap((id) => (id && this.heroes.getByUid(id)) || []);
    if (chosen.length >= Player.teamSize) return chosen;
    const team = this.getTeam();
    if (team.length <= chosen.length) return chosen;
    player.pvpTeam = [...player.team];
    return team;
  }

  getTeamPower(): number {
    return this.getTeam().reduce((sum, hero) => sum + hero.power, 0);
  }

  replaceHeroInTeam(place: number, hero: PlayerHero): void {
    game.PlayerEntity.addPlayerToTeam(hero, place);
    this.teamChanged.notify();
  }

  getCompletedTutorials(): string[] {
    return this.completedTutorials;
  }

  addCompletedTutorial(id: string): void {
    this.completedTutorials.push(id);
  }

  setCompletedTutorials(ids: readonly string[]): void {
    this.completedTutorials = [...ids];
  }

  getHeroes(): ProfileHeroes {
    return this.heroes;
  }

  getConsumables(): ProfileConsumables {
    return this.consumables;
  }

  getItems(): ProfileView {
    return this.items;
  }

  getNotifications(): ProfileNotifications {
    return this.notifications;
  }

  private setClock(serverTime: number | undefined): void {
    this.updateTime = platform.now();
    if (serverTime !== undefined) this.__deltaTime = Math.round(this.updateTime - serverTime);
  }
}
