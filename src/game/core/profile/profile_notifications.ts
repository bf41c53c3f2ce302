// What is new to the player, by section of the interface: the badges count it.

type ObjectId = string | number;

const SECTIONS = ["inventory", "heroes", "chat", "dailyMission"] as const;
export type NotificationSection = (typeof SECTIONS)[number];

export class ProfileNotifications {
  private readonly lists = new Map<string, ObjectId[]>(SECTIONS.map((name) => [name, []]));

  /** An id may stand there several times. */
  addNotification(section: NotificationSection, objectId: ObjectId): void {
    this.lists.get(section)?.push(objectId);
  }

  /** Takes away the first equal id. */
  removeNotification(section: NotificationSection, objectId: ObjectId): void {
    const list = this.getNotificationList(section);
    const index = list.indexOf(objectId);
    if (index >= 0) list.splice(index, 1);
  }

  getCount(section: NotificationSection): number {
    return this.getNotificationList(section).length;
  }

  /** The list itself. */
  getNotificationList(section: NotificationSection): ObjectId[] {
    return this.lists.get(section) ?? [];
  }

  clear(section: NotificationSection): void {
    this.getNotificationList(section).length = 0;
  }
}
