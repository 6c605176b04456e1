import { AccountUtils } from '@/account/AccountUtils';

/**
 * The address of a path that the server has named in an answer. A request carries the login, so it goes to the factory's own server and
 * nowhere else, whatever the path says. The request awaits its address, so one that is refused fails it like any other fault.
 */
export async function ownPath(path: string | null) {
  const server = AccountUtils.getServerIp();
  const { href } = new URL(path?.replace(/^\/+/, '') ?? '', server);
  if (!href.startsWith(new URL(server).href)) throw new Error(`This path leads to another server: ${path}`);
  return href;
}
