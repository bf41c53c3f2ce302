/** The path of a browser, or undefined after saying what to do. */
export function ensureBrowser(): string | undefined;
