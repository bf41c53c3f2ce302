import type { Scene } from "../../../core/navigation/scene";
import type { AccountLvlUpModal } from "../../../modals/menu/account_lvl_up_modal";
import type { MissionInfoView } from "../../../scenes/campaign/mission_info/mission_info_view";
import type { FightResultRewards } from "../mission_result_data";

/** What a screen tells when it asks for a tutorial or starts it. Each tutorial reads its own part. */
export interface TutorialContext {
  /** The running one, when left out. */
  scene?: Scene;
  modal?: AccountLvlUpModal;
  view?: MissionInfoView;
  /** The arc that the map shows. */
  arcUid?: string;
  /** The rank just reached. */
  accLvl?: number;
  lootConsumables?: FightResultRewards["consumables"];
}
