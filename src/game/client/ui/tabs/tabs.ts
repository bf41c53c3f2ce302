// A strip of up to five tabs of equal width, one of which is the active one. What a tab shows is the screen's.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Frame } from "#engine/ui/frame";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Length } from "#engine/units";
import type { Color } from "#platform/geometry";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { TextKey } from "../../../l10n/strings";

const ACTIVE: Color = { r: 255, g: 255, b: 255, a: 255 };
const INACTIVE: Color = { r: 223, g: 228, b: 255, a: 255 };
/** Px of a tab's width that its caption leaves free. */
const CAPTION_MARGIN = 24;

export interface Tab<Id> {
  id: Id;
  caption: TextKey;
  /** The button's name in place of "btn1", "btn2" and so on. */
  name?: string;
  /** It is there, but the others share its room. */
  isHidden?: boolean;
}

export class Tabs<Id> {
  readonly root = loadLayout("ui:shared/bookmarks.json");
  /** The player has pressed a tab that was not the active one; it is by now. */
  readonly selected = new Event<[id: Id]>("Tabs.selected");
  private readonly buttons = new Map<Id, Button>();
  private activeId: Id | undefined;

  /** The first tab is the active one. */
  constructor(tabs: readonly Tab<Id>[], width?: Length) {
    if (width) this.root.setWidth(width);
    for (const button of this.root.getChildren()) button.setHidden(true);
    const shown = tabs.filter(({ isHidden }) => !isHidden).length;
    const captionWidth = this.root.getWidth() / shown - CAPTION_MARGIN;
    tabs.forEach(({ id, caption, name, isHidden = false }, index) => {
      const button = this.root.requireChild(`btn${index + 1}`, Button);
      button.setHidden(isHidden);
      button.setSizeFromParent(1 / shown, 1);
      if (name) button.setName(name);
      const label = button.requireChild("lbl", Label);
      label.setWidth(captionWidth);
      label.setTextWidth(captionWidth);
      label.setText(new LocalizedString(caption));
      button.onClicked.connect(() => this.press(id));
      this.buttons.set(id, button);
    });
    if (tabs[0]) this.setActive(tabs[0].id);
  }

  getActive(): Id | undefined {
    return this.activeId;
  }

  /** Changes the looks only: `selected` is not notified. */
  setActive(activeId: Id): void {
    this.activeId = activeId;
    for (const [id, button] of this.buttons) {
      const isActive = id === activeId;
      const plate = `textures_ui:frames/fr_tab_${isActive ? "on" : "off"}`;
      button.requireChild("plate", Frame).setBitmap(plate);
      button.requireChild("active_line", Image).setHidden(!isActive);
      button.requireChild("lbl", Label).setFontColor(isActive ? ACTIVE : INACTIVE);
    }
  }

  getButton(id: Id): Button {
    const button = this.buttons.get(id);
    if (!button) throw new Error(`There is no tab '${id}'`);
    return button;
  }

  /** A red dot with the number on the first tab; none for 0. */
  setBadge(count: number): void {
    this.root.requireChild("notif_bg", Image).setHidden(count <= 0);
    this.root.requireChild("lbl_notif", Label).setText(String(count));
  }

  private press(id: Id): void {
    if (id === this.activeId) return;
    this.setActive(id);
    this.selected.notify(id);
  }
}
