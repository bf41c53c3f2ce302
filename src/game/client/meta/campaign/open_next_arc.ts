import { game } from "../../../globals";

/** Opens the arc that an answer names and tells whether it did: opening an open one would forget what is passed in it. */
export function openNextArc(arcUid: string | null | undefined): boolean {
  const progress = game.CampaignProgressService;
  if (!arcUid || !game.ArcDatabase.getArc(arcUid) || progress.getArcProgress(arcUid)) return false;
  progress.openArc(arcUid);
  return true;
}
