/** Holds something back until the test lets it through, however busy the machine is. */
export function gate() {
  let open = () => {};
  const opened = new Promise<void>((done) => (open = done));
  return { opened, open };
}
