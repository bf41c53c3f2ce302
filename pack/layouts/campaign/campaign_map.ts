// What stands on the map of an act: its story, its points, the player's team.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { asNeeded, at, fullScreen, item, on, pin, whole } from "../kit/placing";
import { body, GOLD, heading, inRow, line, number, wrapped } from "../kit/texts";
import {
  button,
  column,
  frame,
  group,
  icon,
  picture,
  pictureButton,
  ribbon,
  row,
} from "../kit/widgets";

/** The rings of a gate, of which the program turns the outer one. */
function gate(state: "visited" | "locked" | "available", inner: readonly WidgetNode[]): WidgetNode {
  const ring: AssetId = `textures_ui:map/gate_ring_${state === "available" ? "open" : state}`;
  return group(
    whole,
    [...inner, icon(pin("centre", 136, 136), ring, { name: `${state}_gate_circle` })],
    { name: `${state}_gate`, hidden: true },
  );
}

const inMiddle = (size: number) => pin("centre", size, size);

const MEDAL = inMiddle(104);

const ARROW = { width: "0.1203vh", height: "0.106vh" } as const;

/** As high as its text. */
const story = frame(on(0.94, 0.28, 460, 200, [1, 0]), "textures_ui:frames/fr_panel", {
  name: "description_bg",
  margins: { left: 30, right: 30, top: 18, bottom: 24 },
  layout: { __class: "engine.ui.VerticalLayout", item_spacing: 6 },
  vsize_policy: 1,
  children: [
    wrapped(heading(27, GOLD), 0.88, { name: "arc_name" }),
    wrapped(body(19), 0.88, { name: "arc_description" }),
  ],
});

export const layouts: Layouts = {
  "campaign/map/arc_info": group(fullScreen, [
    // It ends in the middle of the screen; a narrow one cuts it at the left.
    picture(on(0.5, 0, 700, 768, [1, 0]), undefined, { name: "arc_image" }),
    picture(on(0.5, 0, 60, 768, [0.1, 0]), "textures_ui:map/illustration_edge"),
    // The program hangs the story on this low box, so that it stays above the beginning of the road.
    group({ origin: { x: 0, y: 62 }, ...item("1.04vw", 80) }, [story]),
  ]),

  "campaign/map/next_arc": group(item(480, 620), [
    // The program mirrors it: darkest at the map's end.
    picture(on(0.5, 0.5, "0.7vw", "1vh"), "textures:ui/campaign_map/arc_info/hl_map_shadow_left", {
      name: "shading",
    }),
    group(at(0, 84, 480, 424), [], { name: "card_box" }),
    ribbon(480, { name: "next_arc_name" }),
    button("positiveButton", "btn_next_arc", "pvp_pve_campaign_continue", at(120, 522, 240, 62), {
      fontSize: 25,
    }),
  ]),

  // The program mirrors it for a gate on the right.
  "campaign/map/gate_arrow": group(on(0.97, 1, ARROW.width, ARROW.height, [1, 1]), [
    {
      ...pictureButton(
        "btn",
        on(0.5, 0.5, ARROW.width, ARROW.height),
        "textures:ui/campaign_map/icon_navig_glow",
      ),
      style: "fit",
    },
  ]),

  // Notices stand 69 points above or below its middle.
  "campaign/map/map_point": group(at(0, 0, 188, 140), [
    // At its own size, so that the program can dim it.
    { __class: "engine.ui.Image", name: "island", ...pin("centre", 188, 164, 0, 10) },
    icon(pin("centre", 96, 32, 0, 30), "textures_ui:map/vortex_dark", { name: "vortex_black" }),
    icon(inMiddle(64), "textures_ui:map/point_dark", { name: "point_black" }),
    group(
      whole,
      [
        icon(inMiddle(164), "textures_ui:map/vortex_gold", { name: "vortex_yellow" }),
        icon(MEDAL, "textures_ui:map/point_gold", { name: "point_icon" }),
      ],
      { name: "available_block", hidden: true },
    ),
    icon(MEDAL, "textures_ui:campaign_map/map_dialogue_generic", {
      name: "ico_dialog",
      hidden: true,
    }),
    group(
      pin("top", 112, 30, 0, -4),
      [
        frame(whole, "textures_ui:frames/fr_inset"),
        row({ ...pin("centre", 100, 28), hsize_policy: 1 }, 3, [
          icon({ ...at(0, 0, 22, 22), vsize_policy: 4 }, "textures_ui:icons/ico_power"),
          inRow(number(17), { name: "power_lbl" }),
        ]),
      ],
      { name: "power_block", hidden: true },
    ),
    row({ ...pin("bottom", 105, 36, 0, 2), hsize_policy: 1 }, 0, [], {
      name: "stars",
      hidden: true,
    }),
    gate("visited", [icon(MEDAL, "textures_ui:map/point_done")]),
    gate("locked", [icon(MEDAL, "textures_ui:map/point_locked")]),
    gate("available", [
      icon(inMiddle(96), "textures_ui:map/gate_light", { name: "available_gate_point" }),
    ]),
  ]),

  "campaign/map/team_icons": frame(
    { origin: { x: 6, y: 62 }, ...asNeeded },
    "textures_ui:frames/fr_panel_plain",
    {
      margins: { left: 10, right: 10, top: 10, bottom: 10 },
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 4 },
      children: [
        column(asNeeded, 4, [], { name: "avatars_block" }),
        group(item(128, 38), [
          frame(whole, "textures_ui:frames/fr_inset"),
          icon(on(0, 0.5, 28, 28, [-0.2, 0.5]), "textures_ui:icons/ico_power"),
          line(at(36, 0, 86, 36), number(21), {
            name: "power_lbl",
            align: "centre",
          }),
        ]),
      ],
    },
  ),
};
