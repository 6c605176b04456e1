import { AccountUtils } from '@/account/AccountUtils';

/**
 * The address of a path that the server has named in an answer. A request carries the login, so it goes to the factory's own server and
 * nowhere else, whatever the path says.
 */
export async function ownPath(path: string | null) {
  const server = AccountUtils.getServerIp();
  const { href } = new URL(path?.replace(/^\/+/, '') ?? '', server);
  if (!href.startsWith(new URL(server).href)) throw new Error(`This path leads to another server: ${path}`);
  return href;
}
