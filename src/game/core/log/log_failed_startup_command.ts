import { sendCommand } from "../network/send_command";
import { Platform } from "../platform/platform";

/** Tells the server where the client got stuck, with the lines of its log. */
export class LogFailedStartupCommand {
  execute(step: string, log: string, onSent?: () => void): void {
    const data = {
      device_id: Platform.getDeviceId(),
      client_id: Platform.getStoredClientId(),
      step,
      log,
    };
    sendCommand("log_startup_failure", data, onSent);
  }
}
