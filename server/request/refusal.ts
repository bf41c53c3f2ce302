/** Why a well-formed request was not carried out; the client only logs it, except ALREADY_EXISTS. */
export type RefusalReason =
  | "NOT_ALLOWED"
  | "NOT_FOUND"
  | "NOT_ENOUGH_MONEY"
  | "NOT_ENOUGH_ENERGY"
  | "BUSY"
  | "ALREADY_EXISTS";

/** Thrown by rules: everything that the request had changed until then is undone. */
export class Refusal extends Error {
  constructor(
    readonly reason: RefusalReason,
    /** What the client reads without a look at `success`. */
    readonly fields: object = {},
  ) {
    super(reason);
  }
}
