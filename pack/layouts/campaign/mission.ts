// A mission before, between and after its fights.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import {
  across,
  at,
  type FixedPlace,
  fullScreen,
  item,
  on,
  part,
  pin,
  strip,
  whole,
} from "../kit/placing";
import { body, DIM, heading, inRow, LOSS, line, number, paragraph } from "../kit/texts";
import {
  button,
  costButton,
  frame,
  group,
  icon,
  picture,
  pictureButton,
  ribbon,
  row,
} from "../kit/widgets";

/** The preview shows the mission's place down to here; below lies the deck with team, runes and buttons. */
const DECK_TOP = 508;
/**
 * On a screen 768 points high the fields run from 526 to 682. The buttons, 64 high and 12 above
 * the bottom edge, begin at 692, which leaves 10 points between; a taller field would run into
 * them. The runes' block reads this top as well, so it moves along with its field.
 */
const FIELD = { top: DECK_TOP + 18, height: 156 };
/** The share of the screen's width at which the runes' field begins, and its own share. */
const RUNES = { x: 0.612, width: 0.376 };

/**
 * Takes a text key, not a finished text, and gives the label no name, which is why these keys
 * stand under captions in the parts. The default width suits a panel with one heading; the rewards
 * panel passes 150 to make room for a second heading beside the first.
 */
const caption = (text: string, x = 20, width = 200) =>
  line(at(x, 10, width, 30), heading(18), { text });

/** At the right end of a caption. */
const power = (name: string) =>
  group(pin("top right", 170, 32, -22, 9), [
    row({ ...on(1, 0, 170, 32, [1, 0]), hsize_policy: 1 }, 6, [
      icon({ ...item(28, 28), vsize_policy: 4 }, "textures_ui:icons/ico_power"),
      inRow(number(21), { name }),
    ]),
  ]);

/** Let into the deck; x and width in shares of the screen. */
const field = (x: number, width: number, children: readonly WidgetNode[]) =>
  group(strip(x, width, 1024 * width, FIELD.top, FIELD.height), [
    frame(whole, "textures_ui:frames/fr_inset"),
    ...children,
  ]);

/**
 * The number starts at 48, 8 points after the sign, and its 102 points end exactly at the group's
 * 150. Calls stacked in one panel need tops at least 44 apart; the rewards use 46 and 94, which
 * leaves 4 points between the two.
 */
const sum = (top: number, sign: AssetId, name: string) =>
  group(at(20, top, 150, 44), [
    icon(at(0, 2, 40, 40), sign),
    line(at(48, 2, 102, 38), number(23), { name }),
  ]);

/** As wide as its parent, less the given points at its left and right. */
const indented = (left: number, right: number, top: number, height: number, name: string) =>
  group(
    strip(0, 1, 400, top, height),
    [group({ hsize_policy: 4, vsize_policy: 4 }, [], { name })],
    {
      margins: { left, right, top: 0, bottom: 0 },
      layout: { __class: "engine.ui.HorizontalLayout" },
    },
  );

/** At the right edge, so many points above the deck; the program widens it for more tiles, over the heroes' heads. */
const briefing = (name: string, above: number, children: readonly WidgetNode[]) =>
  group(
    on(0.988, (DECK_TOP - above) / 768, 380, 156, [1, 1]),
    [frame(whole, "textures_ui:frames/fr_panel_plain"), ...children],
    { name },
  );

/**
 * The left column takes 20 to 170 and the item block starts at 190, 20 short of the right edge. At
 * 380 points wide the block spans 190 to 360 with its middle at 275, which is the panel's middle,
 * 190, plus the 85 given to the second heading. Both middles shift by half of any added width, so
 * the heading stays centred over the block when the panel grows. Change 190, 20 and 85 together.
 */
const rewards = briefing("rewards_panel", 108, [
  caption("mission_preview_fixed_rewards", 20, 150),
  sum(46, "textures_ui:ico_soft", "soft_reward_lbl"),
  sum(94, "textures_ui:ico_sphere_small", "exp_reward_lbl"),
  line(pin("top", 170, 30, 85, 10), heading(18), {
    text: "mission_preview_potential_rewards",
    align: "centre",
  }),
  indented(190, 20, 43, 104, "items_reward_block"),
]);

