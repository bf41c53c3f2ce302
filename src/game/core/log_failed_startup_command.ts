import { Platform } from "./platform";
import { sendCommand } from "./send_command";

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
