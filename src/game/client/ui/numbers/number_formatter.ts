// Numbers, durations and ages as the player reads them.
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { RawString } from "../../../core/l10n/raw_string";
import { clockOffset, serverNow } from "../../../core/profile/server_time";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** A text object; that of a player who is online has the key "online". */
export type AgeText = LocalizedString | LocalizedVariableString | RawString;

export class NumberFormatter {
  /** "01:02:05" with colons, "1h 2m" or "2m 5s" without. */
  static millisecondsToString(milliseconds: number, withColon = false): string {
    const whole = Math.max(0, Math.ceil(milliseconds / SECOND)) * SECOND;
    const hours = Math.floor(whole / HOUR);
    const minutes = Math.floor(whole / MINUTE) % 60;
    const seconds = (whole / SECOND) % 60;
    if (withColon) {
      return [hours, minutes, seconds].map((part) => String(part).padStart(2, "0")).join(":");
    }
    const parts: string[] = [];
    if (hours > 0) parts.push(`${hours}${new LocalizedString("time_hour")}`);
    if (minutes > 0) parts.push(`${minutes}${new LocalizedString("time_min")}`);
    if (hours === 0) parts.push(`${seconds}${new LocalizedString("time_sec")}`);
    return parts.join(" ");
  }

  /** Three digits and "k" or "m", never rounded up: 12345 is "12.3k". */
  static numberToString(number: number): string {
    if (number < 1000) return String(number);
    const digits = String(Math.trunc(number)).length - 1;
    const group = digits - (digits % 3);
    const step = 10 ** (group - 2 + (digits % 3));
    // Whole numbers until the last division, which alone may leave a fraction.
    const shown = Math.floor(number / step) / 10 ** (2 - (digits % 3));
    return `${shown}${digits >= 6 ? "m" : "k"}`;
  }

  /** Without trailing zeros and without the noise of binary fractions: 0.07 * 100 is "7". */
  static shortest(number: number): string {
    return String(Number(number.toPrecision(12)));
  }

  /** "1234567" becomes "1 234 567"; a sign stays with its number: "+100", "-1 234". */
  static numberToStringWithSpace(number: number | string): string {
    return `${number}`.replace(/\d+/, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, " "));
  }

  /** How long ago a player was seen; the date is the server's. */
  static lastSeenAt(date: Date): AgeText {
    const minutes = Math.floor(ageOf(date) / MINUTE);
    return minutes < 6 ? new LocalizedString("online") : ageInMinutes(minutes, date);
  }

  /** How long ago a message was sent; the date is the server's. */
  static sentAt(date: Date): AgeText {
    const seconds = Math.floor(ageOf(date) / SECOND);
    if (seconds < 60) return timeAgo("sec", seconds);
    return ageInMinutes(Math.floor(seconds / 60), date);
  }
}

/** Never less than nothing, though the server's clock may have been set back. */
function ageOf(date: Date): number {
  return Math.max(0, serverNow() - date.getTime());
}

function ageInMinutes(minutes: number, date: Date): AgeText {
  if (minutes < 60) return timeAgo("min", minutes);
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return timeAgo("hour", hours);
  const days = Math.floor(hours / 24);
  if (days < 7) return timeAgo("day", days);
  const weeks = Math.floor(days / 7);
  if (weeks < 4) return timeAgo("week", weeks);
  const local = new Date(date.getTime() + clockOffset());
  return new RawString(`${local.getDate()}\\${local.getMonth() + 1}`);
}

function timeAgo(unit: string, time: number): LocalizedVariableString {
  return new LocalizedVariableString(`time_ago_${unit}`, { time });
}
