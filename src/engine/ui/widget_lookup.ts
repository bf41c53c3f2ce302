// Finding the parts of a loaded layout by name, with errors that say which layout lacks what.
import { sourceOf } from "../reflect/source";
import type { Widget } from "./widget";

// biome-ignore format: one signature
export type WidgetClass<T extends Widget> = (abstract new (...args: never[]) => T) & { name: string };

/** First match in depth-first order, a child before its own subtree; the widget itself is none. */
export function findByName(root: Widget, name: string, recursive: boolean): Widget | undefined {
  for (const child of root.getChildren()) {
    if (child.getName() === name) return child;
    const found = recursive ? findByName(child, name, true) : undefined;
    if (found) return found;
  }
  return undefined;
}

/** Throws when the widget is missing or of another class. */
export function checked<T extends Widget>(
  found: Widget | undefined,
  name: string,
  type: WidgetClass<T>,
  root: Widget,
): T {
  if (!found) throw new Error(`${describe(root)} has no child '${name}'`);
  if (found instanceof type) return found;
  const actual = found.constructor.name;
  throw new Error(`Child '${name}' of ${describe(root)} is a ${actual}, not a ${type.name}`);
}

function describe(widget: Widget): string {
  for (let at: Widget | undefined = widget; at; at = at.getParent()) {
    const layout = sourceOf(at);
    if (layout) return `Layout ${layout}`;
  }
  return `${widget.constructor.name} '${widget.getName()}'`;
}

/** All named widgets of a tree, its root included; where names repeat, the last one in the tree. */
export class ChildrenMap extends Map<string, Widget> {
  constructor(private readonly root: Widget) {
    super();
    this.enter(root);
  }

  /** The widget of that name; throws when it is missing or of another class. */
  require<T extends Widget>(name: string, type: WidgetClass<T>): T {
    return checked(this.get(name), name, type, this.root);
  }

  private enter(widget: Widget): void {
    if (widget.getName()) this.set(widget.getName(), widget);
    for (const child of widget.getChildren()) this.enter(child);
  }
}
