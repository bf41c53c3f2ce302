// How a test names a widget.
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { getString } from "#game/core/l10n/get_string";
import { pathOf, type Shown, shownWidgets, textOfWidget } from "./on_show";
import { topLayer } from "./reach";

/** A string is a widget's name, a text key or a whole text; a pattern is looked for in texts. */
export type Target = string | RegExp | Widget | Query;

export interface Query {
  name?: string;
  /** A text key, or a part of the text. */
  text?: string | RegExp;
  where?(widget: Widget): boolean;
  /** Only inside these. */
  in?: Target;
  /** From 0, in drawing order; -1 is the last. */
  nth?: number;
}

export function hasText(shown: string, wanted: string | RegExp): boolean {
  if (typeof wanted !== "string") return wanted.test(shown);
  const template = getString(wanted);
  if (template === undefined) return shown.includes(wanted);
  return template.split(/\$\{[^}]+\}/).every((part) => shown.includes(part));
}

/** Those of the top layer; when it has none, those beneath it. */
export function findShown(target: Target, all: readonly Shown[] = shownWidgets()): Shown[] {
  const found = all.filter(matcher(target, all));
  const top = new Set(found.length > 1 ? topLayer(all) : found);
  const best = found.some((shown) => top.has(shown))
    ? found.filter((shown) => top.has(shown))
    : found;
  if (!isQuery(target) || target.nth === undefined) return best;
  const chosen = best.at(target.nth);
  return chosen ? [chosen] : [];
}

/** A caption is tapped for the button that it lies in. */
export function buttonAround(shown: Shown): Shown | undefined {
  if (shown.widget instanceof Button) return shown;
  return shown.parent && buttonAround(shown.parent);
}

export function describeTarget(target: Target): string {
  if (target instanceof Widget) return pathOf(target);
  if (!isQuery(target)) return typeof target === "string" ? `"${target}"` : String(target);
  const parts = Object.entries(target).map(
    ([key, value]) => `${key}: ${key === "in" ? describeTarget(value) : value}`,
  );
  return `{ ${parts.join(", ")} }`;
}

function isQuery(target: Target): target is Query {
  return typeof target === "object" && !(target instanceof Widget || target instanceof RegExp);
}

function matcher(target: Target, all: readonly Shown[]): (shown: Shown) => boolean {
  if (target instanceof Widget) return ({ widget }) => widget === target;
  if (target instanceof RegExp) return matcher({ text: target }, all);
  if (typeof target === "string") {
    const isNamed = ({ widget }: Shown) => widget.getName() === target;
    if (all.some(isNamed)) return isNamed;
    const text = getString(target) ?? target;
    return ({ widget }) => textOfWidget(widget) === text;
  }
  const { name, text, where } = target;
  const holders = target.in === undefined ? undefined : findShown(target.in, all);
  const isInside = ({ parent }: Shown): boolean =>
    parent !== undefined && (holders!.includes(parent) || isInside(parent));
  return (shown) => {
    const { widget } = shown;
    const own = textOfWidget(widget);
    return (
      (name === undefined || widget.getName() === name) &&
      (text === undefined || (own !== "" && hasText(own, text))) &&
      (!holders || isInside(shown)) &&
      (where?.(widget) ?? true)
    );
  };
}
