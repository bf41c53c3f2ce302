// What the program does when its page is hidden, shown again or closed.

/** Set by the start code. */
export interface LifecycleHooks {
  onExit?: () => void;
  onBeforePause?: () => void;
  onAfterPause?: () => void;
  onBeforeResume?: () => void;
  onAfterResume?: () => void;
}

export function watchPage(hooks: LifecycleHooks, pause: () => void, resume: () => void): void {
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) {
      hooks.onBeforePause?.();
      pause();
      hooks.onAfterPause?.();
    } else {
      hooks.onBeforeResume?.();
      resume();
      hooks.onAfterResume?.();
    }
  });
  window.addEventListener("pagehide", () => hooks.onExit?.());
}
