// Rewards for the videos of our own phone, which says itself that one was watched. A video brings the energy
// for the mission that it was watched for. Players' ids are no secret, so the phone adds its player's client id.
import type { FastifyInstance } from "fastify";
import { type Surroundings, Turn } from "../player/turn";
import { object, type Read, text } from "../request/shape";
import { energyRules } from "../world/account_levels";

const view = object({ viewId: text(100), customId: text(200), clientId: text(100) });
/** "pve;<mission>;<player>". The arena has no videos. */
const CUSTOM_ID = /^pve;([^;]+);(\d{1,15})$/;

export function registerTestVideos(app: FastifyInstance, surroundings: Surroundings): void {
  if (!surroundings.settings.allowsTestPayments) return;
  app.get("/game/dev/videos/available", () => ({ success: true }));
  app.post("/game/dev/videos/reward", (request, reply) => {
    const report = view(request.body, "");
    const isKnown = surroundings.store.transaction(() => reward(surroundings, report));
    return reply.status(isKnown ? 200 : 404).send({ success: isKnown });
  });
}

/** False when the custom id names no mission, or another player than the sender. */
function reward(
  surroundings: Surroundings,
  { viewId, customId, clientId }: Read<typeof view>,
): boolean {
  const { store, world } = surroundings;
  const [, missionUid = "", playerId = 0] = CUSTOM_ID.exec(customId) ?? [];
  const mission = world.missions.getMission(missionUid);
  const stored = store.players.findByClientId(clientId);
  if (!mission || stored?.id !== Number(playerId)) return false;
  if (!store.players.addRewardedView(stored.id, viewId)) return true;
  const turn = new Turn(surroundings, stored.id, stored.state, surroundings.now());
  const energy = turn.player.energy.pve;
  const { max } = energyRules("pve", turn.player.level);
  if (energy.value < max) energy.value = Math.min(max, energy.value + mission.energyCost);
  turn.settle();
  store.players.save(stored.id, turn.player);
  return true;
}
