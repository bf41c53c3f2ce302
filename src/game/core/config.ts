// Settings that are compiled in. Addresses lie on the page's own origin.
import { platform } from "#platform/platform";

/** Phones widen what a finger must hit. */
const touchZonePx = () => (platform.isNative ? 80 : 0);

export const Config = {
  SERVER_API_URL: "/game/",
  LOGIN_API_URL: "/game-login/",
  BUNDLES_URL: "/game/bundles/",
  FACEBOOK_PRODUCT_INFO_URL: "/game/",
  /** A request that got no answer by then counts as failed. */
  REQUEST_TIMEOUT_MS: 20_000,
  /** A gap between two frames that ends the session. */
  SESSION_TIMEOUT_SECONDS: 240,
  SESSION_REFRESH_SECONDS: 45,

  SUPPORT_MAIL: "support@norvale.example",
  /** Where a newer client is to be had. */
  UPDATE_URLS: {
    ios: "https://norvale.example/ios",
    android: "https://norvale.example/android",
    web: "https://norvale.example/",
  },

  /** Smallest size in px over which a widget is hit. */
  get TOUCH_ZONE_WIDTH(): number {
    return touchZonePx();
  },
  get TOUCH_ZONE_HEIGHT(): number {
    return touchZonePx();
  },
  /** Velocity of a flung campaign map for each px of the last touch move. */
  INERTIA_SCROLL_FACTOR: 25,
  /** The velocity left after a frame. */
  INERTIA_ACCELERATION_FACTOR: 0.96,
  /** px per second below which the map stands. */
  INERTIA_THRESHOLD: 0.3,
  /** px after which a touch drags instead of clicking. */
  TOUCH_MOVE_THRESHOLD: 5,
  DEFAULT_LANGUAGE: "en",

  /** Counting numbers: seconds, seconds, units per second. */
  UPDATE_NUMBER_MAX_TIME: 1,
  UPDATE_NUMBER_SCALE_ANIM_TIME: 1,
  UPDATE_NUMBER_MIN_VELOCITY: 20,

  /** Fight, in seconds. Two of the names are misspelt, each in its own way. */
  FIGHT_ANNOUNCE_DELAY: 0.5,
  MELEE_JUMP_DURATION: 0.15,
  JUMP_IN_DURATION: 0.25,
  FIGHT_DEATH_DISSAPEAR_DURATION: 0.3,
  FIGHT_DEATH_DISSAPER_DELAY: 0.7,

  /** Minutes. */
  OFFER_AUTOMATICALLY_SHOW_PERIOD: 5,
  get VIDEO_ENABLED(): boolean {
    return platform.isNative;
  },
  /** Milliseconds after which a start that has not finished is reported. */
  LOGINSCENE_TIMEOUT: 30_000,
  /** Milliseconds without a step of the fight's calculator. */
  FIGHT_SCENE_WAIT_TIMEOUT: 10_000,
  /** Minutes for which a leaderboard is kept. */
  LEADERBOARD_REFRESH: 10,
  /** Milliseconds after an energy refill in which a refused start is sent again. */
  AFTER_ADS_REQUEST_RETRY: 20_000,
} as const;
