import type { TrainingStatus } from "../model/enums";

/** A hero's running training as the server sends it; its instants are on the server's clock. */
export class TrainingState {
  declare status: TrainingStatus;
  declare startTime: Date;
  declare completionTime: Date;
  /** Hard currency for skipping the whole of it. */
  declare skipCost: number;
}
