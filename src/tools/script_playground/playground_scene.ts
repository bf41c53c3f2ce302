// Builds widgets from layout text, lets a script change them and shows them. The page holds both texts.
import { ObjectSerializer } from "#engine/reflect/object_serializer";
import { Context } from "#engine/ui/context";
import type { Widget } from "#engine/ui/widget";
import { Scene } from "#game/core/navigation/scene";
import { platform } from "#platform/platform";

const BACKGROUND = "textures_ui:shared/character_platforms/bg_platform_center";

/** What the script sees under these names; it may put another widget into `widget`. */
interface ScriptNames {
  widget: Widget;
  context: Context;
  data: unknown;
  serializer: ObjectSerializer;
}

export class PlaygroundScene extends Scene {
  override onEnter(): void {
    super.onEnter();
    if (!this.__initialized) this.__buildUI();
  }

  __buildUI(): void {
    this.__initialized = true;
    try {
      Scene.attachBackground(this, BACKGROUND);
      const context = new Context();
      this.addChild(context);
      const [layout, script] = [...document.querySelectorAll("textarea")].map(({ value }) => value);
      const data: unknown = JSON.parse(layout ?? "");
      const serializer = new ObjectSerializer();
      const widget = serializer.deserialize(data) as Widget;
      context.show(script ? runScript(script, { widget, context, data, serializer }) : widget);
    } catch (error) {
      platform.log.error("Failed to build UI:");
      platform.log.error(String(error));
    }
  }
}

/** Gives the widget to show. What a failing script has changed by then stays. */
function runScript(script: string, names: ScriptNames): Widget {
  try {
    // The page exists to run what its user types into it.
    new Function("names", `with (names) { ${script}\n }`)(names);
  } catch (error) {
    window.alert(String(error));
  }
  return names.widget;
}
