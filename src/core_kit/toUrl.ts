/** The address of a file on the phone, which the host names by its path; what is an address already stays as it is. */
export const toUrl = (path: string) =>
  /^[\w-]+:/.test(path) ? path : `file://${path.split('/').map(encodeURIComponent).join('/')}`;
