// How the endpoint table is written.
import type { Envelope } from "#game_core/proto/api";
import type { Turn } from "../player/turn";
import type { Shape } from "./shape";

/** What an answer holds besides the envelope. */
export type Fields<Answer> = Answer extends { success: false }
  ? never
  : Omit<Answer, keyof Envelope>;

interface Manner {
  /** Added to every answer, refusals too: the client reads it before it looks at `success`. */
  always?: (turn: Turn) => object;
  /** Bytes. */
  bodyLimit?: number;
}

export interface Endpoint extends Manner {
  readonly method: "GET" | "POST";
  readonly path: string;
  /** Checks what was sent and carries it out. */
  run(turn: Turn, data: unknown): object;
}

function endpoint(method: "GET" | "POST") {
  return <Data>(
    path: string,
    shape: Shape<Data>,
    handle: (turn: Turn, data: Data) => object,
    manner: Manner = {},
  ): Endpoint => ({
    ...manner,
    method,
    path,
    run: (turn, data) => handle(turn, shape(data, "")),
  });
}

export const get = endpoint("GET");
export const post = endpoint("POST");
