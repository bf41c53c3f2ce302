// Announces a new rank and what it opens, with a button that leads there where there is a way.

import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { GateUnlockInfo } from "#game_core/campaign/gate_unlock_info";
import { Feature } from "#game_core/model/enums";
import { makeMainButton } from "../../client/ui/buttons/buttons_factory";
import { highlight } from "../../client/ui/tutorial/highlight";
import { LocalizedString } from "../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { TransitionLog } from "../../core/log/transition_log";
import { Modal } from "../../core/navigation/modal";
import { Navigator } from "../../core/navigation/navigator";
import { game } from "../../globals";
import type { TextKey } from "../../l10n/strings";

/**
 * Builds the rank-up dialog from what the unlock service reports for one rank. At most two lines
 * are shown: the heroes' new level cap and one piece of news, which findNews picks and which may
 * carry an action for the second button. Everything is laid out in the constructor; logging, the
 * rank-up event and the possible tutorial wait for onEnter, when there is a scene. The tutorial
 * gets the dialog itself, whose public methods lock, frame and release the buttons.
 */
const TUTORIAL = "consumable_buy";

interface News {
  text: TextKey;
  /** Opens another screen, which closes the dialog. */
  leadThere?: () => void;
}

/**
 * The key type admits undefined because findNews looks up the first element of a list that may be
 * empty. No entry has that key, so the lookup then finds nothing and the search goes on.
 */
const FEATURE_NEWS = new Map<Feature | undefined, News>([
  [Feature.Runes, { text: "unlockConsumables", leadThere: () => Navigator.showShop("runes") }],
  [Feature.ItemUpgrade, { text: "unlockItemsUpgrade", leadThere: () => Navigator.showEquip() }],
  [Feature.Arena, { text: "unlockPvp" }],
  [Feature.Clans, { text: "unlockClans" }],
]);

export class AccountLvlUpModal extends Modal {
  protected override rootWidget = loadLayout("ui:shared/lvl_up_acc_modal.json");
  private readonly btnOk = this.rootWidget.requireChild("btn_ok", TextButton);
  private readonly btnNext = this.rootWidget.requireChild("btn_next", Button);
  private readonly selection = this.rootWidget.requireChild("tutorial_selection", Widget);

  /** Goes by this rank alone: the profile may still have the old one. */
  constructor(private readonly __lvl: number) {
    super();
    this.init();
  }

  override onEnter(): void {
    const { services } = game;
    game.LogService.addEntry(TransitionLog.AccountLvlUp, this.__lvl);
    services.gameEvents.rankUp();
    const scene = this.getScene();
    // The tutorial needs a scene to run in, so without one it is skipped, while the log entry and
    // the event have already gone out.
    if (scene && services.tutorialService.isTutorialNeeded(TUTORIAL, { accLvl: this.__lvl })) {
      services.tutorialService.startTutorial(TUTORIAL, { scene, modal: this });
    }
  }

  lockBtns(): void {
    this.btnOk.setEnabled(false);
    this.btnNext.setEnabled(false);
  }

  /**
   * Undoes lockBtns and also hides the frame that selectBtnNext has shown.
   */
  unlockBtns(): void {
    this.btnOk.setEnabled(true);
    this.btnNext.setEnabled(true);
    this.selection.setHidden(true);
  }

  /** For the tutorial: lays a pulsing frame around the button that leads on, and enables it. */
  selectBtnNext(): Button {
    const { btnNext, selection } = this;
    selection.setHidden(false);
    highlight(selection.requireChild("hl", Widget), btnNext);
    // After lockBtns this leaves the framed button as the only one of the two that can be pressed.
    btnNext.setEnabled(true);
    return btnNext;
  }

  private init(): void {
    this.rootWidget.requireChild("label_lvl", Label).setText(String(this.__lvl));
    const news = findNews(this.__lvl);
    const max_lvl = game.UnlockFeatureInfoService.getNewHeroesMaxLvl(this.__lvl);
    // A cap of 0 or undefined, or missing news, leaves a falsy element that the filter drops, so
    // `lines` holds zero to two texts.
    const lines = [
      max_lvl && new LocalizedVariableString("unlockNewHeroesMaxLvl", { max_lvl }),
      news && new LocalizedString(news.text),
    ].filter((line) => !!line);
    const available = this.rootWidget.requireChild("label_available", Label);
    // Bullets appear only when there are two lines: "A" and "B" become "• A\n • B", while "A"
    // alone stays "A". The join turns the localized strings into plain text.
    available.setText(lines.length > 1 ? `• ${lines.join("\n • ")}` : lines.join());
    available.setVisible(lines.length > 0);
    if (lines.length === 0) {
      // With nothing to announce the label is hidden and the box gives up its height, so no gap
      // remains.
      this.rootWidget.setHeight(this.rootWidget.getHeight() - available.getHeight());
    }

    this.btnOk.onClicked.connect(() => this.closed.notify(this));
    if (news?.leadThere) this.btnNext.onClicked.connect(news.leadThere);
    else {
      // Without a place to go, the OK button is the only one left: it gets the main look and moves
      // to the middle of the bottom edge.
      this.btnNext.setHidden(true);
      makeMainButton(this.btnOk);
      this.btnOk.setAnchor({ parent: { x: 0.5, y: 1 }, self: { x: 0.5, y: 1 } });
    }
  }
}

/** The best thing that the rank opens, besides higher levels for the heroes. */
function findNews(rank: number): News | undefined {
  // The first hit wins: a feature with an entry in FEATURE_NEWS, then a gate, then a consumable
  // slot. A rank that opens both a gate and a slot tells only of the gate.
  const unlocks = game.UnlockFeatureInfoService;
  const feature = FEATURE_NEWS.get(unlocks.getNewFeatures(rank)[0]);
  if (feature) return feature;
  const gate = unlocks.getNewGate(rank);
  if (gate) return { text: "unlockBranch", leadThere: () => goToGate(gate) };
  return unlocks.getNewConsumablesSlotsNumber(rank)
    ? { text: "unlockNewConsumableSlot" }
    : undefined;
}

/** A gate in an act that is still closed is as near as the act's card. */
function goToGate({ arcUid, pointUid }: GateUnlockInfo): void {
  const workflow = new game.classes.CampaignWorkflow();
  // In an opened act the map is shown at the gate's point, and the workflow is attached through
  // the callback that receives the map. Otherwise the workflow begins with the act alone, and the
  // point is not used.
  if (game.CampaignProgressService.getOpenedArcsUids().includes(arcUid)) {
    Navigator.navigateToCampaignMap(arcUid, pointUid, false, true, (map) => workflow.attachTo(map));
  } else workflow.begin(arcUid);
}
