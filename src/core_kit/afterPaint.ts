/** Resolves once the browser has painted what has just been drawn: the user sees it before anything else is done. */
export const afterPaint = () => new Promise<void>((done) => requestAnimationFrame(() => setTimeout(done)));
