import { Assets } from "../resources/assets";
import { Widget } from "../ui/widget";
import type { WidgetClass } from "../ui/widget_lookup";
import { ObjectSerializer } from "./object_serializer";

/** A new widget tree from a layout file, such as `loadLayout("ui:shared/btn_back.json", ImageButton)`. */
export function loadLayout(layoutId: string): Widget;
export function loadLayout<T extends Widget>(layoutId: string, type: WidgetClass<T>): T;
export function loadLayout(layoutId: string, type: WidgetClass<Widget> = Widget): Widget {
  return new ObjectSerializer().deserialize(Assets.load(layoutId), type);
}
