/*
 * Turns one listed point into a row of the mission list. Gates and dialogues are handled first and
 * return early; whatever is left is titled by its uid and treated as a mission. The parts that a
 * kind of point needs are unhidden or filled here, and the caller connects the click.
 */
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { PointType } from "#game_core/model/enums";
import { textOf } from "../../core/l10n/get_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { RawString } from "../../core/l10n/raw_string";
import { game } from "../../globals";
import type { ListedPoint } from "./list_points";

const MOST_SPEAKERS = 3;

export function makePointRow({ point, passed }: ListedPoint): ImageButton {
  const row = loadLayout("ui:campaign/mission_list_row.json", ImageButton);
  const title = row.requireChild("title", Label);
  if (point.type === PointType.Gate) {
    const rank = point.conditions.accountLvl;
    // A passed gate stays open whatever the level. Otherwise the rank itself is enough: rank 5
    // opens at account level 5, not at 4.
    const isOpen = passed !== undefined || rank <= game.Profile.getAccountLvl();
    title.setText(new RawString(textOf(`campaign_gate_${isOpen ? "opened" : "closed"}_header`)));
    if (isOpen) return row;
    const note = row.requireChild("note", Label);
    note.setText(new LocalizedVariableString("campaign_gate_closed_text", { acc_lvl: rank }));
    row.setEnabled(false);
    return row;
  }
  if (point.type === PointType.Dialogue) {
    title.setText(new RawString(speakersOf(point).join(", ")));
    row.requireChild("talk", Image).setHidden(false);
    return row;
  }
  title.setText(new RawString(textOf(point.uid)));
  const mission = game.MissionsDatabase.getMission(point.missionUid ?? "");
  // Without a mission record the row keeps just its title, with no price or stars filled in.
  if (!mission) return row;
  row.requireChild("price", Widget).setHidden(false);
  row.requireChild("cost", Label).setText(mission.energyCost);
  row.requireChild("stars", Widget).setHidden(false);
  // With 2 fights and 1 earned star, star 1 is lit, star 2 is dark and any later one is hidden.
  for (let star = 1; star <= Mission.MaxStars; star++) {
    const isLit = star <= (passed?.earnedStarsAmount ?? 0);
    const picture = row.requireChild(`star_${star}`, Image);
    picture.setHidden(star > mission.fights.length);
    picture.setBitmap(`textures_ui:ico_map_mission_star_${isLit ? "on" : "off"}`);
  }
  return row;
}

/** A talk has no name of its own: who is in it tells it from others. */
function speakersOf({ dialogues }: Point): string[] {
  // A dialogue without a record adds no phrases.
  const phrases = dialogues.flatMap(
    ({ dialogueId }) => game.DialogsDatabase.getDialog(dialogueId)?.getPhrases() ?? [],
  );
  // The set works on the translated names, so a speaker counts once however often he talks, and
  // the order of first speech is kept for the cut below.
  const names = new Set(phrases.map(({ speakerNameKey }) => textOf(speakerNameKey)));
  return [...names].slice(0, MOST_SPEAKERS);
}
