// Holds the screen of a fight against its simulation, each time that all the simulation has told is played out,
// and follows what becomes of the player's orders. Some of it is read from private fields: the game itself has no
// use for it.
import type { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { FightAI } from "#game_core/fight/calculator/generic/fight_ai";
import type { AnyCommand } from "#game_core/fight/commands_queue";
import { MaxRage, PartyLeft, PartyRight } from "#game_core/fight/fight_constants";
import type { ATBEvent } from "#game_core/fight/scale/atb_event";
import { ATBEventAbility } from "#game_core/fight/scale/atb_event_ability";
import { ATBEventConsumable } from "#game_core/fight/scale/atb_event_consumable";
import type { Unit } from "#game_core/fight/unit";
import { platform } from "#platform/platform";

/** Of fight time: the slots add up the steps of the line. */
const ROUNDING_S = 0.01;
/** By which a slot may cool down later than its hero. */
const SLOT_LAG_S = 0.15;
/** Longer than the bars take to move. */
const BAR_MS = 400;

export class FightJudge {
  /** The last blow has been seen. */
  isOver = false;
  /** What the finger has come down on last. */
  tapped: { name: string; isTarget?: boolean } = { name: "nothing" };
  private readonly faults: string[] = [];
  /** Heroes whose order has had no answer yet. */
  private readonly ordered = new Set<Unit>();
  /** For whom the rune of each slot was thrown. */
  private readonly thrownAt = new Map<number, readonly Unit[]>();
  /** Where on the active-time line each hero has cooled down, by object id. */
  private readonly readyAt = new Map<string, number>();
  /** Object ids of those whose slot waits for the next word of the rage. */
  private readonly newcomers = new Set<string>();
  /** Kept from casting since their last ability. */
  private readonly hindered = new Set<Unit>();
  private rage = { value: 0, sinceMs: 0 };

  constructor(private readonly scene: FightScene) {
    scene.fightIsFinished.connect(() => {
      this.isOver = true;
    });
    const { calculator } = scene;
    const { update, useAbility, useConsumable } = calculator;
    const { push } = calculator.cmd;
    // The scene asks for the next step once it has nothing left to show.
    calculator.update = (dt) => {
      this.compare();
      return update.call(calculator, dt);
    };
    calculator.useAbility = (partyId, slot, abilityId) => {
      const unit = calculator.field.left.getUnit(slot);
      if (partyId === PartyLeft && unit) {
        this.ordered.add(unit);
        this.checkTap(`to ${unit}`);
      }
      useAbility.call(calculator, partyId, slot, abilityId);
    };
    calculator.useConsumable = (partyId, slot, isForced) => {
      if (partyId === PartyLeft) {
        this.thrownAt.set(slot, Reflect.get(calculator, "targets"));
        this.checkTap(`of the rune in slot ${slot}`);
      }
      useConsumable.call(calculator, partyId, slot, isForced);
    };
    calculator.cmd.push = (...command: unknown[]) => {
      const [target, name, args] = command;
      this.hear({ target, name, args } as unknown as AnyCommand);
      Reflect.apply(push, calculator.cmd, command);
    };
  }

  /** After each frame. */
  check(): void {
    const { scene, faults } = this;
    if (this.isOver) {
      if (scene.isSelectionActive()) faults.push("Something is aimed after the end");
      if (scene.__abilities.some((slot) => slot.isEnabled())) {
        faults.push("An ability is offered after the end");
      }
    }
    if (faults.length > 0) throw new Error(`The fight's screen:\n${faults.join("\n")}`);
  }

  private checkTap(order: string): void {
    const { name, isTarget } = this.tapped;
    if (!isTarget) this.faults.push(`An order ${order} follows from a tap on ${name}`);
  }

  private hear(command: AnyCommand): void {
    const { field, scale } = this.scene.calculator;
    if (command.name === "set_unit") this.newcomers.add(command.args.object_id);
    if (command.name === "update_rage") this.newcomers.clear();
    if (command.name === "on_ability_rejected") {
      for (const unit of this.ordered) {
        if (unit.objectId === command.target) this.ordered.delete(unit);
      }
    }
    if (command.name === "on_ability_used") {
      const { attacker_id: id, cooldown } = command.args;
      const hero = field.left.getUnits()?.find(({ objectId }) => objectId === id);
      // What an effect fires was ordered with the effect.
      if (!hero || !this.ordered.delete(hero)) return;
      const position = scale.get_position();
      if (position < (this.readyAt.get(id) ?? 0) - ROUNDING_S) {
        this.faults.push(`${hero} casts again before it has cooled down`);
      }
      this.readyAt.set(id, position + cooldown);
      this.hindered.delete(hero);
    }
    if (command.name === "on_consumable_used") {
      const targets = this.thrownAt.get(command.args.index) ?? [];
      if (!targets.some((unit) => unit.isInParty())) {
        this.faults.push(`The rune in slot ${command.args.index} is spent on nobody`);
      }
    }
  }

  private compare(): void {
    this.compareUnits();
    this.compareRage();
    for (const slot of [0, 1, 2]) {
      this.compareAbility(slot);
      this.compareRune(slot);
    }
    for (const unit of this.ordered) {
      if (this.isDue(ATBEventAbility, unit)) continue;
      this.ordered.delete(unit);
      if (unit.isInParty()) this.faults.push(`An order to ${unit} is lost without a word`);
    }
  }

  private compareUnits(): void {
    const { calculator, player } = this.scene;
    // Bosses with parts of their own, and those who only watch at first, have no slot to themselves.
    const isScripted = calculator.fightAI.constructor !== FightAI;
    for (const partyId of isScripted ? [PartyLeft] : [PartyLeft, PartyRight]) {
      player.__parties[partyId]!.forEach(({ character: shown }, slot) => {
        const unit = calculator.field.getPartyForId(partyId)!.getUnit(slot);
        if (!unit) {
          if (shown?.hasModel() && !shown.isDead() && !shown.isBusy()) {
            this.faults.push(`${shown.__teamMember.id} is shown, and not on the field`);
          }
        } else if (shown?.getObjectId() !== unit.objectId) {
          this.faults.push(`${unit} is not shown in its slot`);
        } else if (Math.abs(shown.getHealthValue() - unit.getNormalizedHealth()) > 1e-6) {
          const [is, has] = [shown.getHealthValue(), unit.getNormalizedHealth()];
          this.faults.push(`${unit} is shown with ${is} of its health, and has ${has}`);
        }
      });
    }
  }

  private compareRage(): void {
    const { calculator, __fightUIController: bars } = this.scene;
    const value = calculator.field.left.rage;
    const nowMs = platform.now();
    if (value !== this.rage.value) this.rage = { value, sinceMs: nowMs };
    // What an order will cost is shown from the aim on.
    if (nowMs - this.rage.sinceMs < BAR_MS || this.isDue(ATBEventAbility)) return;
    const shown = bars.getRageValue(PartyLeft) * MaxRage;
    if (Math.abs(shown - value) > 0.1) this.faults.push(`Rage ${value} is shown as ${shown}`);
  }

  private compareAbility(index: number): void {
    const { calculator, player, __abilities } = this.scene;
    const slot = __abilities[index]!;
    const unit = calculator.field.left.getUnit(index);
    const shown = player.__parties[PartyLeft]![index]!.character;
    if (!unit) {
      if (slot.isEnabled()) this.faults.push(`Slot ${index} offers an ability of nobody`);
      return;
    }
    if (this.isDue(ATBEventAbility, unit) || unit.isMob()) return;
    const isReady = unit.isEnoughRage(calculator.field.left.rage) && unit.takesOrder(calculator);
    if (!unit.canCast(calculator)) this.hindered.add(unit);
    if (slot.isEnabled() && !isReady) this.faults.push(`${unit} cannot cast, but its slot is lit`);
    const isLate = calculator.scale.get_position() > unit.nextOrderPosition + SLOT_LAG_S;
    // While a hero is hindered, his slot stops to cool down.
    const isExcused = this.hindered.has(unit) || this.newcomers.has(unit.objectId);
    if (isReady && isLate && !slot.isEnabled() && !isExcused) {
      this.faults.push(`${unit} could cast, but its slot is dark`);
    }
    const panel = shown?.hasModel() && shown.getStatusBar();
    const isMarked = panel && Reflect.get(panel, "pendingIcon") !== undefined;
    if (isMarked && player.__actions.isEmpty()) this.faults.push(`A mark stays over ${unit}`);
  }

  private compareRune(index: number): void {
    const { calculator, __consumables } = this.scene;
    const { consumable, isUsed } = calculator.field.left.consumables[index]!;
    if (!consumable || this.isDue(ATBEventConsumable)) return;
    if (Reflect.get(__consumables[index]!, "isUsed") !== isUsed) {
      this.faults.push(`The rune in slot ${index} is ${isUsed ? "" : "not "}used, unlike it looks`);
    }
  }

  /** Whether such an event waits on the active-time line. */
  private isDue(kind: abstract new (...args: never[]) => ATBEvent, owner?: Unit): boolean {
    return this.scene.calculator.scale.hasEvent(
      (event) => event instanceof kind && (!owner || event.owner === owner),
    );
  }
}
