/*
 * Shows the campaign map in the prologue, at a gate and along the later acts, and the carousel in
 * which acts are chosen. openMap opens an act, optionally at a given point, and returns the map so
 * that a walk can scroll it to its end.
 */
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { openMap } from "../play/campaign_map";
import type { Route } from "../play/tour/route";

const GATE = "arc01_step200_point001";

export const routes: Route[] = [
  {
    name: "the prologue's map",
    account: {},
    async walk(visitor, stop) {
      const map = await openMap(visitor, "arc00");
      await stop("prologue");
      map.scrollWidget.__scrollToEnd();
      await stop("closed_act");
    },
  },
  {
    name: "the carousel and a gate",
    account: { act: 2, level: 7 },
    async walk(visitor, stop) {
      Navigator.startOrContinueCampaign("arc01");
      await visitor.isOn("ArcSelectionScene");
      await stop("carousel");
      await visitor.tap("btn_right");
      await visitor.wait(1);
      await visitor.tap("btn_right");
      await stop("carousel_closed");
      await openMap(visitor, "arc01");
      await stop("story");
      const map = await openMap(visitor, "arc01", GATE);
      await stop("gate");
      map.scrollWidget.__scrollToEnd();
      await stop("next_act");
      // One level below the account's 7, which closes the gate. The map is opened again afterwards
      // so that it shows the new level.
      game.Profile.updateAccountLvl(6);
      await openMap(visitor, "arc01", GATE);
      await visitor.tap(visitor.centreOf(GATE));
      await stop("closed_gate");
    },
  },
  {
    name: "the roads of the later acts",
    account: { at: "arc07_step003_point002" },
    async walk(visitor, stop) {
      // Leaves out the first two arcs in the database's list. The others open at point index 30,
      // except arc07, which opens at index 12.
      for (const { id, pointsUids } of game.ArcDatabase.getArcs().slice(2)) {
        await openMap(visitor, id, pointsUids[id === "arc07" ? 12 : 30]);
        await stop(id);
      }
    },
  },
];
