/** How far a part of the campaign is. */
export const CampaignProgress = {
  PROGRESS_STATE_LOCKED: "locked",
  PROGRESS_STATE_OPEN: "open",
  PROGRESS_STATE_DONE: "done",
} as const;
