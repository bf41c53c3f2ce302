import { ObjectSerializer } from "#engine/reflect/object_serializer";
import { Assets } from "#engine/resources/assets";
import { Widget } from "#engine/ui/widget";

/** Builds the layout file `path` with other keys in place of its root's own. */
export class WidgetsFactory {
  createFromJson({ path, ...keys }: { path: string } & Record<string, unknown>): Widget {
    const layout = Assets.load(path) as object;
    return new ObjectSerializer().deserialize({ ...layout, ...keys }, Widget);
  }
}
