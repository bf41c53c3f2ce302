// The serpent with all its heads: they take turns, whenever the one on the field is stunned,
// silenced or killed, and as long as the blue one lives new minions keep coming.
import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import type { Effect } from "../../effects/effect";
import { BossSlot } from "../../fight_constants";
import { Unit } from "../../unit";
import { BlueHeadUid, FightAIOskeltSpawn } from "./fight_ai_oskelt_spawn";

const MinionSeconds = 2.5;
/** Seconds after which the next head appears. */
const HeadDelay = 2.5;
const EffectsThatSwitch = ["eff_stun", "eff_silence"];

export class FightAIOskeltFinal extends FightAIOskeltSpawn {
  private readonly heads: Unit[] = [];
  /** Waiting heads; the last one is next. */
  private readonly headsStack: Unit[] = [];
  private currentHead: Unit | undefined;
  /** Since the last minion that came by itself. */
  private spawnTime = 0;

  override onSpawnRightParty(calc: Calculator, team: Team): void {
    for (const member of team.characters) {
      if (!member.isMob) continue;
      const head = new Unit(calc.generateObjectId(), member, calc.balance);
      this.heads.push(head);
      if (member.id === BlueHeadUid) this.blueHead = head;
    }
    this.headsStack.push(...this.heads.toReversed());
    this.spawnMinionsBeforeStart(calc, 1);
    this.switchOskeltHead(calc, 0);
  }

  /** The last living head stays where it is. */
  switchOskeltHead(calc: Calculator, appearDelay = HeadDelay): void {
    const next = this.headsStack.pop();
    if (!next) return;
    if (this.currentHead && !this.currentHead.isDead()) {
      this.headsStack.unshift(this.currentHead);
      calc.removeUnit(this.currentHead, "transfer_anim");
    }
    this.currentHead = next;
    this.placeHead(calc, next, appearDelay);
    next.sendCommandAboutRefreshStatusBar(calc.cmd);
  }

  override onTick(calc: Calculator, dt: number): void {
    const isDue =
      this.spawnTime >= MinionSeconds &&
      this.blueHead?.isDead() === false &&
      calc.field.right.getFreeSlotsIndices([BossSlot]).length > 0;
    if (!isDue) {
      this.spawnTime += dt;
      return;
    }
    this.spawnTime = 0;
    if (this.currentHead === this.blueHead) this.spawnMinionUnit(calc);
    else this.spawnMinionsBeforeStart(calc, 1);
  }

  override onUnitDeath(calc: Calculator, unit: Unit, _partyId: number, _slot: number): void {
    if (unit === this.currentHead) this.switchOskeltHead(calc);
  }

  override onEffectUsed(calc: Calculator, effect: Effect, target: Unit): void {
    if (target !== this.currentHead) return;
    if (EffectsThatSwitch.includes(effect.description.id)) this.switchOskeltHead(calc);
  }

  getOskeltAliveHeadsAmount(): number {
    return this.heads.filter((head) => !head.isDead()).length;
  }
}
