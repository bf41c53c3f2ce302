// A row with the button of a hero's primary ability; the button's tag is the ability's description.
import type { Event } from "#engine/events/event";
import type { Button } from "#engine/ui/button";
import { HorizontalLayout } from "#engine/ui/horizontal_layout";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { game } from "../../../globals";
import { primaryAbilityOf } from "./hero_records";

/**
 * The row starts empty and takes its size from its content. `fillInfo` appends without removing,
 * so an owner who switches to another hero calls `clearInfo` first.
 */
export class SkillAbilityWidget extends Widget {
  constructor(_characterId?: string) {
    super();
    this.setSizePolicy(SizePolicy.Minimum, SizePolicy.Minimum);
    const layout = new HorizontalLayout();
    layout.setItemSpacing("0.021vw");
    this.setLayout(layout);
  }

  /** Adds the button "ability_btn" for one of the player's heroes. */
  fillInfo(heroId: string, _level: number, clicked?: Event<[button: Button]>): void {
    // A hero whom the player does not have, or one without a known ability, throws before a button
    // is made, and the row stays as it was.
    const hero = game.PlayerEntity.getPlayerHeroById(heroId);
    if (!hero) throw new Error(`The player has no hero "${heroId}"`);
    const ability = primaryAbilityOf(hero);
    const icon = ability.getIconResourceId();

    const button = new ImageButton();
    button.setName("ability_btn");
    button.setSizePolicy(SizePolicy.Fixed, SizePolicy.Fixed);
    button.setSize("0.066vw", "0.0645vw");
    button.setStyle(Image.StyleFit);
    // One icon for all three states, so pressing or disabling does not swap the picture.
    button.setStates({ normal: icon, pressed: icon, disabled: icon });
    button.setTag(ability);
    // The listener gets the button and can read the ability from its tag. Without `clicked` a tap
    // has no effect from here; the owner can still find the button by its name.
    if (clicked) button.onClicked.connect(() => clicked.notify(button));

    const frame = new Image(button);
    frame.setBitmap("textures_ui:fr_ability");
    frame.setSizeFromParent(1, 1);
    frame.setSizePolicy(SizePolicy.FromParent, SizePolicy.FromParent);
    frame.setStyle(Image.StyleFit);
    this.addChild(button);
  }

  clearInfo(): void {
    // Children move up after each removal, so index 0 is always the next one to go.
    while (this.hasChildren()) this.removeChildAt(0);
  }
}
