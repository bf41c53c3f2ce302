// What happened in the fights since the last result was sent. It goes along with that; our server leaves it unread.
import { CollectableFactType } from "../model/enums";
import { EnumValueMap } from "../serialization/enum_value_map";
import { CollectableFact } from "./collectable_fact";

/** What a fact tells of a unit: its hero or mob id. */
interface FactUnit {
  getId(): string;
}

interface FactDamage {
  readonly value: number;
  readonly incomeDamageModifier: number;
  readonly criticalModifier?: number | null;
}

export type CollectedFacts = EnumValueMap<CollectableFactType, CollectableFact[]>;

export class StatisticsCollector {
  data: CollectedFacts = new EnumValueMap();

  handleUnitDeath(attacker: FactUnit | null | undefined, victim: FactUnit): void {
    const fact = new CollectableFact(CollectableFactType.Kill, [["victim_uid", victim.getId()]]);
    if (attacker) fact.params.set("attacker_uid", attacker.getId());
    this.addFact(fact);
  }

  handleDealDamage(attacker: FactUnit, target: FactUnit, damage: FactDamage): void {
    this.addFact(
      new CollectableFact(CollectableFactType.Damage, [
        ["attacker_uid", attacker.getId()],
        ["target_uid", target.getId()],
        ["damage", numberText(damage.value * damage.incomeDamageModifier)],
        ["crit", numberText(damage.criticalModifier)],
      ]),
    );
  }

  /** Once for each target that a damage ability hits. */
  handleAbilityUsed(
    ability: { readonly id: string },
    caster: FactUnit,
    _targets: readonly FactUnit[],
    incomeDamage?: number | null,
  ): void {
    this.addFact(
      new CollectableFact(CollectableFactType.AbilityUsed, [
        ["ability_id", ability.id],
        ["caster_id", caster.getId()],
        ["income_damage", numberText(incomeDamage)],
      ]),
    );
  }

  handleConsumableUsed(consumable: { readonly id: string }, _targets?: readonly FactUnit[]): void {
    this.addFact(
      new CollectableFact(CollectableFactType.ConsumableUsed, [["consumable_id", consumable.id]]),
    );
  }

  handleMissionCompleted(missionUid: string, arcUid: string): void {
    this.addFact(
      new CollectableFact(CollectableFactType.MissionCompleted, [
        ["mission_uid", missionUid],
        ["arcUid", arcUid],
      ]),
    );
  }

  addFact(fact: CollectableFact): void {
    const facts = this.data.get(fact.type);
    if (facts) facts.push(fact);
    else this.data.set(fact.type, [fact]);
  }

  getData(): CollectedFacts {
    return this.data;
  }

  getFactsWithType(type: CollectableFactType): CollectableFact[] | undefined {
    return this.data.get(type);
  }

  /** As JSON: by the name of each type, the parameters of its facts. */
  getStringifyedData(): string {
    const byType = [...this.data].map(([type, facts]) => [
      type.name,
      facts.map(({ params }) => Object.fromEntries(params)),
    ]);
    return JSON.stringify(Object.fromEntries(byType));
  }

  /** Starts anew; the collection handed out before stays as it is. */
  flushData(): void {
    this.data = new EnumValueMap();
  }
}

function numberText(value: number | null | undefined): string {
  return value === undefined ? "null" : String(value);
}
