/** "1234567" becomes "1 234 567"; a sign stays with its number: "+100", "-1 234". */
export function groupDigits(number: string | number): string {
  return `${number}`.replace(/\d+/, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, " "));
}
