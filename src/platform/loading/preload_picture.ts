// What the preload screen shows: a gold bar, and the offer to try again, on the game's own picture if that is held.
// Until then night hills are drawn without any file.
// Coordinates are y down from the upper left corner.
import type { Container, Graphics as Drawing, Text } from "pixi.js";
import { graphics, type Pixi } from "../drawing/graphics";
import { Texture } from "../drawing/texture";
import type { Rect, Size } from "../geometry";
import { platform } from "../globals";
import { cssFontFamily } from "../text/text_measure";

const GOLD = 0xf3c14a;
const INK = 0x170d2b;

/**
 * Both languages need the same keys: `texts` returns either of them, and the line notice also
 * picks its two messages from here by key.
 */
const TEXTS = {
  en: {
    loading: "Loading",
    lineLost: "No connection. Loading goes on as soon as it is back",
    pictureLost: "The browser has stopped the picture. If it does not come back, reload the page",
    missing: (count: number) => `Files that did not arrive: ${count}`,
    retry: "Try again",
    skip: "Go on without",
  },
  ru: {
    loading: "Загрузка",
    lineLost: "Нет связи. Загрузка продолжится, как только она появится",
    pictureLost: "Браузер отключил картинку. Если она не вернётся, обнови страницу",
    missing: (count: number) => `Не удалось загрузить файлов: ${count}`,
    retry: "Повторить",
    skip: "Продолжить так",
  },
};

/**
 * Serves for drawing and for hit testing alike, so a change here moves both. On a screen 800 wide
 * this button spans 150 to 390 and its neighbour 410 to 650, a gap of 20 around the middle.
 */
export function retryButton(size: Size): Rect {
  return { x: size.width / 2 - 250, y: size.height * 0.76, width: 240, height: 60 };
}

export function skipButton(size: Size): Rect {
  return { ...retryButton(size), x: size.width / 2 + 10 };
}

/**
 * Only draws. The scene that owns it calls `show` every frame, decides when an offer appears, and
 * tests the touches itself against the two button rectangles.
 */
export class PreloadPicture {
  readonly root: Container;
  private readonly bar: Drawing;
  private readonly spark: Drawing;
  private readonly label: Text;
  private readonly stars: Drawing[] = [];
  private offer: Container | undefined;
  /**
   * The share of the bar that is drawn, which trails behind the progress passed to `show`.
   */
  private shown = 0;
  private seconds = 0;

  /** Undefined without a page. */
  static create(size: Size): PreloadPicture | undefined {
    const pixi = graphics()?.pixi;
    return pixi && new PreloadPicture(pixi, size);
  }

  private constructor(
    private readonly pixi: Pixi,
    private readonly size: Size,
  ) {
    this.root = new pixi.Container();
    // The background goes into the root first, because later children are drawn over earlier ones:
    // the bar, the spark and the label must end up on top.
    if (!this.showOwnPicture()) this.drawNight();
    this.bar = new pixi.Graphics();
    this.spark = new pixi.Graphics()
      .circle(0, 0, 26)
      .fill({ color: GOLD, alpha: 0.16 })
      .circle(0, 0, 15)
      .fill({ color: GOLD, alpha: 0.3 })
      .poly([0, -13, 10, 0, 0, 13, -10, 0])
      .fill(0xfff1d0);
    this.label = this.text("", 26, GOLD);
    this.label.position.set(size.width / 2, this.barRect().y - 30);
    this.root.addChild(this.bar, this.spark, this.label);
    // Gives the bar and the label their first look before any frame has run; with a `dt` of 0
    // nothing moves yet.
    this.show(0, 0);
  }

