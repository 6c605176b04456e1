/** For what has no page of its own, a sheet for instance: does one work at a time, and what would begin meanwhile does not happen. */
export function oneAtATime() {
  let isWorking = false;
  return async <T>(work: () => Promise<T>): Promise<T | undefined> => {
    if (isWorking) return undefined;
    isWorking = true;
    try {
      return await work();
    } finally {
      isWorking = false;
    }
  };
}
