/*
 * Turns a tap on the chest into a modal with the loot, and tells its owner of two moments: the
 * opening, and the closing of that modal.
 */
import { Event } from "#engine/events/event";
import type { Button } from "#engine/ui/button";
import type { FightResultRewards } from "../../../client/meta/mission_result_data";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { OpenedContainerModal } from "../../../modals/rewards/opened_container_modal";

/**
 * Keeps three kinds of the fight's rewards and takes null and undefined out of their types, so
 * whoever builds a `Loot` must fill the gaps first.
 */
export type Loot = {
  [Kind in "items" | "consumables" | "hard"]: NonNullable<FightResultRewards[Kind]>;
};

/** Shows what the container holds once it is tapped. */
export class OpenContainersController {
  readonly chestIsOpened = new Event("open_containers.chest_is_opened");
  readonly rewardsViewed = new Event("open_containers.rewards_viewed");

  constructor(
    private readonly loot: Loot,
    { btn_chest }: { btn_chest: Button },
  ) {
    // The opening has a sound of its own.
    btn_chest.setSound(undefined);
    btn_chest.onClicked.connect(() => this.__openChest());
  }

  __openChest(): void {
    game.services.gameEvents.containerOpened();
    const modal = new OpenedContainerModal({ withDarkening: false, ...this.loot });
    Navigator.showModal(modal);
    // Connected to this one modal, so each opening leads to a single `rewardsViewed`.
    modal.closed.connect(() => this.rewardsViewed.notify());
    // Comes after `showModal`, so listeners already find the modal requested.
    this.chestIsOpened.notify();
  }
}
