/*
 * Covers the ways a visitor can fail to get into the game or lose touch with it: a slow or silent
 * server, a broken phone update, maintenance, an outdated client and a lost session. Network
 * faults are switched on before the action that triggers a request, and errors a walk provokes are
 * announced through expectError beforehand.
 */
import { ANY_PATH, askForAnything } from "../play/ask_for_anything";
import { publish } from "../play/newer_pack";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "a slow first visit",
    async walk(visitor, stop) {
      await stop("welcome");
      visitor.network.delay("auth");
      visitor.network.delay("profile/load");
      await visitor.tap("btn_guest");
      await stop("loading");
      await visitor.sees("btn_retry");
      await stop("no_server");
      await visitor.tap("btn_retry");
      await visitor.sees("btn_send");
      await stop("too_slow");
    },
  },
  {
    name: "a phone's start",
    phone: "ios",
    async walk(visitor, stop) {
      await stop("phone_welcome");
      visitor.expectError(/^Assets: /);
      publish(visitor.phone, { "res/ui/a.txt": "arrives", "res/ui/b.txt": "stays away" });
      // Done after publish, so that b.txt has been announced but has no content to deliver, while
      // a.txt keeps its own. The reload then meets an update that cannot be completed.
      visitor.phone.published.set("res/ui/b.txt", undefined);
      await visitor.reload();
      await stop("phone_update_failed");
    },
  },
  {
    name: "maintenance",
    account: {},
    settings: { isMaintenance: true },
    async walk(visitor, stop) {
      visitor.expectError(/login success = false/);
      await stop("maintenance");
    },
  },
  {
    name: "an old client",
    account: {},
    settings: { lowestClientVersion: "99.0.0" },
    async walk(visitor, stop) {
      visitor.expectError(/login success = false/);
      await stop("outdated");
    },
  },
  {
    name: "a bad connection",
    account: {},
    async walk(visitor, stop) {
      const { network } = visitor;
      network.delay(ANY_PATH);
      askForAnything();
      await stop("connecting");
      await visitor.reads("dialog_server_fail");
      await stop("no_answer");
      await visitor.tap("btn_close");

      network.refuse(ANY_PATH);
      askForAnything();
      await stop("refused");
      await visitor.tap("btn_close");

      network.loseSession();
      // Delaying auth as well holds up the attempt to log in again, so the session is still lost
      // at the stop.
      network.delay("auth");
      askForAnything();
      await stop("session_lost");
    },
  },
];
