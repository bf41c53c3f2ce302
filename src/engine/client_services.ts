// What the framework needs of the client above it. The start code hands it in with setClientServices;
// pages and tests without a client get along with the defaults.
import type { Action } from "#platform/actions/action";
import { delayTime } from "#platform/actions/actions";
import type { Size } from "#platform/geometry";
import { platform } from "#platform/platform";

/** A sound of the game, looked up in the sound map; asset ids are plain texts instead. */
export interface SoundValue {
  readonly name: string;
}

export interface SoundMap {
  /** Asset ids of the sound's variants; undefined when the map does not know the sound. */
  get(sound: SoundValue): readonly string[] | undefined;
}

export interface ClientServices {
  /** Smallest size, in px, over which a widget is hit by a touch, centred on the widget. */
  touchZone: Size;
  /** A touch that travelled further than this, in px, drags a scroll widget instead of clicking. */
  touchMoveThresholdPx: number;
  /** "android", "ios" or the name of the web portal. */
  runningPlatform: () => string;
  /** Address of the service that hands out bundles without a folder of their own; ends in "/". */
  bundlesUrl: string;
  /** On phones: loads the files behind the client's own loader, and looks for an update. */
  showLoader: (urls: readonly string[], completion: () => void) => void;
  sounds: SoundMap;
  /** Played by every button after a click; undefined for silent buttons. */
  clickSound: SoundValue | string | undefined;
  /** Shakes the widgets that may be pressed when a tap went beside them; amplitudes in px. */
  shake: (
    seconds: number,
    samplesPerSecond: number,
    amplitudeX: number,
    amplitudeY: number,
  ) => Action;
}

export function defaultClientServices(): ClientServices {
  return {
    touchZone: { width: 0, height: 0 },
    touchMoveThresholdPx: 5,
    runningPlatform: () => "web",
    bundlesUrl: "",
    showLoader: (urls, completion) => platform.loader.preload(urls, completion),
    sounds: { get: () => undefined },
    clickSound: undefined,
    shake: (seconds) => delayTime(seconds),
  };
}
