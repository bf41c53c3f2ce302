/** One clan in full. */
export class ClanDetails {
  /** Carried; screens show a fixed picture. */
  avatar = "";
  name = "";
  declare id: string;
  declare rating: number;
  /** Player ids. */
  declare membersList: string[];
  declare membersMax: number;
  declare adminId: string;
}
