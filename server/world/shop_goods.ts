// What the shop sells besides runes. Names and pictures belong to the client.
import type { ContainerAnswer, PremiumPack, SpherePackAnswer } from "#game_core/proto/api";

/** Given away by the local page's pay box; the prices are dollars. */
export const PREMIUM_PACKS: readonly PremiumPack[] = [
  { price: 1, hardCurrency: 100 },
  { price: 2, hardCurrency: 220 },
  { price: 5, hardCurrency: 600, tag: "popular" },
  { price: 10, hardCurrency: 1300 },
  { price: 20, hardCurrency: 2800 },
  { price: 50, hardCurrency: 7500, tag: "best_deal" },
].map((pack, index) => {
  // The uid follows from the place in the list, starting with hard_pack1. A pack inserted in the
  // middle would therefore shift the uids, texts and icons of those after it.
  const uid = `hard_pack${index + 1}`;
  return {
    uid,
    nameKey: `${uid}_name`,
    descriptionKey: `${uid}_descr`,
    iconResId: `ico_bank_crystal_0${index + 1}`,
    ...pack,
  };
});

export const SPHERE = "xpSphere_200";

/**
 * Bigger packs are cheaper by the piece: 100 spheres cost 60 hard currency, 10000 cost 1500, a
 * quarter as much for each.
 */
export const SPHERE_PACKS: readonly SpherePackAnswer[] = [
  { count: 10, price: { type: "soft", count: 2000 } as const },
  { count: 100, price: { type: "hard", count: 60 } as const },
  { count: 500, price: { type: "hard", count: 240 } as const },
  { count: 5000, price: { type: "hard", count: 1100 } as const },
  { count: 10000, price: { type: "hard", count: 1500 } as const },
].map(({ count, price }) => {
  // Made from the count, as in spherePack_10, so two packs must not have the same count.
  const uid = `spherePack_${count}`;
  return { uid, name: uid, imageId: uid, items: [{ count }], price };
});

type ItemRarity = "Common" | "Rare" | "Epic";

export interface Container extends ContainerAnswer {
  /** One item for each entry; the better rarity comes with its chance. */
  items: readonly { rarity: ItemRarity; better?: { rarity: ItemRarity; chance: number } }[];
  /**
   * Comes on top of the items; 0 in the small containers.
   */
  softCurrency: number;
}

const CONTAINER_LEVELS = [5, 10, 15, 20, 25, 30, 35, 40];

/**
 * A small and a large one for each level, sixteen in all. At level 10 the small one costs 6000
 * soft currency for a Common item and a Rare one, which is Epic with a chance of 0.1. The large
 * one costs 40 hard currency and brings 1000 soft currency with its two items.
 */
export const CONTAINERS: readonly Container[] = CONTAINER_LEVELS.flatMap((level): Container[] => [
  {
    uid: `contSmall_${level}`,
    imageId: "contSmall",
    level,
    price: { type: "soft", count: 600 * level },
    items: [{ rarity: "Rare", better: { rarity: "Epic", chance: 0.1 } }, { rarity: "Common" }],
    softCurrency: 0,
  },
  {
    uid: `contLarge_${level}`,
    imageId: "contLarge",
    level,
    price: { type: "hard", count: 20 + 2 * level },
    items: [{ rarity: "Epic" }, { rarity: "Rare", better: { rarity: "Epic", chance: 0.2 } }],
    softCurrency: 100 * level,
  },
]);
