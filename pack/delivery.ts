// Which files travel alone instead of in their bundle's archive, because they are wanted sooner or later than it.
import type { BundleManifest } from "#engine/resources/bundle";

type Apart = Pick<BundleManifest, "early" | "on_demand">;

/** By "bundle:path": what the login screens show and sound. */
const EARLY = [
  /^textures_ui:(loader_start\w*|img_logo|icons\/ico_loader2|frames\/fr_(panel|inset))\./,
  /^textures_ui:btn_[^/]*$/,
  /^sounds_ui:ui_buttonClick/,
];

/** Large, wanted one at a time, and nothing is lost when they come a moment late. */
const ON_DEMAND = [
  /^music:/,
  /^sounds_ui:.*_theme_/,
  // A dialogue fetches its speakers. The knight, who is the measure of all, and his guide are always there.
  /^textures:ui\/dialogs\/speakers_icons\/(?!korvald_base\.|fibbet_)/,
];

/** The manifest's lists of such files; an empty one is left out. */
export function apartFromArchive(bundleId: string, assets: readonly string[]): Apart {
  const matching = (patterns: readonly RegExp[]) =>
    assets.filter((path) => patterns.some((pattern) => pattern.test(`${bundleId}:${path}`)));
  const lists = { early: matching(EARLY), on_demand: matching(ON_DEMAND) };
  return Object.fromEntries(Object.entries(lists).filter(([, paths]) => paths.length > 0));
}
