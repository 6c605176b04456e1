/*
 * Turns a request into a text of method, address, headers, body and page name, and shows it as a
 * notice. `showNotice` puts the parts together, while `pairs` and `bodyText` have `masked` replace
 * the value of each name in `secrets`.
 */
import { DvNoticeUtil } from '@/core_kit/host/DvNoticeUtil';
import type { HttpRequest } from '@/core_kit/http/Http';
import { Navigator } from '@/core_kit/pages/Navigator';

/** What would let somebody else sign in. */
const secrets = new Set('key pwd password oldpassword logincode thirdparams wxid verifycode uuid'.split(' '));
/**
 * Names are compared in lower case, so entries of `secrets` must be written that way: `verifyCode`
 * is found as `verifycode`. The parameters are those of a `JSON.stringify` replacer.
 */
const masked = (name: string, value: unknown) => (secrets.has(name.toLowerCase()) ? '***' : value);

const pairs = (values: Iterable<[string, unknown]>, between: string, join: string) =>
  Array.from(values, ([name, value]) => `${name}${between}${masked(name, value)}`).join(join);

function bodyText(body: NonNullable<HttpRequest['body']>) {
  if (body instanceof URLSearchParams || body instanceof FormData) return pairs(body as URLSearchParams, '=', '&');
  // A string body has to be JSON, otherwise `JSON.parse` throws and no notice appears.
  return typeof body === 'string' ? JSON.stringify(JSON.parse(body), masked) : String(body);
}

/** Shows a tester the whole request, ready to be copied, without its secrets. */
export async function showNotice({ method, url, headers, body }: HttpRequest) {
  const title = Navigator.currentName() ?? '';
  const { origin, pathname, search, searchParams } = new URL(url, document.baseURI);
  const lines = [`${method}:\n${origin}${pathname}${search && `?${pairs(searchParams, '=', '&')}`}`];
  if (headers) lines.push(`headers:{${pairs(Object.entries(headers), ': ', ', ')}}`);
  if (body) lines.push(`body:${bodyText(body)}`);
  lines.push(`page: ${title}`);
  await DvNoticeUtil.showNoticeForApiTest(lines.join('\n\n'), origin + pathname, title);
}
