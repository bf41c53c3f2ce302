// The game's two currencies, and their icons.
export type Currency = "soft" | "hard";

/** "video" is what is paid by watching one. */
export function currencyIcon(currency: Currency | "video"): string {
  return `textures_ui:ico_${currency}`;
}
