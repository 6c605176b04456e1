// Made by build/pageLoader.ts.
declare module 'page-loader' {
  /**
   * Loads the files that `open` imports without running them; a development build runs them. What is only fetched ahead ('prefetch') may have to
   * be asked for again, and takes up no memory till then.
   */
  export const fetchFiles: (open: () => Promise<unknown>, how?: 'modulepreload' | 'prefetch') => void;
}
