// Numbers and words that rise over the field and fade: damage, healing, the name of an ability.
import { CSpline } from "#engine/math/c_spline";
import { HorizontalAlignment, VerticalAlignment } from "#engine/ui/alignment";
import { Label } from "#engine/ui/label";
import type { TextStyle, TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Color, Point } from "#platform/geometry";
import type { UiAnimation } from "../../../client/ui/ui_animation";

// Over the popup's life, from 0 to 1.
const SCALE = CSpline.through([0, 3], [0.2, 1], [0.3, 1], [0.4, 1], [1, 1]);
/**
 * A slow start: a tenth of the way in the first fifth of the life, the other nine tenths in the
 * rest.
 */
const PROGRESS = CSpline.through([0, 0], [0.2, 0.1], [1, 1]);
const OPACITY = CSpline.through([0, 0], [0.2, 1], [1, 0]);

/** px between a text and the side edge. */
const EDGE_GAP = 12;
/** Below the rage bars. */
const HIGHEST = 0.08;

/**
 * The keys match the class's constants. A key without an entry here makes buildLabelAnimation
 * throw, unless registerStyle has added it.
 */
const COLORS: Readonly<Record<string, Color>> = {
  magical: { r: 255, g: 255, b: 255 },
  physical: { r: 255, g: 255, b: 255 },
  critical: { r: 249, g: 42, b: 97 },
  dodged: { r: 64, g: 190, b: 255 },
  shield: { r: 128, g: 166, b: 255 },
  heal: { r: 21, g: 250, b: 80 },
  ability: { r: 255, g: 66, b: 214 },
  ability_used: { r: 255, g: 255, b: 255 },
};

export class FightPopupText {
  static readonly DamageMagical = "magical";
  static readonly DamagePhysical = "physical";
  static readonly DamageCritical = "critical";
  static readonly DamageDodged = "dodged";
  static readonly DamageShield = "shield";
  static readonly DamageHeal = "heal";
  static readonly DamageAbility = "ability";
  static readonly AbilityUsed = "ability_used";

  private readonly styles = new Map<string, TextStyle>();

  constructor() {
    for (const [key, color] of Object.entries(COLORS)) {
      // Each style gets a colour record of its own through the spread, which also adds the alpha
      // that COLORS leaves out.
      this.registerStyle(key, {
        font_id: "fonts:Arimo-BoldItalic.ttf",
        font_size: 40,
        text_color: { ...color, a: 255 },
        shadow: true,
        shadow_color: { r: 0, g: 0, b: 0, a: 255 },
        shadow_offset: { x: 0.05, y: 0.05 },
        outline: 0.1,
      });
    }
  }

  /**
   * A key that is already there is replaced. Labels built before keep their look, as they hold a
   * copy.
   */
  registerStyle(key: string, style: TextStyle): void {
    this.styles.set(key, style);
  }

  /**
   * Returns the stored record itself: changing it would change the later popups of that style.
   */
  getStyleByKey(key: string): TextStyle | undefined {
    return this.styles.get(key);
  }

  /** Points are fractions of the parent's size, y down. */
  buildLabelAnimation(
    parent: Widget,
    text: TextValue,
    styleKey: string,
    start: Point,
    end: Point,
    duration: number,
  ): UiAnimation {
    const style = this.getStyleByKey(styleKey);
    if (!style) throw new Error(`There is no popup style "${styleKey}"`);
    const label = new Label();
    // A record of its own: the label scales its font and fades its colours in place.
    label.setTextStyle(structuredClone(style));
    // The box is as wide as the screen with the text in its middle, so anchoring it at x 0.5
    // centres the text on the point.
    label.setSize("1vw", "1vh");
    label.setAlignment(HorizontalAlignment.Center, VerticalAlignment.Center);
    label.setText(`${text}`);
    let elapsed = 0;
    return {
      update(dt) {
        // Capped so that the last frame lands exactly on t = 1: with a duration of 1, 0.95 + 0.1
        // gives 1, not 1.05. The duration must be above 0, as t divides by it.
        elapsed = Math.min(duration, elapsed + dt);
        const t = elapsed / duration;
        // A spline can swing past the values it goes through; the clamp keeps the text between
        // start and end.
        const progress = clamp(PROGRESS.getValue(t));
        const point = {
          x: start.x + (end.x - start.x) * progress,
          y: start.y + (end.y - start.y) * progress,
        };
        label.setAlpha(255 * clamp(OPACITY.getValue(t)));
        const scale = SCALE.getValue(t);
        label.setScale(scale);
        // The label joins the parent only here, so nothing shows until the first update has set
        // its alpha and scale.
        parent.addChild(label);
        // Measured anew in each frame, since the scale changes the width. A text 200 px wide on a
        // screen of 1024 takes (200 + 24) / 1024 = 0.21875. Without a measured size only the gaps
        // count.
        const share = ((label.getMinimumSize()?.width ?? 0) + 2 * EDGE_GAP) / units.map("1vw");
        label.setAnchor({ self: { x: 0.5, y: 0 }, parent: keptOnScreen(point, share) });
        // True asks for further frames; the frame that reaches the end removes the label and
        // answers false.
        if (elapsed < duration) return true;
        label.removeFromParent();
        return false;
      },
    };
  }
}

/** `width` is the text's, as a fraction of the screen's. */
function keptOnScreen({ x, y }: Point, width: number): Point {
  // Capped at 0.5 so that the bounds cannot cross: a text wider than the screen is centred. A
  // share of 0.21875 keeps x between about 0.109 and 0.891.
  const half = Math.min(width / 2, 0.5);
  // The height is limited at the top only.
  return { x: Math.min(Math.max(x, half), 1 - half), y: Math.max(y, HIGHEST) };
}

function clamp(fraction: number): number {
  return Math.min(1, Math.max(0, fraction));
}