  /** The bar glides after the true progress, and never back. */
  show(progress: number, dt: number): void {
    this.seconds += dt;
    // Each call closes a part of the remaining gap: at 60 frames a second that is 0.15 of it, so
    // towards a progress of 1 the bar goes 0, 0.15, 0.2775. The cap of 1 keeps a long frame from
    // overshooting, and the lower limit of 0 holds the bar still if the progress falls.
    this.shown += Math.max(0, progress - this.shown) * Math.min(1, dt * 9);
    const { x, y, width, height } = this.barRect();
    // Never narrower than the bar is high, so that at zero progress the rounded ends still fit and
    // the spark has a place to sit.
    const filled = Math.max(height, width * this.shown);
    this.bar
      .clear()
      .roundRect(x - 5, y - 5, width + 10, height + 10, height)
      .fill({ color: INK, alpha: 0.85 })
      .stroke({ color: GOLD, width: 2.5 })
      .roundRect(x, y, filled, height, height / 2)
      .fill(0xd98a2a)
      .roundRect(x + 3, y + 2, Math.max(0, filled - 6), height / 3, height / 6)
      .fill({ color: 0xfff1d0, alpha: 0.55 });
    this.spark.position.set(x + filled, y + height / 2);
    this.spark.scale.set(1 + 0.12 * Math.sin(this.seconds * 5));
    this.label.text = `${texts().loading} ${Math.round(this.shown * 100)}%`;
    this.stars.forEach((star, index) => {
      // The alpha swings between 0.1 and 1, and the index shifts the phase so that neighbours do
      // not twinkle together. Over the game's own picture the list is empty.
      star.alpha = 0.55 + 0.45 * Math.sin(this.seconds * 1.7 + index * 2.4);
    });
  }

  showOffer(missingCount: number): void {
    // An offer still on show has to go first, or its container would stay in the root with nothing
    // left that refers to it.
    this.hideOffer();
    const offer = new this.pixi.Container();
    const notice = this.text(texts().missing(missingCount), 22, 0xf2b48a);
    notice.position.set(this.size.width / 2, retryButton(this.size).y - 26);
    offer.addChild(notice);
    for (const [rect, text] of [
      [retryButton(this.size), texts().retry],
      [skipButton(this.size), texts().skip],
    ] as const) {
      const plate = new this.pixi.Graphics()
        .roundRect(rect.x, rect.y, rect.width, rect.height, 14)
        .fill(0x2857cf)
        .stroke({ color: GOLD, width: 3 });
      const label = this.text(text, 24, 0xffffff);
      label.position.set(rect.x + rect.width / 2, rect.y + rect.height / 2);
      offer.addChild(plate, label);
    }
    this.offer = offer;
    this.root.addChild(offer);
  }

  hideOffer(): void {
    // Destroying the container also takes it off the root. Without an offer this does nothing, so
    // callers need not check.
    this.offer?.destroy({ children: true });
    this.offer = undefined;
  }

  private barRect(): Rect {
    // At a screen width of 1000 the bar is 600 wide and starts at 200; on wide screens it stops
    // growing at 620.
    const width = Math.min(620, this.size.width * 0.6);
    return { x: (this.size.width - width) / 2, y: this.size.height * 0.94, width, height: 18 };
  }

  private text(text: string, fontSize: number, fill: number): Text {
    const stroke = { color: INK, width: 5, join: "round" as const };
    // The font is chosen when the text is made. The loading label therefore keeps its first font,
    // while an offer made later can already use the game's own.
    const label = new this.pixi.Text({
      text,
      resolution: 2,
      style: { ...earlyFont(), fontSize, fill, stroke },
    });
    label.anchor.set(0.5);
    return label;
  }

  /** Its full width is always seen, as on the first screen. */
  private showOwnPicture(): boolean {
    const { picture } = platform.loader.preloadLook;
    const texture = picture && platform.loader.getContent(picture);
    // The picture may not have been loaded yet, or may have failed; the caller then draws the
    // night instead.
    if (!(texture instanceof Texture && texture.source)) return false;
    const { width, height } = texture;
    const sprite = new this.pixi.Sprite(texture.makeRegion({ x: 0, y: 0, width, height }));
    sprite.scale.set(this.size.width / width);
    // The height must be read after the scale is set. A 1000 by 500 picture on an 800 by 600
    // screen is scaled by 0.8 to a height of 400 and starts at 100; one that is too tall gets a
    // negative start and loses as much above as below.
    sprite.y = (this.size.height - sprite.height) / 2;
    this.root.addChild(sprite);
    return true;
  }

