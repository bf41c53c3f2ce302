// The page of the script playground: each press of its button shows the texts as they are now.
import { openGame } from "#game/scenes/fight/testing/open_fight";
import { platform, startPlatform } from "#platform/platform";
import { PlaygroundScene } from "./playground_scene";

await startPlatform(document.getElementById("gameCanvas")!);
await openGame();
const show = () => platform.director.runScene(new PlaygroundScene());
document.getElementById("controls")!.addEventListener("submit", (event) => {
  event.preventDefault();
  show();
});
show();
document.body.dataset.state = "open";