/**
 * With 768 points of height this panel's lower edge is at 508 - 272 = 236. The rewards panel ends
 * at 400 and is 156 high, so it begins at 244, 8 points below this one. A change to either
 * distance or to the shared height has to keep that gap. The block for the enemies is empty here
 * and has 340 points of width at the panel's first size.
 */
const enemies = briefing("enemies_panel", 272, [
  caption("mission_preview_enemies"),
  power("enemy_power_lbl"),
  indented(20, 20, 45, 100, "enemies_block"),
]);

/** The team stands in the place; x in shares of the screen, the feet in points above the deck. */
const heroBox = (place: number, x: number, feet: number) =>
  group(
    on(x, (DECK_TOP - feet) / 768, "0.2vw", 258, [0.5, 1]),
    [picture(on(0.5, 0.97, "0.19vw", 50), "textures_ui:frames/fr_soft_shade")],
    { name: `hero_box_${place}` },
  );

/** Stands in for its button while that is locked. */
function locked(name: string, text: string, place: FixedPlace): WidgetNode {
  // The width has to be a plain number of points, as 100 is taken off it below: 230 gives a text
  // width of 130, and 210 gives 110. For centred text that is 50 points free at either side, and
  // the padlock ends at 12 + 34 = 46. The keys written after the spread replace those that
  // button() returned, so the spread must come first; the children list is replaced as a whole,
  // not added to.
  const { width } = place.size;
  const lock = "textures_ui:btn_lock";
  return {
    ...button("neutralButton", name, text, place, { hidden: true, fontSize: 22 }),
    states: { normal: lock, pressed: lock, disabled: lock },
    text_style: heading(22, DIM),
    text_width: width - 100,
    children: [icon(at(12, 13, 34, 34), "textures_ui:icons/ico_padlock", { name: "icon" })],
  } as WidgetNode;
}

/**
 * Given for both parent and self it centres a widget in its parent. With another parent point it
 * centres the widget on that point, as the progress background does at 0.74 of the width.
 */
const MIDDLE = { x: 0.5, y: 0.5 };
/**
 * Shared by both cost buttons, so that they show the same sign beside their price.
 */
const ENERGY = "textures_ui:icons/ico_energy";
/**
 * Used for the button and for its locked twin, so that swapping one for the other moves nothing.
 * It reaches from 14 to 244 points off the right edge, and the place of the autofight button is
 * reckoned from that.
 */
const FIGHT = pin("bottom right", 230, 64, -14, -12);
/**
 * Its right edge is 258 points from the screen's, 14 beyond the left end of the fight button at
 * 244. Its own left end is at 468, and the notification block is pinned at 482, again 14 further.
 * A wider button therefore means shifting whatever stands to its left.
 */
const AUTOFIGHT = pin("bottom right", 210, 64, -258, -12);

/**
 * Order among siblings matters, since later ones are drawn over earlier ones. In the preview the
 * darkening follows the whole background, and the runes' block follows the darkening; moved into
 * the background, the runes would go dark with the rest. Being outside its field, that block finds
 * its place by sums: its middle is at 0.612 + 0.376 / 2 = 0.8 of the width, its top at (526 + 42)
 * / 768 of the height. The names have to match the entries in mission.parts.ts.
 */
