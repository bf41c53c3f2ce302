// Loads and sends a clan's messages. A node of the scene while the chat is shown: so long its input box is there
// and its timer runs.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Event } from "#engine/events/event";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { Message } from "#game_core/clans/message";
import { Sound } from "#game_core/model/enums";
import type { MessagesAnswer } from "#game_core/proto/api";
import { SceneNode } from "#platform/nodes/scene_node";
import { ClansWorkflow } from "../../../client/meta/clans/clans_workflow";
import type { TextField } from "../../../client/ui/text_field";
import { Lifetime } from "../../../core/navigation/lifetime";
import { readAll } from "../clan_screen";

const RELOAD_SECONDS = 15;
const LOADER_DEGREES_PER_S = 100;

export class ClanChat extends SceneNode {
  /** Newest first. */
  readonly onMessages = new Event<[messages: Message[], saveOffset: boolean]>("chat.messages");
  readonly onRefused = new Event<[answer: MessagesAnswer]>("chat.refused");
  readonly onSendFailed = new Event("chat.sendFailed");
  private readonly clans = ClansWorkflow.shared();
  /**
   * `onExit` ends it for good, so `onEnter` puts a fresh one in its place before starting the
   * timer.
   */
  private whileShown = new Lifetime();
  private isFirstLoad = true;
  /** A row of refused reloads is told once. */
  private wasRefused = false;

  constructor(
    private readonly clanId: number,
    private readonly tab: Widget,
    private readonly __chatInpup: TextField,
  ) {
    super();
    // As a child, the input box enters and leaves together with the chat.
    this.addChild(__chatInpup);
    __chatInpup.onReturn = () => this.send();
    tab.requireChild("button_enter", Button).onClicked.connect(() => this.send());
    const loader = tab.requireChild("loading", Widget);
    // Turns the loader a little each frame, whether or not it is visible; the remainder keeps the
    // angle below 360.
    loader.__updateSelf = (dt) =>
      loader.setRotationDeg((loader.getRotationDeg() + LOADER_DEGREES_PER_S * dt) % 360);
  }

  override onEnter(): void {
    super.onEnter();
    this.whileShown = new Lifetime();
    this.whileShown.every(RELOAD_SECONDS, () => this.load(), "refresh_chat");
    // Loads at once instead of leaving the chat empty until the timer fires. This is the one load
    // that asks for the focus.
    this.load({ isOpening: true });
  }

  override onExit(): void {
    this.whileShown.end();
    super.onExit();
  }

  /** Later ones leave the focus alone: on a phone it opens the keyboard, over what is being read. */
  private load({ isOpening = false } = {}): void {
    // Copied before it is cleared, as the answer comes later. A reload that starts in the meantime
    // no longer counts as the first, nor does one after a refused first load.
    const { isFirstLoad } = this;
    this.isFirstLoad = false;
    this.clans.getMessages(this.clanId, undefined, (answer) => {
      if (isFirstLoad) new AudioPlayer(Sound.MessageSent).play();
      if (answer.success)
        this.show(answer.messages, { saveOffset: !isFirstLoad, focus: isOpening });
      else if (!this.wasRefused) this.onRefused.notify(answer);
      // A success clears the mark, so the next refusal is told again: refused, refused, loaded,
      // refused makes two notices.
      this.wasRefused = !answer.success;
    });
  }

  private send(): void {
    const input = this.__chatInpup;
    // The box is disabled while a message is on its way, which stops a second press of return from
    // sending it twice. Text of nothing but spaces is not sent; other text goes out untrimmed.
    if (!input.enabled || !input.text.trim()) return;
    this.setSending(true);
    const onAnswer = (answer: MessagesAnswer) => {
      new AudioPlayer(Sound.MessageSent).play();
      this.setSending(false);
      // Unlike a refused reload, each refused message is told. Returning here leaves the text in
      // the box for another try.
      if (!answer.success) return this.onRefused.notify(answer);
      input.text = "";
      this.show(answer.messages, { saveOffset: false, focus: true });
    };
    // The last callback is for a call that brings no answer. It has to unlock the input as well,
    // or the box would stay disabled.
    this.clans.sendMessage(this.clanId, input.text, undefined, onAnswer, () => {
      this.setSending(false);
      this.onSendFailed.notify();
    });
  }

  /**
   * The input, the loader and the button change together: while sending, the loader shows in place
   * of the button.
   */
  private setSending(isSending: boolean): void {
    this.__chatInpup.enabled = !isSending;
    this.tab.requireChild("loading", Widget).setVisible(isSending);
    this.tab.requireChild("button_enter", Button).setHidden(isSending);
  }

  private show(
    texts: readonly string[],
    { saveOffset, focus }: { saveOffset: boolean; focus: boolean },
  ): void {
    // Messages arrive as strings and are parsed here for both loading and sending, so listeners
    // get `Message` objects.
    this.onMessages.notify(readAll(texts), saveOffset);
    if (focus) this.__chatInpup.focus();
  }
}
