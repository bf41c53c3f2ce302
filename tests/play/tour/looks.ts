/** Both languages on the widest and on the narrowest screen. */
export const LOOKS = [
  { width: 1366, language: "en" },
  { width: 1024, language: "ru" },
  { width: 1366, language: "ru" },
  { width: 1024, language: "en" },
] as const;
export type Look = (typeof LOOKS)[number];
