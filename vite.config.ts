import { readFileSync } from "node:fs";
import { defineConfig, type Plugin } from "vite";

/** The pack's files are asked for beside the page, and the pages of tools and tests lie in folders. */
const packBesideEveryPage: Plugin = {
  name: "pack-beside-every-page",
  configureServer({ middlewares }) {
    middlewares.use((request, _answer, next) => {
      request.url = request.url?.replace(/^\/(?:src|tests)\/[\w/]+?\/res\//, "/res/");
      next();
    });
  },
};

/** Whoever serves the built game also names those whose work is in it. */
const creditsBesideThePage: Plugin = {
  name: "credits-beside-the-page",
  apply: "build",
  generateBundle() {
    this.emitFile({ type: "asset", fileName: "credits.md", source: readFileSync("CREDITS.md") });
  },
};

// The built asset pack lies in build/: in development it is served from there, the game server does so itself.
export default defineConfig({
  base: "./",
  // A missing file is then answered with 404, not with the start page.
  appType: "mpa",
  publicDir: "build",
  plugins: [packBesideEveryPage, creditsBesideThePage],
  // With the game server running beside it, the game can be played from its sources.
  server: { proxy: { "^/game(-login)?/": "http://127.0.0.1:8080" } },
  build: {
    copyPublicDir: false,
    license: { fileName: "licences.md" },
    // WebKit would keep one that failed on a broken line for all later pages.
    modulePreload: false,
    target: "es2022",
    chunkSizeWarningLimit: 2000,
  },
  optimizeDeps: { include: ["pixi.js"] },
});
