// Lists every *.scene.ts of the project and opens the one that the address names: ?scene=platform/text/text
import { describeError } from "#platform/describe_error";
import { Scene } from "#platform/nodes/scene";
import { platform, startPlatform } from "#platform/platform";
import type { PlayScene, PlayStage } from "./play_scene";

const DESIGN = { width: 1365, height: 768 };

/**
 * Maps each path to a function that imports the file, so a scene's code runs only when it is
 * opened. Vite reads the pattern while building, so it has to be a literal.
 */
const files = import.meta.glob<{ scene: PlayScene }>("/src/**/*.scene.ts");

/** "/src/platform/text/text.scene.ts" → "platform/text/text" */
const nameOf = (path: string) => path.replace(/^\/src\/|\.scene\.ts$/g, "");

/**
 * Groups the links by folder: `platform/text/text` stands under the heading `platform/text` as
 * "text". A section is made when its folder first turns up in the sorted paths.
 */
function fillList(current: string | undefined): void {
  const list = document.getElementById("scenes")!;
  const folders = new Map<string, HTMLElement>();
  for (const path of Object.keys(files).sort()) {
    const name = nameOf(path);
    const folder = name.slice(0, name.lastIndexOf("/"));
    let group = folders.get(folder);
    if (!group) {
      group = document.createElement("section");
      group.append(Object.assign(document.createElement("h2"), { textContent: folder }));
      folders.set(folder, group);
      list.append(group);
    }
    const link = document.createElement("a");
    link.href = `?scene=${name}`;
    link.textContent = name.slice(folder.length + 1).replaceAll("_", " ");
    if (name === current) link.setAttribute("aria-current", "page");
    group.append(link);
  }
}

async function open(name: string): Promise<void> {
  const path = Object.keys(files).find((candidate) => nameOf(candidate) === name);
  if (!path) throw new Error(`There is no scene "${name}": its file would be src/${name}.scene.ts`);
  // Loads the scene's module before the platform starts, so an import that fails ends the opening
  // early.
  const { scene: page } = await files[path]!();
  document.title = page.title;
  await startPlatform(document.getElementById("gameCanvas")!);
  platform.view.setDesignResolution(DESIGN.width, DESIGN.height);
  const scene = new Scene();
  platform.director.runScene(scene);
  // `runScene` may not take effect at once, and `PlayStage` promises a scene that is running.
  await until(() => scene.isRunning());
  const stage: PlayStage = {
    scene,
    ...DESIGN,
    // Without a position the node lands at 682.5, 384, the middle of the design size.
    add(node, x = DESIGN.width / 2, y = DESIGN.height / 2) {
      node.setPosition(x, y);
      scene.addChild(node);
    },
  };
  await page.open(stage);
}

/**
 * Looks at once and then once a frame. There is no time limit: a condition that stays false keeps
 * the page from opening.
 */
function until(condition: () => boolean): Promise<void> {
  return new Promise((resolve) => {
    const look = () => (condition() ? resolve() : requestAnimationFrame(look));
    look();
  });
}

/**
 * Shows the failure in the page as well as in the console.
 */
function showFailure(error: unknown): void {
  console.error(error);
  const notice = document.createElement("pre");
  notice.textContent = describeError(error);
  notice.className = "failure";
  document.getElementById("gameCanvas")!.append(notice);
}

const current = new URLSearchParams(window.location.search).get("scene") ?? undefined;
fillList(current);
// A failure is caught here, so the page still reaches its open state, with the notice in place of
// the scene. Without a name in the address there is only the list.
if (current) await open(current).catch(showFailure);
// The picture test waits for this.
document.body.dataset.state = "open";
