import type { MissionState } from "../../../campaign/mission_state";

/** The share of its health, from 0 to 1, that each part has left from the mission's last fight. */
export interface GrauselSaveState {
  df_grausel: number;
  df_grausel_machineGun: number;
  df_grausel_plasmaGun: number;
}

/** Each part for itself: what is missing, unreadable or was destroyed starts whole. */
export function readSaveState(missionState: MissionState | undefined): GrauselSaveState {
  const saved = parse(missionState?.state);
  const shareOf = (part: keyof GrauselSaveState) => {
    const share = Object.hasOwn(saved, part) ? saved[part] : undefined;
    return typeof share === "number" && share > 0 && share < 1 ? share : 1;
  };
  return {
    df_grausel: shareOf("df_grausel"),
    df_grausel_machineGun: shareOf("df_grausel_machineGun"),
    df_grausel_plasmaGun: shareOf("df_grausel_plasmaGun"),
  };
}

function parse(text: string | null | undefined): { readonly [part: string]: unknown } {
  try {
    return Object(JSON.parse(text ?? "{}"));
  } catch {
    return {};
  }
}
