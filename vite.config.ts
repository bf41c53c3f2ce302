import { defineConfig } from "vite";

// The built asset pack lies in build/: in development it is served from there, the game server does so itself.
export default defineConfig({
  base: "./",
  publicDir: "build",
  build: { copyPublicDir: false, target: "es2022", chunkSizeWarningLimit: 2000 },
  optimizeDeps: { include: ["pixi.js"] },
});
