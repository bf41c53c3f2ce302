// A field to fight on without the fight's screen, for tests and the playground: it shows units and writes
// down what the played objects tell it.
import { AbilitiesCreation } from "#game_core/balance/abilities_creation";
import { ConsumablesCreation } from "#game_core/balance/consumables_creation";
import { HeroesCreation } from "#game_core/balance/heroes_creation";
import type { Mission } from "#game_core/campaign/mission";
import type { Calculator } from "#game_core/fight/calculator";
import { CommandsQueue } from "#game_core/fight/commands_queue";
import { MobDatabase } from "#game_core/model/databases/mob_database";
import { SoundTablesDatabase } from "#game_core/model/sounds/sound_tables_database";
import type { Mob } from "#game_core/model/units/mob";
import { SynergyAux } from "#game_core/model/units/synergy_aux";
import { moveBy, removeSelf, sequence } from "#platform/actions/actions";
import type { Point } from "#platform/geometry";
import { Scene } from "#platform/nodes/scene";
import { SceneNode } from "#platform/nodes/scene_node";
import { pauseSubtree } from "#platform/nodes/subtree_pause";
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";
import { game, resetGame } from "../../globals";
import type { FightStage, ShownText, UnitsRoot } from "../fight_stage";
import { fillFightTables } from "../fill_fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { Player } from "../player";

/** What a fight reads of the client; `mobs` are all the mobs there are. */
export function startGameData(mobs: readonly Mob[] = []): void {
  // The game data is shared by the whole client, so the reset has to come before anything is set
  // below.
  resetGame();
  const heroes = HeroesCreation.getHeroDatabase();
  // Only errors get through to the platform's log; the rest is dropped.
  const log = { log: () => {}, error: (text: string) => platform.log.error(text), trace: () => {} };
  game.log = log as unknown as typeof game.log;
  game.AbilityDatabase = AbilitiesCreation.getAbilitiesDatabase();
  game.ConsumablesDatabase = ConsumablesCreation.getConsumablesDatabase();
  game.CharactersDatabase = heroes;
  game.SoundTablesDatabase = new SoundTablesDatabase();
  game.MobDatabase = new MobDatabase();
  for (const mob of mobs) game.MobDatabase.add(mob);
  game.services.synergy = new SynergyAux(heroes);
  // A player who owns no items: each lookup finds nothing.
  const player = { getItemDatabase: () => ({ getItem: () => undefined }) };
  game.PlayerEntity = player as unknown as typeof game.PlayerEntity;
  fillFightTables();
}

/**
 * The node that all units hang on. It is also what a pause freezes, so whatever must move on
 * during a pause belongs elsewhere or has to be started afterwards.
 */
class Units extends SceneNode implements UnitsRoot {
  addUnit(unit: UnitObject): void {
    const node = unit.getUnitNode();
    if (node) this.addChild(node, unit.__layer);
  }

  removeUnit(unit: UnitObject): void {
    const node = unit.getUnitNode();
    // A unit that was never added, or is already gone, is left alone; its node is not disposed of
    // twice.
    if (node?.parent !== this) return;
    node.dispose();
    node.removeFromParent();
  }
}

export class FightPitch extends Scene implements FightStage {
  /**
   * Not set by this class: a test that needs it has to assign it first.
   */
  calculator!: Calculator;
  readonly queue = new CommandsQueue();
  /** Calls by name, with their arguments. */
  readonly told: unknown[][] = [];
  /**
   * Three ability slots that only write down the call, with the slot as its first argument.
   */
  readonly __abilities = [0, 1, 2].map((slot) => ({
    startCooldown: (seconds: number) => this.tell("startCooldown", slot, seconds),
  }));
  readonly __consumables = ["a", "b", "c"].map((id, slot) => ({
    getConsumableId: () => id,
    setUsed: () => this.tell("setUsed", slot),
  }));
  mission: Mission | undefined;
  /**
   * Missing until `start` has run; `putUnit` relies on it, and frames before that do nothing.
   */
  player!: Player;
  /** Whether frames play the queue. */
  isPlaying = true;
  private readonly root = new Units();
  private pauses = 0;
  /**
   * Undoes the freeze of the units; set exactly while they are frozen.
   */
  private thaw: (() => void) | undefined;

  constructor() {
    super();
    this.addChild(this.root);
  }

  /** `left` and `right` are hero or mob ids. */
  start(left: readonly string[], right: readonly string[], levelId = 5): Player {
    const team = (ids: readonly string[]) => ({
      characters: ids.map((id) => ({ id, levelId, isMob: !id.endsWith("_base") }) as never),
    });
    this.player = new Player(this, team(left), team(right));
    return this.player;
  }

  override onEnter(): void {
    super.onEnter();
    this.scheduleUpdate();
  }

