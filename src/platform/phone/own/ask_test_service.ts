import { platform } from "../../globals";

const TIMEOUT_MS = 20_000;

/**
 * Asks the part of our server that plays store and video network, which is there only while test payments are
 * on. With a body it posts. `done` gets nothing for whatever went wrong.
 */
export function askTestService<Answer extends object>(
  path: string,
  body: object | undefined,
  done: (answer: Answer | undefined) => void,
): void {
  const request = platform.http();
  request.open(body ? "POST" : "GET", `/game/dev/${path}`);
  if (body) request.setRequestHeader("Content-Type", "application/json");
  request.timeoutMs = TIMEOUT_MS;
  request.onDone = () => done(request.status === 200 ? read(request.responseText) : undefined);
  request.send(body && JSON.stringify(body));
}

function read<Answer>(text: string): Answer | undefined {
  try {
    const answer = JSON.parse(text);
    return answer?.success === true ? answer : undefined;
  } catch {
    return undefined;
  }
}
