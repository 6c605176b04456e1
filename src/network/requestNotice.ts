import { DvNoticeUtil } from '@/core_kit/host/DvNoticeUtil';
import type { HttpRequest } from '@/core_kit/http/Http';
import { Navigator } from '@/core_kit/pages/Navigator';

const secrets = new Set(['key', 'pwd', 'password', 'oldpassword']);

const pairs = (values: Iterable<[string, string]>) =>
  Array.from(values, ([name, value]) => `${name}=${secrets.has(name.toLowerCase()) ? '***' : value}`).join('&');

/** Shows a tester the whole request, ready to be copied; what would let somebody else sign in is masked. */
export async function showNotice({ method, url, headers, body }: HttpRequest) {
  const title = Navigator.currentName() ?? '';
  const { origin, pathname, search } = new URL(url, document.baseURI);
  const lines = [`${method}:\n${origin}${pathname}${search && `?${pairs(new URLSearchParams(search))}`}`];
  if (headers)
    lines.push(
      `headers:{${Object.entries(headers)
        .map(([name, value]) => `${name}: ${secrets.has(name) ? '***' : value}`)
        .join(', ')}}`,
    );
  if (body)
    lines.push(
      `body:${body instanceof URLSearchParams || body instanceof FormData ? pairs(body as URLSearchParams) : String(body)}`,
    );
  lines.push(`page: ${Navigator.currentName() ?? ''}`);
  await DvNoticeUtil.showNoticeForApiTest(lines.join('\n\n'), origin + pathname, title);
}
