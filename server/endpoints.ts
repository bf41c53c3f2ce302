// All endpoints of the game service. What is sent is checked by the shape beside the path.
import { autoFight } from "./campaign/auto_fight";
import { finishFight } from "./campaign/finish_fight";
import { abortMission, startFight, startMission } from "./campaign/missions";
import { passPoint } from "./campaign/pass_point";
import type { Turn } from "./player/turn";
import { loadProfile, loadResources, updateProfile } from "./profile";
import { type Endpoint, get, post } from "./request/endpoint";
import { bool, id, int, list, object, text, uid } from "./request/shape";
import { consumableSlots, consumableStock, heroesHealth, tutorialState } from "./request/tagged";
import { updateTutorial } from "./tutorials";

const nothing = object({});
const point = { arcUid: uid, pointUid: uid };
const fightStart = object({ ...point, fightUid: uid, equippedConsumables: consumableSlots });
const team = list(uid, 3);

/** A fight's end tells of every hit. */
const fightLimit = { bodyLimit: 4 * 1024 * 1024 };
const showsLevel = { always: ({ player }: Turn) => ({ account: { level: player.level } }) };

export const ENDPOINTS: readonly Endpoint[] = [
  get("profile/load", object({ clientId: text(100) }), loadProfile),
  get("profile/resources", nothing, loadResources),
  post("profile/update", object({ name: text(1000) }), updateProfile),
  post("tutorials/update", object({ id: uid, state: tutorialState }), updateTutorial),

  post("campaign/passPoint", object(point), passPoint, showsLevel),
  post("campaign/startMission", object({ team, fight: fightStart }), startMission),
  post("campaign/startFight", fightStart, startFight),
  post(
    "campaign/finishFight",
    object({
      ...point,
      id,
      victory: bool,
      consumableInventory: consumableStock,
      missionState: text(10_000),
      heroesStates: heroesHealth,
    }),
    finishFight,
    { ...showsLevel, ...fightLimit },
  ),
  post("campaign/autoFight", object({ missionUid: uid, team }), autoFight, showsLevel),
  post("campaign/abortMission", object({ ...point, missionId: int(-1) }), abortMission),
];
