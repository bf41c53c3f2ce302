// What the login service is sent and what it answers.
import type { Id } from "./api";

export interface LoginBody {
  clientVersion: string;
  clientId: string;
  name: string;
  socialNetworkType: string | null;
  socialNetworkProfile?: string;
  socialNetworkAuthKey?: string;
  avatarUrl?: string;
  platform?: string;
  osVersion: string;
  resolution: "hd";
  locale?: string;
  /** JSON text. */
  payload: string;
}

export type LoginAnswer =
  | { success: true; clientId: Id; sessionId: string; redirectUrl?: string }
  | { success: false; error?: { code?: number } };
