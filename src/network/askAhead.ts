import { DvSpUtil } from '@/core_kit/DvSpUtil';

// On the shop floor's network every request takes half a second, and the first card needs two, the machines after the groups. The groups are
// nearly always those of last time, so the head of the page has the browser send both at once, before any script has come (build/head.ts).
// A call that asks for just that gets the waiting answer; one that asks otherwise goes to the server.
const storedAs = 'start_requests';
const requests: Record<string, string> = JSON.parse(DvSpUtil.getString(storedAs, '{}')!);

/** Has the request sent ahead at the next start, in place of the one of the same name. The token stays out of the store. */
export function askAheadNextTime(name: string, url: string) {
  const request = url.replace(/\bkey=[^&]*/, 'key={key}');
  if (requests[name] === request) return;
  requests[name] = request;
  DvSpUtil.setString(storedAs, JSON.stringify(requests));
}
