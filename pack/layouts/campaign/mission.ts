// A mission before, between and after its fights.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { across, at, fullScreen, item, on, part, pin, strip, whole } from "../kit/placing";
import { body, heading, inRow, LOSS, line, number } from "../kit/texts";
import { button, costButton, frame, group, icon, picture, row } from "../kit/widgets";

/** One of the dark fields in which the preview is ordered; x and width in shares of the screen. */
function field(
  x: number,
  width: number,
  top: number,
  height: number,
  children: readonly WidgetNode[],
): WidgetNode {
  return group(strip(x, width, 1024 * width, top, height), [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    ...children,
  ]);
}

const caption = (text: string, width = 240) => line(at(24, 11, width, 32), heading(19), { text });

/** At the right end of a field's caption. */
const power = (name: string, look = number(21)) =>
  row({ ...pin("top right", 170, 34, -38, 10), hsize_policy: 1 }, 6, [
    icon({ ...item(30, 30), vsize_policy: 4 }, "textures_ui:icons/ico_power"),
    inRow(look, { name }),
  ]);

function reward(top: number, sign: AssetId, name: string): WidgetNode {
  return group(at(26, top, 220, 60), [
    icon(at(0, 5, 50, 50), sign),
    line(at(62, 8, 150, 44), number(26), { name }),
  ]);
}

/** Stands in for its button while that is locked. */
function locked(name: string, text: string, place: ReturnType<typeof pin>): WidgetNode {
  const { width } = place.size;
  const lock = "textures_ui:btn_lock";
  return {
    ...button("neutralButton", name, text, place, { hidden: true, fontSize: 22 }),
    states: { normal: lock, pressed: lock, disabled: lock },
    text_width: width - 100,
    children: [icon(at(12, 13, 34, 34), "textures_ui:icons/ico_padlock", { name: "icon" })],
  } as WidgetNode;
}

const FIGHT = pin("bottom right", 230, 64, -14, -12);
const AUTOFIGHT = pin("bottom right", 210, 64, -258, -12);

export const layouts: Layouts = {
  "campaign/mission_info/mission_preview": group(
    fullScreen,
    [
      { __class: "engine.ui.Button", name: "touch_swallower", ...whole },
      group(
        whole,
        [
          picture(whole, "textures:ui/frames/frame_darkening_90"),
          group(across(0.56, 573, 56, { down: 12 }), [
            frame(whole, "textures_ui:frames/fr_ribbon"),
            line(on(0.5, 0.39, 480, 42), heading(27), { name: "mission_name", align: "centre" }),
          ]),
          field(0.02, 0.29, 82, 222, [
            caption("mission_preview_fixed_rewards"),
            reward(56, "textures_ui:ico_soft", "soft_reward_lbl"),
            reward(132, "textures_ui:ico_reputation", "exp_reward_lbl"),
          ]),
          field(0.32, 0.66, 82, 222, [
            caption("mission_preview_potential_rewards"),
            row({ ...pin("bottom", 600, 150, 0, -22), hsize_policy: 1 }, 14, [], {
              name: "items_reward_block",
            }),
          ]),
          // The row of enemies is made by the program, around 0.53 of the height.
          field(0.02, 0.96, 314, 148, [
            caption("mission_preview_enemies"),
            power("enemy_power_lbl"),
          ]),
          field(0.02, 0.47, 472, 204, [caption("mission_preview_consumables")]),
          field(0.5, 0.48, 472, 166, [
            caption("mission_preview_heroes", 150),
            power("heroes_power_lbl"),
          ]),
        ],
        { name: "background" },
      ),
      group(on(0.02, 472 / 768, "0.47vw", 190, [0, 0]), [], { name: "consumables_block" }),
      picture(on(0.255, 0.778, 160, 172, [1.32, 0.5]), "textures_ui:hl_tutorial", {
        name: "consumable_hl",
        hidden: true,
      }),
      row(
        {
          size: { width: "0.36vw", height: "0.0606vw" },
          anchor: { parent: { x: 0.74, y: 574 / 768 }, self: { x: 0.5, y: 0.5 } },
          hsize_policy: 1,
          vsize_policy: 3,
        },
        10,
        [],
        { name: "heroes_list" },
      ),
      costButton(
        "neutral",
        "btn_autofight",
        "mission_preview_btn_autofight",
        "textures_ui:icons/ico_energy",
        AUTOFIGHT,
        { fontSize: 23 },
      ),
      locked("btn_autofight_locked", "mission_preview_btn_autofight", AUTOFIGHT),
      costButton(
        "positive",
        "btn_fight",
        "mission_preview_btn_fight",
        "textures_ui:icons/ico_energy",
        FIGHT,
        { fontSize: 25 },
      ),
      locked("btn_fight_locked", "mission_preview_btn_fight", FIGHT),
    ],
    { name: "root" },
  ),

  "campaign/mission_info/mission_progress": group(
    fullScreen,
    [
      {
        ...group(
          part(0, 0, 0.5, 0.62),
          [
            {
              ...picture(part(0, 0, 0.8, 1), "textures_ui:frames/fr_soft_shade", {
                name: "gradient",
              }),
              anchor: { parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } },
            },
          ],
          { name: "background" },
        ),
        anchor: { parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } },
      },
      group(
        on(0.5, 0.46, "0.44vw", 330),
        [
          line(across(1, 440, 56, { down: 20 }), heading(38), {
            text: "mission_progress_victory",
            align: "centre",
          }),
          icon(pin("bottom", 96, 96, 0, -8), "textures_ui:ico_map_mission_star_on", {
            name: "star_icon",
            hidden: true,
          }),
        ],
        { name: "info_block" },
      ),
      button(
        "positiveButton",
        "btn_fight",
        "mission_progress_btn_fight",
        pin("bottom right", 290, 68, -14, -12),
        { fontSize: 24 },
      ),
    ],
    { name: "root" },
  ),

  "campaign/mission_info/train_notification": {
    __class: "engine.ui.Button",
    ...item(330, 46),
    children: [
      frame(whole, "textures_ui:frames/fr_inset"),
      icon(at(10, 7, 32, 32), "textures_ui:icons/ico_ind_red", { name: "icon" }),
      line(at(52, 4, 266, 37), heading(17, LOSS), { name: "text" }),
    ],
  },

  "campaign/mission_result/header": group(item(560, 110), [
    line(at(0, 0, 560, 54), heading(36), { text: "mission_finished_header" }),
    line(at(0, 58, 560, 40), body(23), { text: "mission_finished_container_instruction" }),
  ]),
};
