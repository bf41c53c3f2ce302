/*
 * Checks the wording of values in a stats table and the rows it lists as items change. Each use of
 * `newTable` mounts bare layout parts for the column, name and value, then makes a fresh table, so
 * no rows carry over between cases.
 */
import { expect, test } from "vitest";
import { startTestStage } from "#engine/testing/test_stage";
import type { Label } from "#engine/ui/label";
import { part } from "../../../testing/test_layouts";
import { StatsTableWidget } from "./stats_table_widget";

function newTable(): StatsTableWidget {
  startTestStage().mount("ui", {
    "items/stats_column.json": part("Widget", ""),
    "items/stat_name.json": part("Label", ""),
    "items/stat_value.json": part("Label", ""),
  });
  return new StatsTableWidget();
}

const stats = (values: Record<string, number>) => new Map(Object.entries(values));

// Undefined and 0 both give a dash, but 0.5 armor still counts as a value and reads "+0". The
// attack of -2.5 reads "-3": whole numbers go down, not towards zero.
test.each([
  ["health", undefined, "-"],
  ["health", 0, "-"],
  ["health", 120.7, "+120"],
  ["armor", 0.5, "+0"],
  ["critical", 0.125, "+13%"],
  ["dam_alien", 0.145, "+14%"],
  ["attack_speed", 0.25, "+0.3"],
  ["rage_income", 5, "+5.0"],
  ["attack_speed_speedup", 1.5, "+1"],
  ["attack", -2.5, "-3"],
])("%s of %s reads %s", (statId, value, text) => {
  expect(newTable().__formatValue(statId, value)).toBe(text);
});

test("further rows come and go with the items, and keep their places meanwhile", () => {
  const table = newTable();
  // The six mandatory stats come first, so `slice(6)` leaves the further rows.
  const furtherValues = (column: number) =>
    table
      .getValuesWidget(column)
      ?.getChildren()
      .slice(6)
      .map((cell) => (cell as Label).getText());
  table.showStats(stats({ dodge: 1, dam_tech: 0.1 }));
  // `dodge` goes, `dam_tech` stays ahead of the new `armor`, and `health` has its row already: 6 +
  // 2 = 8 names.
  table.showStats(stats({ armor: 2 }), stats({ dam_tech: 0.2, health: 5 }));
  expect(table.getVisibleStats().slice(6)).toEqual(["dam_tech", "armor"]);
  expect(table.getNamesWidget().getChildrenCount()).toBe(8);
  expect([furtherValues(0), furtherValues(1)]).toEqual([
    ["-", "+2"],
    ["+20%", "-"],
  ]);
  table.showStats(stats({ armor: 3 }));
  expect([furtherValues(0), furtherValues(1)]).toEqual([["+3"], undefined]);
});
