import { settings } from './settings';

/** The address of a file on the phone, which the host names by its path; what is an address already stays as it is. */
export async function toUrl(path: string) {
  if (/^[\w-]+:/.test(path)) return path;
  const { hostFiles } = await settings();
  return hostFiles + path.replace(/^\//, '').split('/').map(encodeURIComponent).join('/');
}
