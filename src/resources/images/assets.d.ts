/** A picture drawn by the build. In CSS, write its URL within double quotes. */
declare module 'assets/images/*' {
  const url: string;
  export default url;
}
