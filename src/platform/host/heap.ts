/** Kilobytes of the program's memory, where the browser tells. */
export function getHeapKb(): { used: number; total: number } | undefined {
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