export const layouts: Layouts = {
  "campaign/mission_info/mission_preview": group(
    fullScreen,
    [
      { __class: "engine.ui.Button", name: "touch_swallower", ...whole },
      group(
        whole,
        [
          // Lifted, so that its ground comes out above the deck.
          picture(pin("top", 1366, 768, 0, -116), "textures_ui:bg_dark", { name: "place" }),
          heroBox(2, 0.31, 20),
          heroBox(1, 0.11, 10),
          heroBox(3, 0.51, 10),
          group(pin("top", 600, 56, 0, 14), [ribbon(600, { name: "mission_name" }, 27)]),
          rewards,
          enemies,
          // Only its upper edge is in sight.
          frame(on(0.5, DECK_TOP / 768, 1500, 320, [0.5, 0]), "textures_ui:frames/fr_panel_plain"),
          field(0.012, 0.59, [
            caption("mission_preview_heroes"),
            power("heroes_power_lbl"),
            row({ ...on(0.5, 0.6, 540, 100), hsize_policy: 1, vsize_policy: 1 }, 14, [], {
              name: "heroes_list",
            }),
          ]),
          field(RUNES.x, RUNES.width, [caption("mission_preview_consumables")]),
          group(pin("bottom right", 350, 58, -482, -15), [], { name: "notification_block" }),
          costButton(
            "neutral",
            "btn_autofight",
            "mission_preview_btn_autofight",
            ENERGY,
            AUTOFIGHT,
            {
              fontSize: 23,
            },
          ),
          locked("btn_autofight_locked", "mission_preview_btn_autofight", AUTOFIGHT),
          costButton("positive", "btn_fight", "mission_preview_btn_fight", ENERGY, FIGHT, {
            fontSize: 25,
          }),
          locked("btn_fight_locked", "mission_preview_btn_fight", FIGHT),
        ],
        { name: "background" },
      ),
      // The tutorial leaves only the runes in the light.
      picture(whole, "textures:ui/collect_loot/hl_iteminfo_loot_darkening", {
        name: "slot_darkening",
        hidden: true,
      }),
      group(
        on(RUNES.x + RUNES.width / 2, (FIELD.top + 42) / 768, 306, 104, [0.5, 0]),
        [
          picture(at(-22, -22, 138, 148), "textures_ui:hl_tutorial", {
            name: "consumable_hl",
            hidden: true,
          }),
        ],
        { name: "consumables_block" },
      ),
    ],
    { name: "root" },
  ),

  // It stands where the enemies stood.
  "campaign/mission_info/mission_progress": group(
    fullScreen,
    [
      group(
        { ...part(0, 0, 0.7, 1.5), anchor: { parent: { x: 0.74, y: 0.5 }, self: MIDDLE } },
        [
          picture(
            { ...part(0, 0, 0.8, 1), anchor: { parent: MIDDLE, self: MIDDLE } },
            "textures_ui:frames/fr_soft_shade",
            { name: "gradient" },
          ),
        ],
        { name: "background" },
      ),
      group(
        on(0.74, 0.5, "0.4vw", 300),
        [
          frame(part(0, 22 / 300, 1, 278 / 300), "textures_ui:frames/fr_panel"),
          icon(pin("top", 92, 92, 0, -92), "textures_ui:ico_map_mission_star_on", {
            name: "star_icon",
            hidden: true,
          }),
          ribbon(350, { name: "title_lbl", text: "mission_progress_victory" }),
          frame(across(0.86, 350, 108, { down: 74 }), "textures_ui:frames/fr_inset"),
          paragraph(across(0.8, 328, 100, { down: 78 }), body(20), {
            name: "failure_lbl",
            align: "centre",
            hidden: true,
          }),
          button(
            "positiveButton",
            "btn_fight",
            "mission_progress_btn_fight",
            pin("bottom", 290, 68, 0, -30),
            {
              fontSize: 24,
            },
          ),
        ],
        { name: "info_block" },
      ),
    ],
    { name: "root" },
  ),

  "campaign/mission_info/train_notification": {
    __class: "engine.ui.Button",
    ...item(350, 58),
    children: [
      frame(whole, "textures_ui:frames/fr_inset"),
      icon(at(12, 13, 32, 32), "textures_ui:icons/ico_ind_red", { name: "icon" }),
      paragraph(at(52, 2, 292, 54), heading(19, LOSS), { name: "text" }),
    ],
  },

  "campaign/mission_result/header": group(pin("top", 600, 124, 0, 44), [
    ribbon(600, { text: "mission_finished_header" }, 28),
    frame(pin("bottom", 480, 52), "textures_ui:frames/fr_inset"),
    line(pin("bottom", 450, 40, 0, -7), body(22), {
      text: "mission_finished_container_instruction",
      align: "centre",
    }),
  ]),

  "campaign/mission_result/container": group(on(0.5, 0.56, 520, 520), [
    picture(pin("centre", 720, 720, 0, 30), "textures_ui:hl_modal_service"),
    picture(pin("bottom", 460, 130), "textures:ui/fight_results/win/hl_slot_podium_win"),
    pictureButton("btn_chest", pin("bottom", 270, 380, 0, -30), "textures_ui:ico_box_big"),
    picture(
      pin("bottom", 400, 300, 0, -60),
      "textures:ui/fight_results/win/hl_slot_front_particles_win",
    ),
  ]),
};
