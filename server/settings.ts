// What whoever runs the server may change, by environment variables.
import { SetupError } from "./setup_error";

export interface Settings {
  /** Without another value only this machine reaches the server. */
  host: string;
  port: number;
  /** Folder of the players' data. */
  dataFolder: string;
  /** Older clients are asked to update, as "major.minor.rev". */
  lowestClientVersion: string;
  /** Nobody gets in or stays in; the client says so. */
  isMaintenance: boolean;
  /** The page's own pay box and our own phone's store give packs away, and its videos energy. */
  allowsTestPayments: boolean;
}

type Variables = Readonly<Record<string, string | undefined>>;

export function readSettings(variables: Variables): Settings {
  return {
    host: variables.NORVALE_HOST || "127.0.0.1",
    port: portNumber(variables.NORVALE_PORT || "8080"),
    dataFolder: variables.NORVALE_DATA || "data",
    lowestClientVersion: clientVersion(variables.NORVALE_LOWEST_CLIENT || "0.0.0"),
    isMaintenance: isOn("NORVALE_MAINTENANCE", variables, false),
    allowsTestPayments: isOn("NORVALE_TEST_PAYMENTS", variables, true),
  };
}

function portNumber(text: string): number {
  const port = Number(text);
  if (Number.isInteger(port) && port >= 0 && port <= 65535) return port;
  throw new SetupError(`NORVALE_PORT is "${text}": it must be a port number`);
}

function clientVersion(text: string): string {
  if (/^\d+(\.\d+)*$/.test(text)) return text;
  throw new SetupError(`NORVALE_LOWEST_CLIENT is "${text}": it must be a version like 1.4.12`);
}

const ON = ["on", "1", "true", "yes"];
const OFF = ["off", "0", "false", "no"];

function isOn(name: string, variables: Variables, otherwise: boolean): boolean {
  const text = variables[name];
  if (!text) return otherwise;
  const isOn = ON.includes(text.toLowerCase());
  if (isOn || OFF.includes(text.toLowerCase())) return isOn;
  throw new SetupError(`${name} is "${text}": it must be "on" or "off"`);
}
