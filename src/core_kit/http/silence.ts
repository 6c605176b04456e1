/** Calls `giveUp` once nothing has been `heard` for `patience` milliseconds; with 0, never. */
export function watchSilence(giveUp: () => void, patience = 20_000) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = () => clearTimeout(timer);
  const heard = () => {
    end();
    if (!patience) return;
    const due = Date.now() + patience;
    timer = setTimeout(() => {
      // The phone has slept: what has come meanwhile is only heard now.
      if (Date.now() > due + 1000) timer = setTimeout(giveUp, patience);
      else giveUp();
    }, patience);
  };
  heard();
  return { heard, end };
}

/** Waits for what says from time to time that it gets on. Holds nothing once it has been silent for too long. */
export async function whileHeard<T>(begin: (heard: () => void) => Promise<T>, patience?: number): Promise<T | undefined> {
  let giveUp = () => {};
  const givenUp = new Promise<undefined>((done) => (giveUp = () => done(undefined)));
  const { heard, end } = watchSilence(giveUp, patience);
  try {
    return await Promise.race([begin(heard), givenUp]);
  } finally {
    end();
  }
}
