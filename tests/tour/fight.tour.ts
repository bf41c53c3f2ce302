import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "the first mission",
    account: { act: 0 },
    async walk(visitor, stop) {
      await visitor.sees("skip_dialog_button");
      await stop("story");
      await visitor.skipStory();
      await visitor.sees("btn_next");
      await stop("new_enemy");
      await visitor.tap("btn_next");
      await stop("field");
      await visitor.tap("btn_pause");
      await stop("pause");
      await visitor.tap("btn_back");
      await visitor.winFight();
      await visitor.isOn("FightResultScene");
      await visitor.wait(3);
      await stop("victory");
    },
  },
];
