/**
 * Gives TypeScript the types of `postcss-pxtorem`: four required options, a PostCSS plugin back.
 */
declare module 'postcss-pxtorem' {
  const designPixels: (options: {
    rootValue: number;
    unitPrecision: number;
    propList: string[];
    minPixelValue: number;
  }) => import('postcss').Plugin;
  export default designPixels;
}
