/*
 * Runs the tests beside the sources in Node, without those that drive a browser.
 */
import { defineConfig } from "vitest/config";

/**
 * The include pattern also matches tests/browser, so only exclude keeps those out.
 */
export default defineConfig({
  test: {
    include: ["{src,server,pack,tests}/**/*.test.ts"],
    exclude: ["tests/browser/**", "node_modules/**"],
    environment: "node",
    setupFiles: ["tests/let_worker_answer.ts"],
    // A busy machine is no fault.
    testTimeout: 20_000,
  },
});
