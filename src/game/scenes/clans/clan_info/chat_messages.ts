// The messages of a chat as balloons, each as large as its text needs.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Message } from "#game_core/clans/message";
import type { PlayerProfile } from "#game_core/model/player/player_profile";
import type { Size } from "#platform/geometry";
import { layoutText } from "#platform/text/text_layout";
import { ScrollList } from "../../../client/ui/lists/scroll_list";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LoadAvatar } from "../../../client/ui/players/load_avatar";
import { game } from "../../../globals";

/**
 * The two layouts also serve as keys of `samples`, so `layoutOf` picks both the layout to load and
 * the sample to measure with.
 */
const OWN = "ui:clans/chat_message_current_player.json";
const OTHERS = "ui:clans/chat_message.json";
const WIDEST_TEXT = "0.5vw";
/** Px that the admin's mark and the gaps take in a balloon's first line. */
const HEAD_GAPS = 46;

export interface ChatLine {
  message: Message;
  sender: PlayerProfile;
  isAdmin: boolean;
}

export class ChatMessages {
  /**
   * The callbacks read `samples`, which is set after this field. That works because they look it
   * up when called, and the list has no lines before `show`.
   */
  readonly list = new ScrollList<ChatLine>({
    makeCell: (line) => this.buildRow(line),
    cellSize: (line) => ({ height: this.measure(line).balloon.height }),
    spacing: 8,
    padding: 4,
  });
  /** Never shown: they lend their fonts and their margins around the text. */
  private readonly samples = { [OWN]: loadLayout(OWN), [OTHERS]: loadLayout(OTHERS) };

  /** Oldest first. A reader who is at the end stays there. */
  show(lines: readonly ChatLine[], saveOffset: boolean): void {
    // Must be read before `setItems`, since new lines change the range. Within 1 px of the end
    // counts as being there.
    const isAtEnd = this.list.scrolled >= this.list.getRange().y - 1;
    this.list.setItems(lines);
    // Infinity stands for the end, however long the list has become. Only a reader further up,
    // with `saveOffset` set, is left where he is.
    if (isAtEnd || !saveOffset) this.list.scrollTo(Number.POSITIVE_INFINITY);
  }

  /**
   * Used for the cell's height and again in `buildRow`, so the cell and its balloon agree.
   */
  private measure(line: ChatLine): { text: Size; balloon: Size } {
    const sample = this.samples[layoutOf(line)];
    const label = (name: string) => sample.requireChild(name, Label);
    const text = sizeIn(label("text"), line.message.text, units.map(WIDEST_TEXT));
    let { width } = text;
    if (layoutOf(line) === OTHERS) {
      // The time may be a localized string, but the measuring needs plain text.
      const age = String(NumberFormatter.sentAt(line.message.sentAt));
      const head =
        sizeIn(label("name"), line.sender.name).width + sizeIn(label("sent_at"), age).width;
      // The first line must fit too: a text of 40 px under a name of 90 and a time of 30 still
      // gets 90 + 30 + 46 = 166 px.
      width = Math.max(width, head + HEAD_GAPS);
    }
    // The sample's size less its label's is the margin, and the text's size is added to it. With a
    // sample 300 px wide, a label of 200 and a text of 120, the balloon is 100 + 120 = 220 px
    // wide.
    const balloon = {
      width: sample.getWidth() - label("text").getWidth() + width,
      height: sample.getHeight() - label("text").getHeight() + text.height,
    };
    return { text, balloon };
  }

  private buildRow(line: ChatLine): Widget {
    const { message, sender, isAdmin } = line;
    const sizes = this.measure(line);
    const balloon = loadLayout(layoutOf(line));
    const text = balloon.requireChild("text", Label);
    const background = balloon.requireChild("background", Widget);
    // The background changes by as much as the balloon does. It has to come before the balloon's
    // own `setSize`, because it reads the size the balloon still has from its layout.
    background.setSize(
      background.getWidth() + sizes.balloon.width - balloon.getWidth(),
      background.getHeight() + sizes.balloon.height - balloon.getHeight(),
    );
    balloon.setSize(sizes.balloon);
    text.setSize(sizes.text);
    text.setText(message.text);
    // The player's own layout is not asked for these children, and `measure` leaves them out by
    // the same test.
    if (layoutOf(line) === OTHERS) {
      balloon.requireChild("name", Label).setText(sender.name);
      balloon.requireChild("ico_admin", Image).setVisible(isAdmin);
      balloon.requireChild("sent_at", Label).setText(NumberFormatter.sentAt(message.sentAt));
      LoadAvatar(balloon.requireChild("avatar", Image), sender.avatarUrl);
    }
    const row = new Widget();
    row.addChild(balloon);
    return row;
  }
}

function layoutOf({ sender }: ChatLine) {
  return sender.id === game.PlayerEntity.id ? OWN : OTHERS;
}

/** With a px to spare, so that the label breaks its lines where they were measured. */
function sizeIn(label: Label, text: string, widest?: number): Size {
  // The label must have a text style; its font is what makes the measured size match the drawn
  // one.
  const { font_id, font_size } = label.getTextStyle()!;
  // Without `widest`, as for the name and the time, no limit is passed on.
  const { width, height } = layoutText(font_id, font_size, text, widest);
  return { width: Math.ceil(width) + 1, height: Math.ceil(height) };
}
