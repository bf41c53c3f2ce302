// Events that open a dialog. They wait while it would disturb: in a tutorial, in a fight, on some screens.
import type { Event } from "#game_core/events/event";
import { platform } from "#platform/platform";
import type { ScreenName } from "../../core/client_classes";
import type { Modal } from "../../core/navigation/modal";
import { Navigator } from "../../core/navigation/navigator";
import { runningScene } from "../../core/navigation/running_scene";
import { game } from "../../globals";
import type { ContainerData } from "../../modals/rewards/opened_container_modal";
import type { EventHandler } from "./event_handler";

const HERO_TRAINING_TUTORIAL = "hero_training";
const TUTORIAL_PUPIL = "korvald_base";
/** Name of the dialog's widget, and of the panel that shows the same. */
const HERO_LEVEL_UP_WIDGET = "hero_levelup_modal";
const FIGHTS: readonly ScreenName[] = ["FightScene", "MissionProgressFightScene"];
/** They lead on only once: a way out of the dialog would lose what comes after them. */
const LEADING_ON: readonly ScreenName[] = ["OpenContainersScene", "HeroUnlockScene"];

interface DialogRule {
  /** For the log. */
  dialog: string;
  /** Screens that the dialog must not lie on, besides the preload screen. */
  forbidden: readonly ScreenName[];
  /** The tutorial that waits for this very dialog, and does not keep it away. */
  allowedTutorial?(event: Event): string | undefined;
  /** Why the dialog cannot come yet, after the tutorial and the screen were found to allow it. */
  obstacle?: () => string | undefined;
  open(event: Event): Modal;
  /** Called when the dialog is on the screen. */
  opened?(dialog: Modal): void;
}

function opens(rule: DialogRule): EventHandler {
  return {
    handle(event) {
      const obstacle = findObstacle(rule, event);
      if (obstacle) {
        platform.log.log(obstacle);
        return false;
      }
      const dialog = rule.open(event);
      Navigator.showModal(dialog);
      rule.opened?.(dialog);
      return true;
    },
  };
}

function findObstacle({ dialog, forbidden, allowedTutorial, obstacle }: DialogRule, event: Event) {
  const tutorial = runningTutorial();
  if (tutorial && tutorial !== allowedTutorial?.(event))
    return `Can not show ${dialog} while tutorial`;
  const scene = runningScene();
  const isForbidden = !scene || forbidden.some((name) => scene instanceof game.classes[name]);
  if (isForbidden) return `Forbidden scene for ${dialog}`;
  const isLeaving = !Navigator.canShowModal();
  return obstacle?.() ?? (isLeaving ? "Navigator can not show modal at the moment" : undefined);
}

function runningTutorial(): string | undefined {
  return game.services.tutorialService.getRunningTutorialId();
}

const showAccountLevel = opens({
  dialog: "AccountLvlUpModal",
  forbidden: [...FIGHTS, ...LEADING_ON, "DashboardScene", "FightResultScene"],
  open({ objectId }) {
    const level = Number(objectId);
    try {
      return new game.classes.AccountLvlUpModal(level);
    } finally {
      // It counts, also when it cannot be shown.
      game.Profile.updateAccountLvl(level);
    }
  },
});

/** Several answers may name a new rank before the player has seen it: he is told once. */
export const AccountLvlUpHandler: EventHandler = {
  handle: (event) =>
    Number(event.objectId) <= game.Profile.getAccountLvl() || showAccountLevel.handle(event),
};

export const ContainerShowModalHandler = opens({
  dialog: "OpenContainerModal",
  forbidden: FIGHTS,
  open: ({ data }) => new game.classes.OpenedContainerModal(data as ContainerData),
});

const showHeroLevel = opens({
  dialog: "HeroLvlUpModal",
  forbidden: [...FIGHTS, ...LEADING_ON, "DashboardScene"],
  allowedTutorial: ({ objectId }) =>
    objectId === TUTORIAL_PUPIL ? HERO_TRAINING_TUTORIAL : undefined,
  obstacle() {
    const isShown = runningScene()?.getRootWidget()?.findChildByName(HERO_LEVEL_UP_WIDGET, true);
    return isShown && "Another hero_levelup_modal shown";
  },
  open: ({ objectId }) => new game.classes.HeroesLevelUpModal(String(objectId)),
  opened(dialog) {
    if (runningTutorial() === HERO_TRAINING_TUTORIAL) leadTutorial(dialog);
  },
});

/** One that has waited over a new login goes: the login brings the finished training, and its card, anew. */
export const HeroLvlUpShowModalHandler: EventHandler = {
  handle: (event) =>
    !game.Profile.levelUpsToSee.has(String(event.objectId)) || showHeroLevel.handle(event),
};

export const RateUsHandler = opens({
  dialog: "RateUsModal",
  forbidden: FIGHTS,
  obstacle: () => (Navigator.currentModals.length > 0 ? "Another modal shown" : undefined),
  open: () => new game.classes.RateUsModal(),
});

/** The tutorial goes on now that the dialog has come, and once more when it has gone. */
function leadTutorial(dialog: Modal): void {
  const { tutorialService } = game.services;
  tutorialService.nextStep();
  const onClosed = () => {
    dialog.closed.disconnect(onClosed);
    if (runningTutorial() === HERO_TRAINING_TUTORIAL) tutorialService.nextStep();
  };
  dialog.closed.connect(onClosed);
}
