// Made by build/pageLoader.ts.
declare module 'page-loader' {
  /** Loads the files that `open` imports without running them; a development build runs them. */
  export const fetchFiles: (open: () => Promise<unknown>) => void;
}
