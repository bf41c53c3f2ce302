// Tests without a pause keep their worker from hearing the runner, which takes it for dead after a minute.
import { afterEach } from "vitest";

afterEach(() => new Promise<void>((resolve) => setImmediate(resolve)));
