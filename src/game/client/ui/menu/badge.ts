import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { NotificationSection } from "../../../core/profile/profile_notifications";
import { game } from "../../../globals";

/** The holder's red dot "notif_bg" counts the section's news on the label of that name; without any it hides. */
export function showBadge(holder: Widget, labelName: string, section: NotificationSection): void {
  const count = game.Profile.getNotifications().getCount(section);
  holder.requireChild("notif_bg", Widget).setVisible(count > 0);
  if (count > 0) holder.requireChild(labelName, Label).setText(String(count));
}
