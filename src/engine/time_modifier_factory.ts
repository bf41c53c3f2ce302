import { TimeModifier } from "./time_modifier";

export const TimeModifierFactory = {
  /** Phones have neither Control key nor wheel, and get none. */
  create(platformName: string): TimeModifier | undefined {
    return platformName === "android" || platformName === "ios" ? undefined : new TimeModifier();
  },
};