  private drawNight(): void {
    const { pixi, root, size } = this;
    const sky = new pixi.FillGradient({
      end: { x: 0, y: 1 },
      colorStops: [
        { offset: 0, color: INK },
        { offset: 0.6, color: 0x3a2170 },
        { offset: 1, color: 0xb8506a },
      ],
    });
    root.addChild(new pixi.Graphics().rect(0, 0, size.width, size.height).fill(sky));
    for (let index = 0; index < 40; index += 1) {
      // Golden steps spread the stars evenly without chance.
      const star = new pixi.Graphics().circle(0, 0, 1 + (index % 3) * 0.7).fill(0xfff1d0);
      // Only the fraction of each product counts, and the stars keep to the upper half: index 2
      // lands at about 0.51 of the width and 0.07 of the height.
      star.position.set(
        ((index * 0.754878) % 1) * size.width,
        ((index * 0.56984) % 1) * size.height * 0.5,
      );
      this.stars.push(star);
      root.addChild(star);
    }
    const moon = { x: size.width * 0.5, y: size.height * 0.34 };
    // From back to front: the moon, then the hills, each nearer one covering the foot of the one
    // behind.
    root.addChild(
      new pixi.Graphics()
        .circle(moon.x, moon.y, 130)
        .fill({ color: 0xfff1d0, alpha: 0.06 })
        .circle(moon.x, moon.y, 100)
        .fill({ color: 0xfff1d0, alpha: 0.1 })
        .circle(moon.x, moon.y, 74)
        .fill(0xfbe3b0),
      hill(pixi, size, { top: 0.56, height: 46, waves: 2.3, color: 0x5a2f78 }),
      hill(pixi, size, { top: 0.64, height: 34, waves: 3.4, color: 0x351d58 }),
      hill(pixi, size, { top: 0.78, height: 22, waves: 1.6, color: INK }),
    );
  }
}

function hill(
  pixi: Pixi,
  size: Size,
  shape: { top: number; height: number; waves: number; color: number },
): Drawing {
  // A flat list of x and y in turn. The outline starts in the lower left corner, follows 65 points
  // of the crest and ends in the lower right corner, so the shape closes along the bottom edge.
  const points = [0, size.height];
  for (let step = 0; step <= 64; step += 1) {
    const share = step / 64;
    // Stays within 1.4 either way, so a `height` of 46 moves the crest by at most about 64. It is
    // subtracted below because y runs down.
    const wave = Math.sin(share * shape.waves * 2 * Math.PI) + 0.4 * Math.sin(share * 23);
    points.push(share * size.width, size.height * shape.top - wave * shape.height);
  }
  points.push(size.width, size.height);
  return new pixi.Graphics().poly(points).fill(shape.color);
}

/** In the player's language, also before the game's own texts are there. */
export function texts() {
  const { storage, host } = platform;
  // The player's saved choice comes before the host's profile, and the device is asked last.
  // Whatever does not start with "ru" gets English.
  const language =
    storage.getItem("cfg.locale") ?? host.profile?.locale ?? platform.deviceLanguage();
  return language.startsWith("ru") ? TEXTS.ru : TEXTS.en;
}

/** The game's own font, once it is held. */
export function earlyFont() {
  // Looked up anew on each call, since the font may arrive while the screen is already on show.
  const { font } = platform.loader.preloadLook;
  return font && platform.loader.getContent(font)
    ? { fontFamily: cssFontFamily(font), fontWeight: "normal" as const }
    : { fontFamily: "Arial, sans-serif", fontWeight: "bold" as const };
}
