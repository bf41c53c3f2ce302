// What many screens share: ids of pictures that follow from the game's data, places of widgets, power labels.
import { engine } from "#engine/globals";
import type { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { FightInfo } from "#game_core/campaign/fight_info";
import type { Point as CampaignPoint } from "#game_core/campaign/point";
import type { ItemDescription } from "#game_core/items/item_description";
import { MissionDifficulty, PointType } from "#game_core/model/enums";
import type { AttributeMap } from "#game_core/model/units/attribute";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { LocalizedString } from "../../core/l10n/localized_string";
import { game } from "../../globals";
import { EffectChangeNumber } from "./numbers/effect_change_number";
import { NumberFormatter } from "./numbers/number_formatter";
import { CAUTION, GAIN, LOSS } from "./tones";

const ARC_COUNT = 8;
/** Seconds of one swelling and shrinking of a widget that a tutorial points at. */
const HIGHLIGHT_S = 1.75;

export class Utils {
  static getArcImage(arcUid: string): string {
    return `textures_ui:content/arcs/${arcUid}_img`;
  }

  static getArcTopImage(arcUid: string): string {
    return `textures_ui:content/arcs/${arcUid}_img_small1`;
  }

  static getArcBottomImage(arcUid: string): string {
    return `textures_ui:content/arcs/${arcUid}_img_small2`;
  }

  static getArcMapImage(arcUid: string): string {
    const number = Number.parseInt(arcUid.slice(arcUid.indexOf("arc") + 3), 10);
    return `arcs_arc0${number}_map:map_arc_illustration_${number}`;
  }

  static getHeroModelResId(pictureId: string): string {
    return `textures_ui:content/${pictureId}_hd`;
  }

  static getItemResId(item: ItemDescription): string {
    return `textures_ui_items:${item.iconResourceId}`;
  }

  static getDialoguesSpeakerImage(speakerId: string): string {
    return `textures:ui/dialogs/speakers_icons/${speakerId}`;
  }

  static getDefaultVertexShaderFilename(): string {
    return `common:shaders/generic_vert_${platform.isNative ? "native" : "web"}.vsh`;
  }

  static getFightBackgroundImage(fight: FightInfo): string | undefined {
    return findInArcs("fight", fight.getFightBackgroundResId());
  }

  static getDialogueBackgroundImage(backgroundId: string): string | undefined {
    return findInArcs("fight", backgroundId);
  }

  static getMobAvatar(iconId: string): string | undefined {
    return findInArcs("map", iconId);
  }

  /** Nothing for gates, which have a look of their own. */
  static getCampaignPointImage(arcUid: string, point: CampaignPoint): string | undefined {
    const find = (icon: string) =>
      findInArcs("map", `points/${icon}`) ?? `arcs_${arcUid}_map:points/${icon}`;
    if (point.type === PointType.Mission) {
      const mission = game.MissionsDatabase.getMission(point.missionUid ?? point.uid);
      return mission && find(mission.iconResId);
    }
    if (point.type !== PointType.Dialogue) return undefined;
    return point.iconResId
      ? find(point.iconResId)
      : "textures_ui:campaign_map/map_dialogue_generic";
  }

  static getItemName(item: ItemDescription): string {
    const keys = item.nameKey.split(";").reverse();
    return keys.map((key) => new LocalizedString(key.trim())).join(" ");
  }

  /** The variables of ability descriptions. */
  static collectHeroStats(attributes: AttributeMap): { ability_power: number } {
    return { ability_power: attributes.get("ability_power")?.eval() ?? 0 };
  }

  /** Top left corner on the screen, y down; scale and rotation do not count. */
  static getWidgetScreenCoord(widget: Widget | undefined): Point {
    const place = { x: 0, y: 0 };
    for (let at = widget; at; at = at.getParent()) {
      const { x, y } = at.getOrigin();
      place.x += x;
      place.y += y;
    }
    return place;
  }

  static getWidgetOriginByScreenCoord(widget: Widget | undefined, point: Point): Point {
    if (!widget) return { x: 0, y: 0 };
    const own = Utils.getWidgetScreenCoord(widget);
    return { x: point.x - own.x, y: point.y - own.y };
  }

  /** From y down to y up and back. */
  static invrtYAxis(y: number): number {
    return Math.abs(y - units.map("1vh"));
  }

  /**
   * Shows the player's power, or the enemies' when inverted, in the colour of his chances. From an old
   * power the number counts to the new one.
   */
  static formatPowerLabel(
    label: Label,
    teamPower: number,
    enemiesPower: number,
    invert = false,
    oldPower = 0,
  ): void {
    const chances = game.services.powerCalculator.compareTeamPowers(teamPower, enemiesPower);
    const isEasy = chances === MissionDifficulty.Easy;
    label.setFontColor(isEasy ? GAIN : chances === MissionDifficulty.Hard ? LOSS : CAUTION);
    const power = invert ? enemiesPower : teamPower;
    const { numberToStringWithSpace } = NumberFormatter;
    if (oldPower && oldPower !== power) {
      new EffectChangeNumber(label, oldPower, power, numberToStringWithSpace).start();
    } else label.setText(numberToStringWithSpace(power));
  }

  /** The widget swells and shrinks for as long as it exists. */
  static setTutorialScaleAnimation(widget: Widget, largest = 1.15): void {
    const growth = largest - 0.9;
    let elapsedS = 0;
    widget.setScale(0.9);
    widget.__updateSelf = (dt) => {
      elapsedS = Math.min(elapsedS + dt, HIGHLIGHT_S);
      const t = (2 * elapsedS) / HIGHLIGHT_S;
      widget.setScale(t < 1 ? 0.9 + growth * t : largest - growth * (t - 1));
      if (elapsedS === HIGHLIGHT_S) elapsedS = 0;
    };
  }
}

/** A picture may lie in the bundle of an earlier arc than the one on show. */
function findInArcs(kind: "map" | "fight", name: string): string | undefined {
  for (let arc = 0; arc < ARC_COUNT; arc++) {
    const id = `arcs_arc0${arc}_${kind}:${name}`;
    if (engine.assets.getPictureUrl(id)) return id;
  }
  return undefined;
}
