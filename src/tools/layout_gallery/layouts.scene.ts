// Every layout of the built pack: ?scene=tools/layout_gallery/layouts#menu/login/sign_in
// Names behind a comma are widgets that start hidden and are shown here: #shared/loading_block,btn
// Several layouts with "+" between them lie upon each other. A language stands at the end: #shared/loading_block@ru
import { Application } from "#engine/application";
import { engine } from "#engine/globals";
import { loadBundles } from "#engine/testing/load_bundles";
import { Context } from "#engine/ui/context";
import { Image } from "#engine/ui/image";
import { ImageStyle } from "#engine/ui/image_style";
import { Widget } from "#engine/ui/widget";
import { registerClientClasses } from "#game/client/ui/layout_classes";
import { Scene } from "#platform/nodes/scene";
import { platform } from "#platform/platform";
import type { PlayScene } from "../playground/play_scene";
import { makeLayout, setHiddenAll } from "./sample_contents";
import { fillSamples } from "./samples";

const MANIFESTS = [
  "res/ui.json",
  "res/fonts.json",
  "res/textures_768.json",
  "res/textures_ui_768.json",
  "res/arcs_arc00_ui_768.json",
  "res/arcs_arc00_map_768.json",
  "res/arcs_arc00_fight_768.json",
  "res/fight_768.json",
];

/** What lies behind a layout in the game, by the beginning of its name. */
const BACKGROUNDS: readonly [start: string, picture: string][] = [
  ["fight/fight_result", "textures_ui:bg_platform_win"],
  ["campaign/arc", "textures_ui:bg_center"],
  ["campaign/map", "textures:ui/campaign_map/bg_map_3"],
  ["menu/login", "textures_ui:loader_start"],
  ["menu/dashboard", "textures_ui:bg_welcome"],
  ["clans", "textures:ui/leaderboard/bg_platform_horizon"],
  ["leaderboard", "textures:ui/leaderboard/bg_platform_horizon"],
  ["profile", "textures:ui/leaderboard/bg_platform_horizon"],
  ["shared/dialog", "textures_ui:bg_dialogue"],
  ["team", "textures_ui:bg_left_light"],
  ["", "textures_ui:bg_dark"],
];
/** While the wanted one is not drawn yet. */
const LAST_BACKGROUND = "textures_ui:loader_start";

async function open(): Promise<void> {
  platform.log.level = "warn";
  readPackFromTop();
  new Application({ major: 1, minor: 0, rev: 0 });
  registerClientClasses();
  await loadBundles(MANIFESTS);
  const allNames = [...namesOfLayouts()];
  listLinks(allNames);
  const context = new Context();
  // A scene of its own: the playground's was made before the screen's proportions were known.
  const scene = new Scene();
  scene.addChild(context);
  platform.director.runScene(scene);
  const showPage = () => {
    const [names = "", language = "en"] = window.location.hash.slice(1).split("@");
    const [name = "", ...shown] = decodeURIComponent(names).split(",");
    platform.storage.setItem("cfg.locale", language);
    context.show(page(name || allNames[0]!, shown));
  };
  window.addEventListener("hashchange", showPage);
  showPage();
}

/** The pack's addresses are relative to the game's page, which lies at the top. */
function readPackFromTop(): void {
  // Written out, the links of the list keep leading to this page.
  for (const link of document.querySelectorAll("a")) link.href = `${link.href}`;
  document.head.prepend(Object.assign(document.createElement("base"), { href: "/" }));
}

function* namesOfLayouts() {
  for (const url of engine.assets.getAssetsList()) {
    const name = /^res\/ui\/(.+)\.json$/.exec(url)?.[1];
    if (name) yield name;
  }
}

function page(names: string, shown: readonly string[]): Widget {
  const pane = new Widget();
  const paths = names.split("+");
  pane.addChild(background(paths[0]!));
  for (const path of paths) {
    const layout = makeLayout(path);
    if (!layout) continue;
    layout.setHidden(false);
    for (const hidden of shown) setHiddenAll(layout, hidden, false);
    fillSamples(layout, path);
    // Parts of a screen have no place of their own.
    const { width, height } = layout.getSize();
    if (!layout.getAnchor() && width < pane.getWidth()) {
      layout.setOrigin((pane.getWidth() - width) / 2, (pane.getHeight() - height) / 2);
    }
    pane.addChild(layout);
  }
  return pane;
}

function background(name: string): Widget {
  const image = new Image();
  const wanted = BACKGROUNDS.find(([start]) => name.startsWith(start))?.[1] ?? LAST_BACKGROUND;
  const isThere = engine.assets.getPictureUrl(wanted);
  image.setBitmap(isThere ? wanted : LAST_BACKGROUND);
  image.setStyle(ImageStyle.Fill);
  image.setSizePolicy(3);
  return image;
}

function listLinks(names: readonly string[]): void {
  const list = document.getElementById("scenes");
  const section = document.createElement("section");
  const { pathname, search } = window.location;
  section.append(Object.assign(document.createElement("h2"), { textContent: "layouts" }));
  for (const name of names) {
    const link = document.createElement("a");
    section.append(
      Object.assign(link, { href: `${pathname}${search}#${name}`, textContent: name }),
    );
  }
  list?.prepend(section);
}

export const scene: PlayScene = { title: "Layouts", open };
