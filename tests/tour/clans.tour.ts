/*
 * Two walks through the clans, both begun by running the shared workflow instead of tapping a way
 * there. A newcomer asks to join, is let in, leaves, searches in vain and begins a clan of his
 * own; an admin then turns down the invited and writes in the chat.
 */
import { ClansWorkflow } from "#game/client/meta/clans/clans_workflow";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "looking for a clan",
    account: { act: 2, level: 8, name: "Ann" },
    async walk(visitor, stop) {
      ClansWorkflow.shared().run();
      await visitor.tap("Lanterns of Norvale");
      await visitor.isOn("ClanInfoScene");
      await stop("other_clan");
      await visitor.tap("btn_join");
      await visitor.isOn("ClanSearchScene");
      await stop("search");
      // The admission comes some time after the request, so the walk waits it out before the
      // dialog with "OK" can be tapped.
      await visitor.wait(16);
      await stop("admitted");
      await visitor.tap({ text: "OK" });
      await visitor.tap("btn_leave");
      await stop("leave");
      await visitor.tap("btn_right");
      await visitor.isOn("ClanSearchScene");
      await visitor.type("Nobody", { enter: true });
      await stop("not_found");
      await visitor.tap("btn_left");
      await visitor.tap("btn_create");
      await visitor.type("The Owls");
      await stop("create");
    },
  },
  {
    name: "the admin's clan",
    account: { act: 4, name: "Wenceslaus Wolfram-Wit", clan: "admin" },
    async walk(visitor, stop) {
      ClansWorkflow.shared().run();
      await visitor.isOn("ClanInfoScene");
      await stop("members");
      await visitor.tap("invited_bookmark");
      await stop("invited");
      // Three refusals empty the list, so the next stop shows it without anybody.
      await visitor.tapAll("btn_deny", "btn_deny", "btn_deny");
      await stop("nobody_invited");
      await visitor.tap("chat_bookmark");
      // The three messages test different things in one picture: a line with no space to break at,
      // signs made of several code points, and a long Cyrillic sentence that has to wrap.
      await visitor.type("W".repeat(120), { enter: true });
      await visitor.type("Hi 🎉 🛡️ ❤️", { enter: true });
      await visitor.type(
        "Лекарь нужен, но не впереди: пусть стоит за рыцарем, а руну бери на последний бой.",
        { enter: true },
      );
      await stop("chat");
    },
  },
];
