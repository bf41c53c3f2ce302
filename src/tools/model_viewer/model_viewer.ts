// The page of the models: a new scene for each choice.
import { game } from "#game/globals";
import { openGame } from "#game/scenes/fight/testing/open_fight";
import { platform, startPlatform } from "#platform/platform";
import { ModelsScene, NOTHING_CHOSEN } from "./models_scene";

// The order matters: the platform runs before the game is opened, and the lists below read
// databases of the opened game.
await startPlatform(document.getElementById("gameCanvas")!);
await openGame();

const lists = {
  heroes: game.CharactersDatabase.getAll().map(({ id }) => id),
  mobs: [...game.MobDatabase.map.keys()],
};
for (const [id, names] of Object.entries(lists)) {
  const list = document.getElementById(id) as HTMLSelectElement;
  list.append(...[NOTHING_CHOSEN, ...names].map((name) => new Option(name)));
  // The other list would hide the choice, or be hidden by it.
  list.addEventListener("change", () => {
    // Setting a value from code fires no `change`, so the two lists do not set each other off.
    for (const other of Object.keys(lists).filter((name) => name !== id)) {
      (document.getElementById(other) as HTMLSelectElement).value = NOTHING_CHOSEN;
    }
    show();
  });
}
document.getElementById("controls")!.addEventListener("submit", (event) => {
  // Otherwise the browser would submit the form and load the page anew, losing the choice.
  event.preventDefault();
  show();
});
// Index 0 is the entry for nothing, so this is the first hero.
(document.getElementById("heroes") as HTMLSelectElement).selectedIndex = 1;
show();
document.body.dataset.state = "open";

function show(): void {
  // The new scene reads the lists itself when it is entered, so the choice has to be made before
  // this call.
  platform.director.runScene(new ModelsScene());
}
