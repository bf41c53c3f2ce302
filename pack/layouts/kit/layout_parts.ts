// What the program reaches for in a layout: it finds these widgets by name, sets, shows and moves them.
// The lists lie beside the layouts as *.parts.ts; a test walks them over every built file.
import type { ButtonsFactoryRecord, WidgetNode } from "#engine/reflect/layout_file";

type ClassName<Node> = Node extends { __class: `engine.ui.${infer Name}` } ? Name : never;

export interface Part {
  /** Class of the framework, or operation of the button factory. */
  is: ClassName<WidgetNode> | ButtonsFactoryRecord["__method"];
  /** Hidden until the program shows it; all others are shown from the start. */
  isHidden?: true;
  /** The part stands once in each of these, at any depth; without it, once in the layout. */
  inside?: readonly string[];
  /** As `inside`, but directly below; "root" is the layout's root whatever its name. */
  childOf?: readonly string[];
  /** Key of the text it carries from the start. */
  text?: string;
}

export interface LayoutParts {
  root: { is: Part["is"]; name?: string; isHidden?: true };
  children: Readonly<Record<string, Part>>;
  /** Keys of further texts that the layout shows by itself. */
  captions?: readonly string[];
}
