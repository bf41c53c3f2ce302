// Every picture of a bundle of the built pack with its name: ?scene=tools/picture_gallery/pictures#fight_768
// A plain page, since the browser lays out a thousand pictures better than we would.
import type { PlayScene } from "../playground/play_scene";
import "./pictures.css";

/**
 * The zero is part of the text, so this works for one-digit arcs: 7 gives `arcs_arc07`, while 10
 * would give `arcs_arc010`.
 */
const ARCS = [0, 1, 2, 3, 4, 5, 6, 7].map((arc) => `arcs_arc0${arc}`);

/** Manifests by their file names. */
const BUNDLES = [
  ...["textures", "textures_ui", "textures_ui_items", "inventory", "fight"],
  ...ARCS.flatMap((arc) => [`${arc}_ui`, `${arc}_map`, `${arc}_fight`]),
].map((bundle) => `${bundle}_768`);

interface Manifest {
  assets: string[];
  base_path: string;
}

async function showBundle(gallery: HTMLElement): Promise<void> {
  // The hash without its `#`; an empty one opens the first bundle, `textures_768`.
  const bundle = window.location.hash.slice(1) || BUNDLES[0]!;
  const { assets, base_path } = (await (await fetch(`/res/${bundle}.json`)).json()) as Manifest;
  // A manifest may list other files too; only the pictures are shown.
  const pictures = assets.filter((asset) => /\.(png|jpg)$/.test(asset));
  // The menu is built anew along with the figures, so the mark of the current bundle moves with
  // the choice.
  gallery.replaceChildren(
    menu(bundle),
    ...pictures.map((name) => {
      const figure = document.createElement("figure");
      // Encoded part by part to keep the slashes: `a b/c#1.png` becomes `a%20b/c%231.png`.
      // Unencoded, the `#` would cut the address short.
      const src = `/${base_path}${name.split("/").map(encodeURIComponent).join("/")}`;
      figure.append(
        Object.assign(new Image(), { src, loading: "lazy" }),
        Object.assign(document.createElement("figcaption"), { textContent: name }),
      );
      return figure;
    }),
  );
}

function menu(current: string): HTMLElement {
  const nav = document.createElement("nav");
  for (const bundle of BUNDLES) {
    // Path and query stay as they are, so a click changes only the hash: the page is not loaded
    // again, and the listener in `open` shows the bundle.
    const href = `${window.location.pathname}${window.location.search}#${bundle}`;
    const link = Object.assign(document.createElement("a"), { href, textContent: bundle });
    if (bundle === current) link.setAttribute("aria-current", "page");
    nav.append(link);
  }
  return nav;
}

export const scene: PlayScene = {
  title: "Pictures of the pack",
  async open() {
    const gallery = Object.assign(document.createElement("div"), { className: "pictures" });
    document.getElementById("gameCanvas")!.append(gallery);
    window.addEventListener("hashchange", () => showBundle(gallery));
    // Awaited, so the page counts as open once the figures stand. Their pictures load lazily and
    // may still be on the way.
    await showBundle(gallery);
  },
};
