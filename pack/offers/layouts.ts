// The three layouts of an offer, with its words in one language: dialog, dashboard corner, preview on the map.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { OfferGoods } from "#game_core/proto/offer_plan";
import { at, type FixedPlace, item, pin, whole } from "../layouts/kit/placing";
import { body, GOLD, heading, line, number, paragraph, raw, WHITE } from "../layouts/kit/texts";
import { button, dialog, frame, group, icon, picture, ribbon } from "../layouts/kit/widgets";
import { COMMON_WORDS, type Offer } from "./offers";
import { PLATES, type PlateName } from "./pictures";

/**
 * Follows the words of the offers, so a further language there must also get its COMMON_WORDS;
 * planOf names its languages itself and has to be extended by hand.
 */
type Language = keyof Offer["words"];

/** Of the dialog, beside the picture. */
const COLUMN = { x: 340, width: 448 };
/**
 * A quarter of the column, 112, because a row has four tiles: two items, crystals and gold.
 */
const TILE_WIDTH = COLUMN.width / 4;
/** As far as the ribbon of the daily missions stands above their panel. */
const CORNER_RISE = 18;

/**
 * Spread into or passed as a label's options; `as const` keeps "centre" a literal type instead of
 * a plain string.
 */
const centred = (text: string) => ({ text: raw(text), align: "centre" }) as const;

/** The theme's plate with its emblem, and what is written upon it. */
function poster(
  { theme }: Offer,
  name: PlateName,
  [left, top]: readonly [number, number],
  emblemSide: number,
  children: readonly WidgetNode[],
): WidgetNode {
  // The plate's `x` and `y` are the middle of the emblem, not its corner, hence the half side
  // taken off below. In the dialog a side of 250 puts the icon at 145 - 125 = 20 and 150 - 125 =
  // 25.
  const { width, height, x, y } = PLATES[name];
  const half = emblemSide / 2;
  return group(at(left, top, width, height), [
    picture(whole, `textures_ui:offers/${theme}_${name}`),
    icon(at(x - half, y - half, emblemSide, emblemSide), `textures_ui:offers/${theme}`),
    ...children,
  ]);
}

/**
 * Everything is measured from the height of the place, so it needs a fixed size. With 196 by 46
 * the icon is 38 square, the label starts at 44 and is 146 wide, and the digits get size 25. The
 * label has a name but no text here: the remaining time must be filled in from outside.
 */
function countdown(place: FixedPlace): WidgetNode {
  const { width, height } = place.size;
  return group(place, [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(at(5, 4, height - 8, height - 8), "textures_ui:icons/ico_timer"),
    line(at(height - 2, 0, width - height - 4, height - 2), number(Math.round(height * 0.54)), {
      name: "timer_lbl",
      align: "centre",
    }),
  ]);
}

function goodsRow({ itemUids, hard, softCurrency }: OfferGoods, language: Language): WidgetNode {
  // The number at the end of a uid is cut off, so that all levels of an item share one picture:
  // "epic_dHp_rageIn_05" shows "epic_dHp_rageIn". A uid without such an ending is used as it is.
  const gear = (uid: string) => [
    icon(pin("top", 94, 108), "textures:ui/inventory/slot_item_Epic"),
    icon(pin("top", 76, 76, 0, 15), `textures_ui_items:${uid.replace(/_\d+$/, "")}`),
    line(pin("bottom", 104, 32), heading(17, GOLD), centred(COMMON_WORDS[language].epicItem)),
  ];
  // The pattern puts a space before each group of three digits counted from the end: 5000 becomes
  // "5 000". `\B` keeps it from matching before the first digit, so 300 gets no space in front.
  const money = (heap: AssetId, sum: number) => [
    icon(pin("top", 108, 108), heap),
    line(pin("bottom", 104, 32), number(24), centred(String(sum).replace(/\B(?=(\d{3})+$)/g, " "))),
  ];
  // Items come first, then the two currencies, which get their tiles even when a sum is 0.
  const tiles = [
    ...itemUids.map(gear),
    money("textures:ui/shop_screens/packs/ico_bank_crystal_1", hard),
    money("textures:ui/shop_screens/packs/ico_bank_gold1", softCurrency),
  ];
  // Tiles are 112 wide but stand 109 apart. The fourth runs from 6 + 3 * 109 = 333 to 445 and just
  // fits into the 448 of the column; a third item would push the last tile out of the frame.
  return group(at(COLUMN.x, 196, COLUMN.width, 170), [
    frame(whole, "textures_ui:frames/fr_inset"),
    ...tiles.map((tile, i) => group(at(6 + i * (TILE_WIDTH - 3), 14, TILE_WIDTH, 144), tile)),
  ]);
}

