import { defineConfig } from "vite";

// The built asset pack lies in build/: in development it is served from there, the game server does so itself.
export default defineConfig({
  base: "./",
  // A missing file is then answered with 404, not with the start page.
  appType: "mpa",
  publicDir: "build",
  // With the game server running beside it, the game can be played from its sources.
  server: { proxy: { "^/game(-login)?/": "http://127.0.0.1:8080" } },
  build: { copyPublicDir: false, target: "es2022", chunkSizeWarningLimit: 2000 },
  optimizeDeps: { include: ["pixi.js"] },
});
