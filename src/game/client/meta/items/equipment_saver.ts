// Brings changes of equipment to the server, one request at a time and in their order: two that crossed on the
// way would leave the older state there. It goes on when the screen that asked has gone.
import { EquipmentSlot } from "#game_core/model/items/equipment_slot";
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { EquipRequest } from "#game_core/proto/api";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { Stop } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { rootOf } from "../../../core/navigation/root_of";
import { runningScene } from "../../../core/navigation/running_scene";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { adoptItems, type Belongings, belongingsIn } from "./adopt_items";

type Outfits = Belongings["playerHeroes"];

interface Save {
  request: EquipRequest;
  level: number;
  /** What all heroes wear once it is through. */
  outfits: Outfits;
}

const savers = new WeakMap<Player, EquipmentSaver>();

export class EquipmentSaver {
  /** The first is under way. */
  private waiting: Save[] = [];
  /** What the server is known to hold. */
  private saved: Outfits = [];

  private readonly afterwards: { request(): void; instead: (() => void) | undefined }[] = [];
  /** Takes away the connecting dialog behind which those wait. */
  private freeScreen: Stop | undefined;

  private constructor(private readonly player: Player) {}

  /** One for each login. */
  static of(player: Player): EquipmentSaver {
    const saver = savers.get(player) ?? new EquipmentSaver(player);
    savers.set(player, saver);
    return saver;
  }

  /** Before the player gets to change anything: what is worn now is the state to fall back on. */
  takeStock(): void {
    if (this.waiting.length === 0) this.saved = this.outfits();
  }

  save(hero: PlayerHero): void {
    const { levelId: level } = hero;
    this.waiting.push({ request: requestFor(hero), level, outfits: this.outfits() });
    if (this.waiting.length === 1) this.sendNext();
  }

  /**
   * For requests whose answer says what all heroes wear: it must not overtake a save. When a save fails, `instead`
   * runs in its place, for it was chosen among items that may lie elsewhere now.
   */
  afterSaves(request: () => void, instead?: () => void): void {
    if (this.waiting.length === 0) {
      request();
      return;
    }
    this.afterwards.push({ request, instead });
    this.freeScreen?.();
    // A save that has lost its session never ends; the screen does.
    this.freeScreen = runningScene()?.lifetime.onEnd(Navigator.holdLoader());
  }

  private sendNext(): void {
    const [save] = this.waiting;
    if (!save) {
      this.freeScreen?.();
      for (const { request } of this.afterwards.splice(0)) request();
      return;
    }
    Server.saveHeroEquipment(
      save.request,
      this,
      (answer) => (answer.success ? this.confirm(save, answer.power) : this.recover()),
      () => this.recover(),
    );
  }

  private confirm({ request, level, outfits }: Save, power: number): void {
    const { heroUid } = request;
    this.saved = outfits.map((one) => (one.heroId === heroUid ? { ...one, power } : one));
    this.waiting.shift();
    this.sendNext();
    const hero = this.player.getPlayerHeroById(heroUid);
    // The power of an outfit that he has changed since is of no use.
    if (!hero || JSON.stringify(requestFor(hero)) !== JSON.stringify(request)) return;
    // A new level has come meanwhile: nobody knows whether the power is that of before.
    if (hero.levelId !== level) game.isBehindServer = true;
    else hero.setPower(power);
    game.Profile.getHeroes().stateChangedNotify(heroUid);
  }

  /** A save without an answer may have arrived all the same, so the server is asked what it holds. */
  private recover(): void {
    this.waiting = [];
    this.freeScreen?.();
    const dropped = this.afterwards.splice(0);
    const settle = (state?: string) => {
      if (!state) game.isBehindServer = true;
      adoptItems(state ? belongingsIn(state) : this.lastSaved());
      this.takeStock();
      const scene = runningScene();
      const message = new LocalizedString("inventory_save_failed");
      if (scene) ShowSuccessFalseModal(rootOf(scene), undefined, message);
      for (const { instead } of dropped) instead?.();
    };
    Server.reloadProfile(
      this,
      (answer) => settle(answer.success ? answer.state : undefined),
      () => settle(),
    );
  }

  private lastSaved(): Belongings {
    const inventory = this.player.getInventory();
    const itemsDatabase = this.player.getItemDatabase();
    const worn = new Set(this.saved.flatMap((hero) => hero.equipment.map((slot) => slot.itemId)));
    inventory.itemIds = itemsDatabase.getAll().flatMap(({ id }) => (worn.has(id) ? [] : [id]));
    return { inventory, itemsDatabase, playerHeroes: this.saved };
  }

  private outfits(): Outfits {
    return this.player.getPlayerHeroes().map(({ heroId, power, equipment }) => ({
      heroId,
      power,
      equipment: equipment.map(({ index, itemId }) => new EquipmentSlot(index, itemId)),
    }));
  }
}

function requestFor({ heroId, equipment }: PlayerHero): EquipRequest {
  const slots = equipment.map(({ index, itemId }) => [index, itemId ?? null]);
  return { heroUid: heroId, equippedItems: Object.fromEntries(slots) };
}
