// Before a fight: tells the most pressing thing about the team, such as a hero who is in training.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { CAUTION, GAIN, LOSS } from "../tones";
import type { AvatarState } from "./hero_state";

const RED = { icon: "red", color: LOSS };
const GREEN = { icon: "green", color: GAIN };
const YELLOW = { icon: "yellow", color: CAUTION };

/** The most pressing first. */
const NOTICES = [
  { reason: "DisabledHero", state: "disabled", text: "hero_disabled_notification", ...RED },
  { reason: "Training", state: "training", text: "hero_training_notification_red", ...RED },
  {
    reason: "ReadyForTraining",
    state: "ready_for_training",
    text: "hero_training_notification_green",
    ...GREEN,
  },
  { reason: "LevelCap", state: "level_cap", text: "hero_training_notification_yellow", ...YELLOW },
] as const;

export type HeroStateReason = (typeof NOTICES)[number]["reason"];

export class HeroStateBanner {
  /** For the owner to place. Its tag is the place in the team of the hero whom it means. */
  readonly widget = loadLayout("ui:campaign/mission_info/train_notification.json", Button);
  private reason: HeroStateReason | undefined;

  /** Takes the heroes' states in the team's order; cheap enough for every frame. */
  show(states: readonly AvatarState[]): HeroStateReason | undefined {
    const { widget } = this;
    const notice = NOTICES.find(({ state }) => states.includes(state));
    widget.setHidden(!notice);
    widget.setTag(notice && states.indexOf(notice.state));
    if (notice && notice.reason !== this.reason) {
      widget.requireChild("icon", Image).setBitmap(`textures_ui:icons/ico_ind_${notice.icon}`);
      const label = widget.requireChild("text", Label);
      label.setText(new LocalizedString(notice.text));
      label.setFontColor(notice.color);
    }
    this.reason = notice?.reason;
    return this.reason;
  }
}
