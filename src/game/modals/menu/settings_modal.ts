// Sound, music and language. Each choice acts at once and is kept for the next visit.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { Modal } from "../../core/navigation/modal";
import { Navigator } from "../../core/navigation/navigator";
import { isMuted, toggleChannel } from "../../core/platform/audio_settings";
import { type Language, Platform } from "../../core/platform/platform";
import { game } from "../../globals";

/**
 * Shows the sound, music and language choices as marks on buttons and applies each press at once.
 * Handlers change the setting outside the dialog, and `state` is only a copy from which
 * __updateState draws the marks. The sound switches redraw in place, whereas a new language leads
 * to a fresh dashboard and a new instance of this dialog. The copy is filled in onEnter, so a
 * reopened dialog starts from the stored values.
 */
export class SettingsModal extends Modal {
  protected override rootWidget = loadLayout("ui:shared/settings_modal.json");
  /**
   * Placeholders until onEnter. The keys `en` and `ru` double as language codes, which lets
   * chooseLanguage index this object with its argument.
   */
  private state = { sounds: false, music: false, en: false, ru: false };

  constructor() {
    super();
    this.__init();
  }

  override onEnter(): void {
    this.__setStartState();
    this.__updateState();
  }

  private __init(): void {
    this.rootWidget.requireChild("player_id", Label).setText(`id: ${game.PlayerEntity.getId()}`);
    const handlers = {
      btn_close: this.__handleClosePressed,
      sound_checkbox: this.__handleSoundStateChanged,
      music_checkbox: this.__handleMusicStateChanged,
      en_radiobutton: this.__handleEnLanguageClicked,
      ru_radiobutton: this.__handleRuLanguageClicked,
    };
    for (const [name, handler] of Object.entries(handlers)) {
      this.rootWidget.requireChild(name, Button).onClicked.connect(this, handler);
    }
  }

  private __setStartState(): void {
    // A stored locale other than these two leaves both radio buttons unmarked, and either can then
    // be chosen.
    const language = Platform.getStoredLocale();
    this.state = {
      sounds: !isMuted("effects"),
      music: !isMuted("music"),
      en: language === "en",
      ru: language === "ru",
    };
  }

  private __updateState(): void {
    const { sounds, music, en, ru } = this.state;
    const marks = {
      sound_checkbox: sounds,
      music_checkbox: music,
      en_radiobutton: en,
      ru_radiobutton: ru,
    };
    for (const [name, isOn] of Object.entries(marks)) {
      this.rootWidget.requireChild(name, Button).requireChild("selection", Widget).setVisible(isOn);
    }
  }

  private __handleSoundStateChanged(): void {
    toggleChannel("effects");
    // Read back instead of flipped, so the mark follows the real setting even if the toggle had no
    // effect.
    this.state.sounds = !isMuted("effects");
    this.__updateState();
  }

  private __handleMusicStateChanged(): void {
    toggleChannel("music");
    this.state.music = !isMuted("music");
    this.__updateState();
  }

  private __handleEnLanguageClicked(): void {
    this.chooseLanguage("en");
  }

  private __handleRuLanguageClicked(): void {
    this.chooseLanguage("ru");
  }

  private chooseLanguage(language: Language): void {
    // Pressing the language already in use must not rebuild the dashboard.
    if (this.state[language]) return;
    Platform.storeLocale(language);
    this.__refreshDashboard();
  }

  /** What is on show keeps its texts: the player finds himself on a new dashboard, with this dialog open. */
  private __refreshDashboard(): void {
    const { onNewSceneAppeared } = game.services.gameEvents;
    const reopen = () => {
      // He is on his way already: it opens where he arrives.
      if (!Navigator.canShowModal()) return;
      // Disconnected before the dialog opens, so it is reopened only once. While a dialog can't be
      // shown, the early return keeps the handler connected for the next scene.
      onNewSceneAppeared.disconnect(reopen);
      Navigator.showModal(new SettingsModal());
    };
    // Connected before the navigation starts, so the new scene's event can't be missed even if it
    // comes during the call.
    onNewSceneAppeared.connect(reopen);
    Navigator.showDashboard(true);
  }

  private __handleClosePressed(): void {
    this.closed.notify(this);
  }
}
