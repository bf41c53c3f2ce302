// The one root object of the client: fits the design resolution to the screen, mounts asset bundles and
// hands the platform's life-cycle hooks to the start code's delegate.
import type { Size } from "#platform/geometry";
import type { LifecycleHooks } from "#platform/host/lifecycle";
import { platform } from "#platform/platform";
import { MusicPlayer } from "./audio/music_player";
import { BundleDownloads } from "./bundle_downloads";
import { engine } from "./globals";
import { dropUpdate, loadOnPhone } from "./phone_bundles";
import { registerEngineClasses } from "./reflect/engine_classes";
import { RESOLUTION_GROUPS, ResolutionGroup } from "./resolution_group";
import { Assets } from "./resources/assets";
import { AutoreleasePool } from "./resources/autorelease_pool";
import { isBundleManifest } from "./resources/bundle";
import { ResourceManager } from "./resources/resource_manager";
import { units } from "./units";

interface Version {
  major: number;
  minor: number;
  rev: number;
}

interface ApplicationDelegate extends LifecycleHooks {
  /** Opens the first screen. */
  onStart(): void;
}

export class Application {
  readonly assets = new Assets();
  readonly resources = new ResourceManager();
  readonly musicPlayer = new MusicPlayer();
  private readonly downloads: BundleDownloads;
  private displaySize: Size = { width: 0, height: 0 };
  private isSizeDirty = false;

  /** Throws when there is an application already. */
  constructor(private readonly version: Version) {
    if (engine.isRunning) throw new Error("Application is already running.");
    // The top pool: what is autoreleased before the first scene lives for the whole run.
    new AutoreleasePool();
    this.downloads = new BundleDownloads(this.assets, this.getVersionString());
    registerEngineClasses();
    this.resize(platform.view.getFrameSize());
    platform.view.onFrameChange = () => this.adjustSize();
    engine.start(this);
  }

  static GetInstance(): Application {
    return engine.application;
  }

  run(delegate: ApplicationDelegate): void {
    Object.assign(platform.lifecycle, {
      onExit: () => delegate.onExit?.(),
      onBeforePause: () => delegate.onBeforePause?.(),
      onAfterPause: () => delegate.onAfterPause?.(),
      onBeforeResume: () => delegate.onBeforeResume?.(),
      onAfterResume: () => delegate.onAfterResume?.(),
    } satisfies LifecycleHooks);
    delegate.onStart();
  }

  /**
   * Mounts the bundles of these manifests, such as "res/ui.json", and preloads their files behind the
   * preload screen, or a phone's loader. Calls back with false, at once, when all were mounted before, and
   * otherwise without a value when that screen is done.
   */
  downloadAssets(manifestNames: readonly string[], callback: (downloaded?: boolean) => void): void {
    const missing = [...new Set(manifestNames)].filter((name) => !this.assets.isBundleLoaded(name));
    if (missing.length === 0) {
      callback(false);
      return;
    }
    this.downloads.fetch(missing, () => {
      if (platform.phone) {
        loadOnPhone(platform.phone, this.downloads, callback);
        return;
      }
      // The preload screen offers to try again: manifests that did not arrive are among what it asks for.
      const absent = missing.filter((name) => !this.assets.isBundleLoaded(name));
      this.adjustSizeIfNeeded();
      platform.loader.preload([...absent, ...this.assets.getPreloadList()], () => {
        const haveCome = absent.some((name) => isBundleManifest(platform.loader.getContent(name)));
        if (haveCome) this.downloadAssets(manifestNames, () => callback());
        else callback();
      });
    });
  }

  /** Mounts the bundles and leaves their files to the caller, who learns whether all manifests came. */
  mountBundles(manifestNames: readonly string[], callback: (areMounted: boolean) => void): void {
    const isMounted = (name: string) => this.assets.isBundleLoaded(name);
    const missing = [...new Set(manifestNames)].filter((name) => !isMounted(name));
    if (missing.length === 0) callback(true);
    else this.downloads.fetch(missing, () => callback(missing.every(isMounted)));
  }

  /** Puts the package's files in the place of a phone's update that is of no use. False when there is none. */
  dropUpdate(done: () => void): boolean {
    return platform.phone !== undefined && dropUpdate(platform.phone, this.downloads, done);
  }

  getAssets(): Assets {
    return this.assets;
  }

  getResourceManager(): ResourceManager {
    return this.resources;
  }

  getVersionString(): string {
    const { major, minor, rev } = this.version;
    return `${major}.${minor}.${rev}`;
  }

  /** The same in all versions. */
  getVersionCode(): number {
    return 10;
  }

  /** The design area of the screen on show, or of the one that is being built, in px. */
  getDisplaySize(): Size {
    return this.displaySize;
  }

  /** The window has changed: the design area follows when the next scene is built; a phone's never does. */
  adjustSize(): void {
    this.isSizeDirty = true;
  }

  adjustSizeIfNeeded(): void {
    if (!this.isSizeDirty) return;
    if (!platform.isNative) this.resize(platform.view.getFrameSize());
    this.isSizeDirty = false;
  }

  /** Lengths are those of the screen on show, which keeps the design area that it was built for. */
  followScreen(size: Size): void {
    const { width, height } = this.displaySize;
    if (size.width === width && size.height === height) return;
    this.useSize(size);
    // The next one is built for the window again.
    this.isSizeDirty = true;
  }

  private resize(frame: Size): void {
    const group = ResolutionGroup.match(RESOLUTION_GROUPS, frame);
    const size = group.adjust(frame);
    platform.log.log(`Display size: (${frame.width}x${frame.height})`);
    platform.log.log(`Resolution group: ${group.name}(${group.size.width}x${group.size.height})`);
    platform.log.log(`Frame size: (${size.width}x${size.height})`);
    this.useSize(size);
  }

  private useSize(size: Size): void {
    platform.view.setDesignResolution(size.width, size.height);
    units.setDesignResolution(size);
    this.displaySize = size;
  }
}
