/** Does what can wait when the browser has nothing better to do, but within a second. */
export const whenIdle = (work: () => void) => requestIdleCallback(work, { timeout: 1000 });
