import { game } from "../../../globals";

/** The arc that an answer names, if it names one: opening an open one would forget what is passed in it. */
export function openNextArc(arcUid: string | null | undefined): void {
  const progress = game.CampaignProgressService;
  if (!arcUid || !game.ArcDatabase.getArc(arcUid) || progress.getArcProgress(arcUid)) return;
  progress.openArc(arcUid);
}
