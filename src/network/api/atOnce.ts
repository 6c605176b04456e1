/**
 * For requests that the user waits for with nothing else to do: touches are blocked from the first moment on. With `showLoading: true` alone, an
 * answer that comes quickly blocks nothing.
 */
export const atOnce = { showLoading: true, showLoadingDelay: 0 };
