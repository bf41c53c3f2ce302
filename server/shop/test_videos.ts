// Rewards for the videos of our own phone, which says itself that one was watched. A video brings the energy
// for the mission that it was watched for.
import type { FastifyInstance } from "fastify";
import { type Surroundings, Turn } from "../player/turn";
import { object, text } from "../request/shape";
import { energyRules } from "../world/account_levels";

const view = object({ viewId: text(100), customId: text(200) });
/** "pve;<mission>;<player>". The arena has no videos. */
const CUSTOM_ID = /^pve;([^;]+);(\d{1,15})$/;

export function registerTestVideos(app: FastifyInstance, surroundings: Surroundings): void {
  if (!surroundings.settings.allowsTestPayments) return;
  app.get("/game/dev/videos/available", () => ({ success: true }));
  app.post("/game/dev/videos/reward", (request, reply) => {
    const { viewId, customId } = view(request.body, "");
    const isKnown = surroundings.store.transaction(() => reward(surroundings, viewId, customId));
    return reply.status(isKnown ? 200 : 404).send({ success: isKnown });
  });
}

/** False when the custom id names no mission or no player. */
function reward(surroundings: Surroundings, viewId: string, customId: string): boolean {
  const { store, world } = surroundings;
  const [, missionUid = "", playerId = 0] = CUSTOM_ID.exec(customId) ?? [];
  const mission = world.missions.getMission(missionUid);
  const stored = store.players.get(Number(playerId));
  if (!mission || !stored) return false;
  if (!store.players.addRewardedView(stored.id, viewId)) return true;
  const turn = new Turn(surroundings, stored.id, stored.state, surroundings.now());
  const energy = turn.player.energy.pve;
  const { max } = energyRules("pve", turn.player.level);
  if (energy.value < max) energy.value = Math.min(max, energy.value + mission.energyCost);
  turn.settle();
  store.players.save(stored.id, turn.player);
  return true;
}
