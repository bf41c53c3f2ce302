// What the roads on the acts' maps are made of: islands, the bridges between them, the medals on them.
import { packFileOf } from "../interface/picture";
import type { PackFile } from "../pack_file";
import { bridges } from "./bridges";
import { enemyMedals } from "./enemy_medals";
import { islands } from "./islands";
import { marks } from "./marks";

export const files: readonly PackFile[] = [
  ...[...islands, ...bridges, ...marks].map(packFileOf),
  ...enemyMedals,
];
