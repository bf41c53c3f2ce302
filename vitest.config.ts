import { defineConfig } from "vitest/config";

export default defineConfig({
  test: {
    include: ["{src,server,pack,tests}/**/*.test.ts"],
    exclude: ["tests/browser/**", "node_modules/**"],
    environment: "node",
  },
});
