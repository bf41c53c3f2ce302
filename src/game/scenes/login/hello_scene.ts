// The first screen: asks how the player wants to log in, and remembers it. On a page he is who the page says he
// is, so the buttons of the networks, which need the phone's own programs, stay away.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import type { Stop } from "../../core/navigation/lifetime";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { PhoneLogins, type SocialNetwork } from "../../core/platform/phone_logins";
import { initLoginSceneUI } from "./init_login_scene_ui";
import { LoginScene } from "./login_scene";

const LOGIN_TYPE = "login.type";
/** As they are stored. */
const METHODS = { VK: "1", FACEBOOK: "2", guest: "3" };
/** Where both have a result, the first counts. */
const NETWORKS = ["FACEBOOK", "VK"] as const;
/** After so long without an answer the buttons come back; a later answer still counts. */
const SILENCE_MS = 15_000;
/** Of the panel around a single button, px. */
const NARROW_WIDTH = 360;

export class HelloScene extends Scene {
  private readonly logins = platform.phone && new PhoneLogins(platform.phone);
  private pending: SocialNetwork | undefined;
  private isResumed = false;
  private isChoiceOffered = false;
  private stopWaiting: Stop | undefined;

  /** `laterFiles` are still under way: the login waits for them. */
  constructor(private readonly laterFiles: readonly string[] = []) {
    super();
    if (platform.storage.getItem(LOGIN_TYPE)) initLoginSceneUI(this);
    else this.offerChoice();
  }

  override onEnter(): void {
    super.onEnter();
    this.scheduleUpdate();
  }

  override update(): void {
    const stored = platform.storage.getItem(LOGIN_TYPE);
    if (this.logins) platform.log.log(`loginType=${stored}`);
    if (stored && !this.isResumed) this.resumeLogin(stored);
    else this.askForResult();
  }

  private resumeLogin(method: string): void {
    this.isResumed = true;
    const network = NETWORKS.find((one) => METHODS[one] === method);
    if (!this.logins || method === METHODS.guest) this.logIn(METHODS.guest);
    else if (network) this.signIn(network);
    else this.offerChoice();
  }

  private offerChoice(): void {
    this.hideLoader();
    if (this.isChoiceOffered) return;
    this.isChoiceOffered = true;
    Scene.attachBackground(this, "textures_ui:loader_start");
    const choice = loadLayout("ui:menu/login/sign_in.json");
    const button = (name: string) => choice.requireChild(name, Button);
    button("btn_vk").onClicked.connect(() => this.signIn("VK"));
    button("btn_fb").onClicked.connect(() => this.signIn("FACEBOOK"));
    button("btn_guest").onClicked.connect(() => this.logIn(METHODS.guest));
    if (!this.logins) {
      for (const name of ["btn_vk", "btn_fb"]) button(name).setHidden(true);
      choice.setWidth(NARROW_WIDTH);
    }
    const root = new Widget();
    root.addChild(choice);
    giveRoot(this, 0, root);
  }

  private signIn(network: SocialNetwork): void {
    this.pending = network;
    this.showLoader();
    this.stopWaiting?.();
    this.stopWaiting = this.whileShown.after(SILENCE_MS, () => this.offerChoice());
    this.askPhone((logins) => logins.logIn(network));
  }

  private askForResult(): void {
    const { pending } = this;
    if (!pending) return;
    this.askPhone((logins) => {
      // Asked first: a login that ends between the two questions must not pass for a cancelled one.
      const isOver = !logins.isPending(pending);
      const answered = NETWORKS.find((network) => logins.getResult(network));
      if (answered) this.logIn(METHODS[answered]);
      else if (isOver) this.giveUp();
    });
  }

  private askPhone(ask: (logins: PhoneLogins) => void): void {
    try {
      if (this.logins) ask(this.logins);
    } catch (problem) {
      platform.log.error(`The phone cannot sign in: ${describeError(problem)}`);
      this.giveUp();
    }
  }

  private giveUp(): void {
    this.pending = undefined;
    this.offerChoice();
  }

  private logIn(method: string): void {
    this.unscheduleUpdate();
    platform.director.runScene(new LoginScene(this.laterFiles));
    platform.storage.setItem(LOGIN_TYPE, method);
  }
}