  override update(_dt: number): void {
    // During a pause the commands stay in the queue and are played once the last pause has ended.
    if (this.isPlaying && this.player && !this.isPaused()) this.player.process(this.queue);
  }

  isPaused(): boolean {
    return this.pauses > 0;
  }

  /** The units stand still until each pause has ended. */
  setPause(paused: boolean): void {
    this.tell("setPause", paused);
    // Pauses are counted: after two calls with true, one with false leaves 1 and the field still
    // stands. A surplus false stays at 0, so the next pause works as usual.
    this.pauses = Math.max(0, this.pauses + (paused ? 1 : -1));
    // Only the first pause freezes the units. A second freeze would replace the function that
    // undoes the first.
    if (this.isPaused()) this.thaw ??= pauseSubtree(this.root);
    else {
      this.thaw?.();
      this.thaw = undefined;
    }
  }

  /** Binds a unit and puts it into its slot at once. Object ids are "left0" to "right2". */
  putUnit(partyId: number, index: number, unitId: string, inheritor = "UnitObject"): UnitObject {
    // Party 0 is the left side, any other the right: party 1 with index 0 becomes "right0".
    const object_id = `${partyId === 0 ? "left" : "right"}${index}`;
    const where = { party_id: partyId, index, object_id };
    const bind = { ...where, unit_id: unitId, inheritor: inheritor as "UnitObject" };
    // Takes the same way as a command from the fight, so the unit is made by the player and can
    // then be found by its id.
    this.player.processCommand("bind_unit", this.player, bind);
    const unit = this.player.getUnit(object_id);
    const slot = this.player.getSlot(partyId, index);
    const position = unit.getFieldPosition(partyId, index);
    unit.addToScene(this, index, position, true);
    unit.__defaultPosition = position;
    unit.index = index;
    unit.setDefaultLayer(slot.defaultLayer);
    unit.setLayer(slot.defaultLayer);
    // A direction of the unit's own visuals goes before that of the slot.
    unit.setDirection(unit.visuals.direcion || slot.direction);
    return unit;
  }

  /**
   * Gives the arguments without the name, one entry per call in the order of the calls: after
   * `setUsed` on slot 1 alone, `callsOf("setUsed")` is [[1]]. A name that was never called gives
   * an empty list.
   */
  callsOf(name: string): unknown[][] {
    return this.told.filter(([called]) => called === name).map(([, ...args]) => args);
  }

  private tell(...call: unknown[]): void {
    this.told.push(call);
  }

  getGameObjectsRootNode(): Units {
    return this.root;
  }

  getGameObjectsLayer(): SceneNode {
    return this.root;
  }

  getRootWidget(): undefined {}

  /**
   * The text is written down as a string, so a check has to compare with "12" and not 12. The
   * label hangs on the scene and not on the units' node: it rises 80 px in one second even during
   * a pause, then removes itself.
   */
  showDamage(position: Point, text: ShownText, style: string): void {
    this.tell("showDamage", `${text}`, style);
    const label = new LabelNode(`${text}`, "Arimo-BoldItalic", 34);
    label.setPosition(position);
    label.runAction(sequence(moveBy(1, 0, 80), removeSelf()));
    this.addChild(label, 9);
  }

  showAbilityName(name: ShownText): void {
    this.tell("showAbilityName", `${name}`);
  }

  getCampaignMission(): Mission | undefined {
    return this.mission;
  }

  /**
   * There is no menu here; a test that needs one puts its own function over this.
   */
  isPauseMenuActive(): boolean {
    return false;
  }

  /**
   * Ends at once, before the call returns, so no frames are needed to get past a dialogue.
   */
  runDialogue(dialogueId: string, onEnd: () => void): void {
    this.tell("runDialogue", dialogueId);
    onEnd();
  }

  /**
   * Notifies during the call itself: whoever waits for the announcement has to be connected
   * before.
   */
  announceMob(unit: UnitObject): void {
    this.tell("announceMob", unit.__objectId);
    unit.mobAnnounced.notify();
  }

  /**
   * From here on, calls that have no effect on this field and are only written down.
   */
  setStatePause = (paused: boolean) => this.tell("setStatePause", paused);
  showErrorModal = () => this.tell("showErrorModal");
  setAbilityToSlot = (...args: unknown[]) => this.tell("setAbilityToSlot", ...args);
  setConsumableToSlot = (...args: unknown[]) => this.tell("setConsumableToSlot", ...args);
  enableAbility = (...args: unknown[]) => this.tell("enableAbility", ...args);
  takeBackAbility = (...args: unknown[]) => this.tell("takeBackAbility", ...args);
  updateRage = (...args: unknown[]) => this.tell("updateRage", ...args);
  onVictory = (...args: unknown[]) => this.tell("onVictory", ...args);
  onDefeat = (...args: unknown[]) => this.tell("onDefeat", ...args);
}