/**
 * Whether the offer has goods decides the right side: a short text above the row of goods, or one
 * tall framed text. Both end at the same height, 196 + 170 = 80 + 286 = 366, so the button at 384
 * fits under either. Its text is set after the spread, so that it wins over what `button` returns.
 */
function contents(offer: Offer, language: Language): WidgetNode {
  const { goods } = offer;
  const { title, text, action } = offer.words[language];
  const { x, width } = COLUMN;
  return dialog({ width: 820, height: 490, title: { text: raw(title) }, close: "btn_close" }, [
    poster(offer, "dialog", [30, 78], 250, [
      line(at(20, 282, 250, 30), heading(19), centred(COMMON_WORDS[language].timeLeft)),
      countdown(pin("bottom", 196, 46, 0, -20)),
    ]),
    ...(goods
      ? [
          paragraph(at(x, 80, width, 108), body(21, WHITE), centred(text)),
          goodsRow(goods, language),
        ]
      : [
          frame(at(x, 80, width, 286), "textures_ui:frames/fr_inset"),
          paragraph(at(x + 20, 90, width - 40, 266), body(22, WHITE), centred(text)),
        ]),
    {
      ...button("positiveButton", "btn", undefined, at(x + 54, 384, width - 108, 72), {
        fontSize: 26,
      }),
      text: raw(action),
    },
  ]);
}

/**
 * The button is higher than its plate by the rise of the ribbon, 302 + 18 = 320, and the poster is
 * moved down by as much, which leaves the top free for the ribbon. The button is named after the
 * offer's uid, so two offers must not share one.
 */
function corner(offer: Offer, language: Language): WidgetNode {
  const { title, teaser } = offer.words[language];
  const { width, height } = PLATES.dashboard;
  return {
    __class: "engine.ui.Button",
    name: offer.uid,
    ...at(0, 7, width, height + CORNER_RISE),
    children: [
      poster(offer, "dashboard", [0, CORNER_RISE], 166, [
        line(at(16, 206, width - 32, 32), heading(18), centred(teaser)),
        countdown(pin("bottom", 170, 40, 0, -20)),
      ]),
      ribbon(width - 12, { text: raw(title) }, 22),
    ],
  };
}

/**
 * The emblem covers 44 - 34 = 10 to 78 across, so title and countdown start right of it, at 82 and
 * 80. The title has only 106 by 46 to itself and must stay short in both languages.
 */
function preview(offer: Offer, language: Language): WidgetNode {
  const { width, height } = PLATES.preview;
  return {
    __class: "engine.ui.Button",
    name: offer.uid,
    ...item(width, height),
    children: [
      poster(offer, "preview", [0, 0], 68, [
        paragraph(at(82, 8, 106, 46), heading(15), centred(offer.words[language].title)),
        countdown(at(80, 54, 110, 28)),
      ]),
    ],
  };
}

/** As JSON texts, which the server passes on unread. */
export function layoutsOf(offer: Offer, language: Language) {
  // The property names are those of a plan's localization, into which planOf puts this object as
  // it is. Keys that are undefined in the widget trees drop out of the JSON.
  return {
    contentsLayout: JSON.stringify(contents(offer, language)),
    dashboardLayout: JSON.stringify(corner(offer, language)),
    previewLayout: JSON.stringify(preview(offer, language)),
  };
}
