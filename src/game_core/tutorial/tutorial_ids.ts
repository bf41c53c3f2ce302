/** As they travel, in the order in which a new player meets them. */
export const TUTORIAL_IDS = [
  "fight",
  "hero_training",
  "campaign",
  "consumable_buy",
  "consumable_equip",
  "consumables_usage",
  "exp_sphere_loot",
  "exp_sphere_apply",
] as const;

export type TutorialId = (typeof TUTORIAL_IDS)[number];
