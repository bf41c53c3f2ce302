/*
 * Plays missions from preview to loot and stops at the states between. The first walk carries one
 * mission of three fights to its end with requests lost on the way; the second looks at previews
 * and autofight with a seasoned team; the third sends a hero to training and then tries to fight.
 * The mission a walk opens decides what it can show, hence the named ids ahead of the routes.
 */
import { game } from "#game/globals";
import { MissionInfoController } from "#game/scenes/campaign/mission_info/mission_info_controller";
import { openPreview } from "../play/missions";
import type { Route } from "../play/tour/route";

const THREE_FIGHTS = "arc00_step002_point001";
const WITHOUT_QUOR = "arc04_step010_point003";
const RICH_IN_LOOT = "arc01_step016_point002";
const PASSED = "arc01_step009_point001";

export const routes: Route[] = [
  {
    name: "a mission of three fights",
    account: {},
    async walk(visitor, stop) {
      await openPreview(visitor, THREE_FIGHTS);
      await stop("first_preview");
      await visitor.tap("btn_consumable_3");
      await stop("locked_rune");
      await visitor.tap({ x: 500, y: 100 });
      await visitor.tap("btn_fight");
      // Fought to its end: a fight that is cut short leaves its enemies standing.
      await visitor.enterFight();
      await visitor.pressOn(() => visitor.shows("star_icon"), "The fight is not won");
      await stop("between_fights");
      // Set before the reload and met by the first tap on btn_fight after it. It costs one
      // attempt: the walk taps the same button again below, and this time the fight is fought and
      // won.
      visitor.network.drop("POST campaign/startFight", "before");
      await visitor.reload();
      await visitor.sees("info_block");
      await stop("resumed");
      await visitor.tap("btn_fight");
      await visitor.sees("failure_lbl");
      await stop("no_next_fight");
      await visitor.tap("btn_fight");
      await visitor.winFight();
      await visitor.sees("info_block");
      await stop("before_the_last");
      await visitor.tap("btn_fight");
      // In place before the fight is won, because its end is what sends finishFight. btn_try_again
      // then gets the win through and leads to the result scene.
      visitor.network.drop("POST campaign/finishFight", "before");
      await visitor.winFight();
      await stop("end_not_sent");
      await visitor.tap("btn_try_again");
      await visitor.isOn("FightResultScene");
      await visitor.tap("btn_next");
      await visitor.isOn("OpenContainersScene");
      await stop("container");
      await visitor.tap("btn_chest");
      await stop("loot");
    },
  },
  {
    name: "a seasoned team",
    account: {
      act: 5,
      consumables: 12,
      edit(player) {
        // Puts quor_base in the middle place, so that the mission opened first has a hero to keep
        // out.
        player.team = [player.team[0]!, "quor_base", player.team[2]!];
        player.equippedConsumables = [Object.keys(player.consumables).at(-1)!, null, null];
        player.heroes[0]!.exp = 1e9;
      },
    },
    async walk(visitor, stop) {
      await openPreview(visitor, WITHOUT_QUOR);
      await visitor.tap("avatar1");
      await stop("hero_kept_out");
      await visitor.tap("btn_back");
      const kindsOf = (uid: string) => {
        const fights = game.MissionsDatabase.getMission(uid)?.fights ?? [];
        // Counts distinct enemy ids over all fights: [a, b] and [b, c] give 3. An unknown mission
        // has no fights and counts 0, while a fight without an enemies list adds one undefined
        // entry to the set.
        return new Set(fights.flatMap(({ enemies }) => enemies?.map(({ id }) => id))).size;
      };
      // Sorted from most kinds to fewest, so the first is the mission with the most different
      // enemies. map has already made a new array, so the in-place sort leaves the service's own
      // order alone.
      const [crowded] = game.CampaignProgressService.getArcProgress("arc04")!
        .map(({ uid }) => uid)
        .sort((a, b) => kindsOf(b) - kindsOf(a));
      await openPreview(visitor, crowded!);
      await stop("preview");
      await visitor.tap("btn_consumable_1");
      await stop("rune_popup");
      await visitor.tap("btn_back");
      await openPreview(visitor, PASSED);
      await visitor.tap("btn_autofight");
      await visitor.sees("btn_repeat");
      await visitor.wait(2);
      await visitor.tap("avatar0");
      await stop("autofight");
      await visitor.tap({ x: 500, y: 20 });
      await visitor.tap("btn_back");
      await openPreview(visitor, RICH_IN_LOOT);
      await visitor.tap("btn_autofight");
      await visitor.wait(2);
      await stop("autofight_loot");
    },
  },
  {
    name: "a hero in training",
    account: {
      at: PASSED,
      edit(player) {
        player.heroes[0]!.exp = 1e9;
      },
    },
    async walk(visitor, stop) {
      await openPreview(visitor, PASSED);
      await visitor.tap("btn_autofight_locked");
      await stop("autofight_locked");
      await visitor.tap({ x: 500, y: 100 });
      const preview = MissionInfoController.instance!;
      // Raises the preview's own signal for place 0 without tapping a button. The preview has to
      // be open by now, since its instance is read from the class.
      preview.onTrainPressed.notify(0, preview);
      await visitor.reads("hero_training_notification_red");
      await visitor.tap("btn_fight");
      await stop("training");
    },
  },
];
