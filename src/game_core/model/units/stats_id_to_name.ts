// Russian labels of some stats, for those who edit the balance. Players read the texts "hero_" and the stat id.

const NAMES: ReadonlyMap<string, string> = new Map([
  ["health", "Здоровье"],
  ["attack", "Атака"],
  ["attack_speed", "Скорость атаки"],
  ["ability_power", "Сила умения"],
  ["critical", "Критический удар"],
  ["rage_income", "Прирост ярости"],
  ["defence", "Защита"],
  ["defence_magical", "Магическая защита"],
]);

export class StatsIdToName {
  static getName(id: string): string | undefined {
    return NAMES.get(id);
  }
}
