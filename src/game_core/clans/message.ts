/** One message of a clan's chat. */
export class Message {
  declare senderId: string;
  declare text: string;
  declare sentAt: Date;
}
