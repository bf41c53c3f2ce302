// What lies over a fight: slots, rage, the pause menu, notices.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { TextStyle } from "#engine/ui/text_style";
import { answer, answers, inset, MESSAGE } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, part, pin, rowItem, whole } from "../kit/placing";
import { body, GOLD, heading, line, number, paragraph } from "../kit/texts";
import {
  bar,
  button,
  column,
  dialog,
  frame,
  group,
  icon,
  picture,
  pictureButton,
  row,
} from "../kit/widgets";

/**
 * Slot numbers start at 1 because they become the endings of widget names, such as
 * ability_block_1. Another slot would also need its names in the parts table and a wider row in
 * each layout that maps over this list.
 */
const SLOTS = [1, 2, 3] as const;

/** Height of the strip at the lower edge in which the slots stand. */
const STRIP = 107;

/**
 * Options for a widget that starts out of sight and is found by its name later. The parts table
 * marks the same names with isHidden, so both must change together.
 */
const hidden = (name: string) => ({ name, hidden: true });

/** The glow reaches over the slot on all sides. */
const glow = (name: string, reach: number) =>
  picture(
    part(-reach, -reach, 1 + 2 * reach, 1 + 2 * reach),
    "textures_ui:hl_tutorial",
    hidden(name),
  );

/**
 * Builds one ability slot. The children run from back to front: dark field, ability icon, frame,
 * state decals, glow and last the timer, so the countdown stays readable above a decal.
 */
function abilityBlock(index: number): WidgetNode {
  // The button gets no picture of its own, as its first child draws the field. The inactive and
  // locked decals are not hidden, so a fresh slot looks locked until the program changes it. The
  // icon has no picture yet and stays hidden until then.
  const slot = pictureButton(`btn_ability_${index}`, at(4, 8, 94, 92), undefined, [
    picture(whole, "textures_ui:fr_cons_dark_ui"),
    picture(part(0.03, 0.03, 0.94, 0.94), undefined, hidden("img_icon")),
    picture(whole, "textures_ui:fr_ability"),
    picture(whole, "textures_ui:marks/decal_inactive", { name: "img_inactive_decal" }),
    picture(whole, "textures_ui:marks/decal_dead", hidden("img_dead_decal")),
    picture(whole, "textures_ui:marks/decal_locked", { name: "img_locked_decal" }),
    glow("img_selected_decal", 0.12),
    line(pin("centre", 86, 60), heading(36), {
      name: "lbl_timer",
      align: "centre",
      hidden: true,
    }),
  ]);
  // The first slot alone gets the tutorial glow; for 2 and 3 the spread of an empty array adds
  // nothing. The glow is a sibling of the button, so its reach is measured on the block: 0.14 on
  // each side makes it 1.28 times 102, about 131 wide.
  return group(item(102, STRIP), [slot, ...(index === 1 ? [glow("tutorial_hl", 0.14)] : [])], {
    name: `ability_block_${index}`,
  });
}

/**
 * Builds one rune slot for use during the fight. Its decals belong to the block and not to the
 * button, so they can show while the button is hidden.
 */
function runeBlock(index: number): WidgetNode {
  // Holds just the icon of the chosen rune and starts hidden, so an empty slot shows the plain
  // rune sign behind it. The name is the same in all slots, so a search for it has to begin at the
  // numbered block.
  const rune = pictureButton(
    "btn_consumable",
    whole,
    undefined,
    [icon(part(0.1, 0.1, 0.8, 0.8), undefined, { name: "consumable_icon" })],
    { hidden: true },
  );
  // The rune stands between the base and the normal frame, so the frame's edge and the decals
  // cover it. Moving it to the end of the list would put it over its own decals.
  return group(
    item(91, 104),
    [
      picture(whole, "textures_ui:fr_rune_base_ui"),
      icon(part(0.26, 0.26, 0.48, 0.48), "textures_ui:icons/ico_rune"),
      rune,
      picture(whole, "textures_ui:fr_rune_normal_ui"),
      picture(
        part(0.05, 0.05, 0.9, 0.9),
        "textures_ui:marks/decal_inactive",
        hidden("inactive_decal"),
      ),
      picture(whole, "textures_ui:fr_rune_select_ui", hidden("selected_decal")),
      picture(part(0.05, 0.05, 0.9, 0.9), "textures_ui:marks/decal_used", hidden("used_decal")),
      picture(part(0.05, 0.05, 0.9, 0.9), "textures_ui:marks/decal_locked", {
        name: "locked_decal",
      }),
      glow("consumable_hl", 0.14),
    ],
    { name: `consumable_block_${index}` },
  );
}

/** Before a fight. */
function runeChoice(index: number): WidgetNode {
  // The state completes the asset path, so "used" gives textures_ui:marks/decal_used, and the
  // union type admits no other ending. Both decals start hidden here, unlike the locked one in
  // runeBlock.
  const decal = (name: string, state: "locked" | "used") =>
    picture(part(0.05, 0.05, 0.9, 0.9), `textures_ui:marks/decal_${state}`, hidden(name));
  // Unlike in runeBlock, everything lies within the numbered button. The number sits near its
  // lower right corner and the edit sign near the upper right one, so the two do not collide.
  return group(
    rowItem(94),
    [
      pictureButton(`btn_consumable_${index}`, whole, "textures_ui:fr_rune_base_ui", [
        icon(part(0.26, 0.26, 0.48, 0.48), "textures_ui:icons/ico_rune"),
        icon(part(0.1, 0.08, 0.8, 0.84), undefined, { name: "consumable_icon" }),
        picture(whole, "textures_ui:fr_rune_normal_ui"),
        decal("used_decal", "used"),
        decal("locked_decal", "locked"),
        line(on(0.76, 0.82, 40, 32), number(20, GOLD), {
          name: "number_label",
          align: "centre",
          hidden: true,
        }),
        icon(on(0.86, 0.13, 32, 32), "textures_ui:buttons/btn_edit", hidden("edit_btn")),
      ]),
    ],
    { name: `consumable_block_${index}` },
  );
}

