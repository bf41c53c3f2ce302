import { defineConfig } from "vitest/config";

// Tests that drive a real browser: one after the other, since they share the machine's cores for drawing.
export default defineConfig({
  test: {
    include: ["tests/browser/**/*.test.ts"],
    environment: "node",
    testTimeout: 120_000,
    hookTimeout: 120_000,
    pool: "forks",
    poolOptions: { forks: { singleFork: true } },
    fileParallelism: false,
    // Pages opened side by side share one browser; more of them only wait for each other.
    maxConcurrency: 3,
  },
});
