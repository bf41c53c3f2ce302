/** One message of a clan's chat. */
export class Message {
  declare senderId: number;
  declare text: string;
  declare sentAt: Date;
}