/** Slots on a plate that rises from the lower edge; `width` is theirs. */
const tray = (name: string, width: number, slots: readonly WidgetNode[]) =>
  group(item(width + 32, STRIP + 12), [
    group(
      whole,
      [
        frame(at(0, 0, width + 32, STRIP + 44), "textures_ui:frames/fr_panel_plain"),
        row(at(16, 12, width, STRIP), 12, slots),
      ],
      { name },
    ),
  ]);

/**
 * Shared by the column, its lines, the divider and both holders, so the right-aligned texts end on
 * one edge. Change it here and not in one of them.
 */
const NOTICE_WIDTH = "0.46vw";
/** As high as its text. */
const noticeLine = { ...item(NOTICE_WIDTH, 30), vsize_policy: 1 } as const;

/**
 * A named box of the notice with a starting height; the name is what lets the program find it and
 * resize it.
 */
const storey = (name: string, height: number, children: readonly WidgetNode[]) =>
  group(item(NOTICE_WIDTH, height), children, { name });

/**
 * Places a named text without content, to be filled in by the program. The result is a plain node,
 * so a caller can spread it and add a field, as the description does with v_align.
 */
const rightText = (name: string, look: TextStyle): WidgetNode =>
  paragraph(noticeLine, look, { name, align: "right" });

/**
 * The width given to a tray or row is the sum of its slots and gaps: 3 × 102 + 2 × 12 = 330 for
 * abilities, 3 × 91 + 24 = 297 for runes in a fight and 3 × 94 + 24 = 306 before it. A tray is 119
 * high while its frame is 151, so the frame's lower edge falls outside the tray. The btn_next
 * button is lifted by 107 + 16 = 123 to stay clear of the strip of slots.
 */
export const layouts: Layouts = {
  "fight/fight_scene/abilities": tray("ability_widgets_block", 330, SLOTS.map(abilityBlock)),

  "fight/fight_scene/consumables_fight": tray(
    "consumable_widgets_block",
    297,
    SLOTS.map(runeBlock),
  ),

  "fight/fight_scene/consumables": row(item(306, 104), 12, SLOTS.map(runeChoice), {
    name: "consumable_widgets_block",
  }),

  "fight/fight_scene/rage_bar": group(item("0.4vw", 44), [
    frame(whole, "textures_ui:frames/fr_gauge"),
    bar(part(0.06, 0.15, 0.924, 0.7), "yellow", {
      name: "rage_bar",
      additional_bar_bitmap: "textures_ui:bars/bar_red",
      value: 0,
    }),
    line(on(0.5, 0.46, 200, 34), heading(19), {
      name: "lbl_rage",
      text: "fight_rage",
      align: "centre",
    }),
    icon(on(0.06, 0.44, 50, 50, [0.86, 0.5]), "textures_ui:icons/ico_rage"),
  ]),

  "fight/fight_scene/fight_menu": group(pin("centre", 440, 460), [
    frame(at(0, 120, 440, 340), "textures_ui:frames/fr_panel"),
    icon(at(60, 0, 320, 160), "textures_ui:img_logo"),
    button("positiveButton", "btn_back", "fight_back", at(70, 184, 300, 70), { fontSize: 24 }),
    button("neutralButton", "btn_quit", "fight_quit", at(70, 272, 300, 70), { fontSize: 24 }),
    group(at(150, 366, 143, 62), [], { name: "audio_holder" }),
  ]),

  "fight/fight_scene/unit_announcement": group(fullScreen, [
    picture(whole, "textures:ui/frames/frame_darkening_75"),
    // A band across the screen: the field would show through text and picture.
    frame(on(0.5, 0.5, 1500, 380), "textures_ui:frames/fr_panel_plain"),
    column(
      {
        size: { width: NOTICE_WIDTH, height: 200 },
        anchor: { parent: { x: 0.56, y: 0.5 }, self: { x: 1, y: 0.5 } },
        hsize_policy: 3,
        vsize_policy: 1,
      },
      14,
      [
        // The program sets the heights of both holders to what they hold.
        storey("main_info_holder", 78, [
          column(
            noticeLine,
            0,
            [
              rightText("character_name", heading(36)),
              rightText("character_type", heading(21, GOLD)),
            ],
            { name: "main_info" },
          ),
        ]),
        picture(item(NOTICE_WIDTH, 8), "textures_ui:welcome_spacer"),
        storey("character_description_holder", 130, [
          { ...rightText("character_description", body(22)), v_align: 2 },
        ]),
      ],
      { name: "info_block" },
    ),
    button(
      "positiveButton",
      "btn_next",
      "mob_announcement__btn_fight",
      pin("bottom right", 300, 66, -36, -STRIP - 16),
      { fontSize: 22 },
    ),
  ]),

  "fight/fight_scene/error_modal": dialog({ width: 786, height: 246 }, [
    inset(at(32, 30, 722, 110)),
    paragraph(at(48, 30, 690, 110), MESSAGE, { text: "fight_scene_error", align: "centre" }),
    answers([
      answer("neutralButton", "btn_left", "fight_quit"),
      answer("positiveButton", "btn_middle", "fight_restart"),
      answer("neutralButton", "btn_right", "fight_scene_error_btn"),
    ]),
  ]),
};
