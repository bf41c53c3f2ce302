// One hero or mob, chosen in the page's lists: its model, weapons, shadow and status bar, and its attack.
import { Context } from "#engine/ui/context";
import { Utils } from "#game/client/fight/utils";
import { Scene } from "#game/core/navigation/scene";
import { game } from "#game/globals";
import { loadAnimationSet } from "#game/player/load_animation_controller";
import { HeroesCreation } from "#game_core/balance/heroes_creation";
import { platform } from "#platform/platform";
import { CharacterNode } from "./character_node";

const BACKGROUND = "arcs_arc00_fight:eu_londonNight";
const LEVEL = 12;
const PLACE = { x: 200, y: 200 };
/**
 * The text of the first option in both lists. Such an option has no value of its own, so its text
 * serves as one, and `chosenIn` compares with it.
 */
export const NOTHING_CHOSEN = "--";

/**
 * What `show` needs, whether it came from a hero or from a mob; `readChoice` brings both into this
 * form.
 */
interface ModelRecord {
  model: string;
  animationSetId: string | null | undefined;
  skin?: string | undefined;
  /**
   * By position: the first goes to the main slot, the second to the additional one. Either may be
   * missing, and that hand stays empty.
   */
  weapons: readonly [main?: string | null, second?: string | null];
}

export class ModelsScene extends Scene {
  __node: CharacterNode | undefined;

  override onEnter(): void {
    super.onEnter();
    // Built at the first entry only. A later one keeps the node, whose updates are scheduled in
    // `show` alone.
    if (!this.__initialized) this.__buildUI();
  }

  /** Entered again, the model stands still. */
  override onExit(): void {
    super.onExit();
    this.__node?.unscheduleUpdate();
  }

  __buildUI(): void {
    // Set before the work, so a build that failed is not tried again at the next entry.
    this.__initialized = true;
    // An unknown hero or mob, or a missing model, throws from `readChoice` and ends here in the
    // log; the background attached by then stays.
    try {
      this.addChild(new Context());
      Scene.attachBackground(this, BACKGROUND);
      // Has to precede `readChoice`, which looks the hero up in it. It replaces the database for
      // the whole game, not just for this scene.
      game.CharactersDatabase = HeroesCreation.getHeroDatabase();
      const record = readChoice();
      if (record) this.show(record);
    } catch (error) {
      platform.log.error("Failed to build UI:");
      platform.log.error(String(error));
    }
  }

  /**
   * Weapons, shadow and bar are put on before the node joins the scene. The attack is only
   * triggered here; it plays as the scheduled `update` advances the skeleton.
   */
  private show({ model, animationSetId, skin, weapons: [main, second] }: ModelRecord): void {
    const controller = loadAnimationSet(animationSetId);
    const node = new CharacterNode(model, skin, controller);
    if (main) node.loadMainWeapon(Utils.getWeaponModelResId(main));
    if (second) node.loadAdditionalWeapon(Utils.getWeaponModelResId(second));
    node.showDefaultShadow();
    node.showStatusBar(LEVEL);
    controller.trigger("on_attack");
    node.setPosition(PLACE);
    // Kept so that `onExit` can stop its updates; it stays undefined when nothing was chosen or
    // the build failed.
    this.__node = node;
    node.scheduleUpdate();
    this.addChild(node);
  }
}

/** Of both lists the heroes' counts first. Heroes are shown as they are by default, with empty hands. */
function readChoice(): ModelRecord | undefined {
  const heroId = chosenIn("heroes");
  if (heroId) {
    const character = game.CharactersDatabase.getHero(heroId)?.getCharacter("default");
    if (!character) throw new Error(`There is no hero "${heroId}"`);
    const mesh = character.getMeshResourceId() ?? "";
    const model = Utils.getHeroModelResId(mesh);
    // Thrown here so that the log names the hero, before a skeleton is loaded.
    if (!model) throw new Error(`No mounted bundle holds the model of hero "${heroId}"`);
    return { model, animationSetId: character.getAnimationSetId(), weapons: [] };
  }
  const mobId = chosenIn("mobs");
  // Nothing chosen in either list is no error: the scene then shows its background alone.
  if (!mobId) return undefined;
  const mob = game.MobDatabase.getMob(mobId);
  if (!mob) throw new Error(`There is no mob "${mobId}"`);
  return {
    model: Utils.getMobModelResId(mob.getMeshResourceId() ?? ""),
    animationSetId: mob.getAnimationSetId(),
    skin: mob.getSkinId() ?? undefined,
    weapons: [mob.getMainWeaponModelResourceId(), mob.getSecondWeaponModelResourceId()],
  };
}

function chosenIn(listId: string): string | undefined {
  const list = document.getElementById(listId) as HTMLSelectElement | null;
  // A page without such a list counts as nothing chosen.
  return list && list.value !== NOTHING_CHOSEN ? list.value : undefined;
}
