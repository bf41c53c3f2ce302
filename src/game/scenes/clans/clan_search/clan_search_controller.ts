// The list of clans, with a mark on those that the player has asked to join, and the box to search in.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Widget } from "#engine/ui/widget";
import type { Clan } from "#game_core/clans/clan";
import type { ClanInvitation } from "#game_core/clans/clan_invitation";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import type { ListedClan } from "../../../client/meta/clans/clans_workflow";
import { showClanEmblem } from "../../../client/ui/players/clan_emblem";
import { TextField } from "../../../client/ui/text_field";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { buildRowList, fillLabels } from "../row_list";

const ROW = "ui:clans/clans_list_entry.json";

export class ClanSearchController {
  readonly onClanClicked = new Event<[clan: ListedClan]>("clans.clanClicked");
  __joinRequestsList: ClanInvitation[] = [];
  /** The first list that was shown. */
  private __allClans: readonly Clan[] | undefined;
  private readonly list = buildRowList<Clan>({ rowLayout: ROW, top: 154, height: 526 }, (clan) =>
    this.buildRow(clan),
  );

  /** It has its place on the screen, and no rows yet. */
  buildClanList(): Widget {
    return this.list;
  }

  /** Without clans: the full list again. */
  refreshClansList(clans = this.__allClans ?? []): void {
    this.__allClans ??= clans;
    this.list.setItems(clans);
    this.list.scrollTo(0);
  }

  refreshJoinRequests(): void {
    this.list.refresh();
  }

  /** For a clan's name, over the "input" of a layout. */
  buildSearchField(layout: Widget): TextField {
    const field = new TextField(layout.requireChild("input", Widget), {
      placeholder: String(new LocalizedString("clans_create_name")),
      maxLength: TEXT_LENGTHS.clanName,
    });
    field.returnKey = "go";
    return field;
  }

  private buildRow({ id, name, rating, membersNumber, membersMax }: Clan): Widget {
    const row = loadLayout(ROW, Button);
    const submitted = this.__joinRequestsList.some(({ clanId }) => clanId === id);
    fillLabels(row, { name, rating, members: `${membersNumber}/${membersMax}` });
    showClanEmblem(row.requireChild("emblem", Image), id);
    row.requireChild("submitted", Widget).setVisible(submitted);
    row.onClicked.connect(() => this.onClanClicked.notify({ id, submitted }));
    return row;
  }
}
