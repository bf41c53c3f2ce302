/** The widest screen, and the narrowest with the longer texts. */
export const LOOKS = [
  { width: 1366, language: "en" },
  { width: 1024, language: "ru" },
] as const;
export type Look = (typeof LOOKS)[number];
