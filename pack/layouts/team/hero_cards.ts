// What tells of one hero or one enemy at length.
import type { Layouts } from "../kit/layouts";
import { part, whole } from "../kit/placing";
import { body, DIM, GOLD, heading, inRow, wrapped } from "../kit/texts";
import { column, frame, group, row } from "../kit/widgets";

/** An item of a column, as wide as the column. */
const fullWidth = (height: number) =>
  ({ size: { width: 400, height }, hsize_policy: 4, vsize_policy: 3 }) as const;

export const layouts: Layouts = {
  "team/hero_ability": group(whole, [
    frame(whole, "textures_ui:frames/fr_panel"),
    {
      __class: "engine.ui.ScrollWidget",
      name: "scroll",
      ...part(0.055, 0.045, 0.915, 0.91),
      mode: 2,
      children: [
        column(
          { ...part(0, 0, 0.97, 0), vsize_policy: 1 },
          16,
          [
            column({ ...fullWidth(160), vsize_policy: 1 }, 0, [], { name: "ability_block" }),
            row(fullWidth(66), 18, [inRow(heading(22, GOLD), { text: "synergy" })], {
              name: "synergy_block",
              hidden: true,
            }),
            wrapped(body(18, DIM), 1, { name: "story" }),
          ],
          { name: "content" },
        ),
      ],
    },
  ]),
};
