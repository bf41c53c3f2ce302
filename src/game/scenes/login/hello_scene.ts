// The first screen: asks how the player wants to log in, and remembers it. On a page he is who the page says he
// is, so the buttons of the networks, which need the phone's own programs, stay away.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { platform } from "#platform/platform";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { initLoginSceneUI } from "./init_login_scene_ui";
import { LoginScene } from "./login_scene";

const LOGIN_TYPE = "login.type";
const GUEST = "3";
/** Of the panel around a single button, px. */
const NARROW_WIDTH = 360;

export class HelloScene extends Scene {
  private readonly isRemembered = Boolean(platform.storage.getItem(LOGIN_TYPE));

  /** `laterFiles` are still under way: the login waits for them. */
  constructor(private readonly laterFiles: readonly string[] = []) {
    super();
    if (this.isRemembered) initLoginSceneUI(this);
    else this.offerChoice();
  }

  override onEnter(): void {
    super.onEnter();
    this.scheduleUpdate();
  }

  override update(): void {
    if (this.isRemembered) this.logIn();
  }

  private offerChoice(): void {
    Scene.attachBackground(this, "textures_ui:loader_start");
    const choice = loadLayout("ui:menu/login/sign_in.json");
    for (const name of ["btn_vk", "btn_fb"]) choice.requireChild(name, Button).setHidden(true);
    choice.setWidth(NARROW_WIDTH);
    choice.requireChild("btn_guest", Button).onClicked.connect(() => this.logIn());
    const root = new Widget();
    root.addChild(choice);
    giveRoot(this, 0, root);
  }

  private logIn(): void {
    this.unscheduleUpdate();
    platform.director.runScene(new LoginScene(this.laterFiles));
    platform.storage.setItem(LOGIN_TYPE, GUEST);
  }
}
