// What only phones have. In a browser it is there, does nothing and never fails.

export class PhoneStandIn {
  /** Static methods of the phone's own classes answer with an empty text. */
  callStaticMethod(_className: string, _method: string, ..._values: unknown[]): string {
    return "";
  }

  /** What the phone's store sells. */
  getStoreProducts(): readonly never[] {
    return [];
  }

  requestReview(): void {}

  isRewardedVideoAvailable(): boolean {
    return false;
  }

  /** Files that a newer version would bring. */
  isUpdateAvailable(): boolean {
    return false;
  }

  collectGarbage(): void {}

  /** Kilobytes of the program's memory, where the browser tells. */
  getHeapKb(): { used: number; total: number } | undefined {
    const { memory } = performance as {
      memory?: { usedJSHeapSize: number; totalJSHeapSize: number };
    };
    if (!memory) return undefined;
    const { usedJSHeapSize, totalJSHeapSize } = memory;
    return {
      used: Math.round(usedJSHeapSize / 1024),
      total: Math.round(totalJSHeapSize / 1024),
    };
  }
}
