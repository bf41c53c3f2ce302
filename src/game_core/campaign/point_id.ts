export class PointId {
  declare arcUid: string;
  declare pointUid: string;
}
