/*
 * Checks the exact text that `showNotice` hands on, with the notice itself replaced by a spy.
 */
import { expect, test, vi } from 'vitest';
import { DvNoticeUtil } from '@/core_kit/host/DvNoticeUtil';
import { showNotice } from './requestNotice';

test('a notice shows all of a request but its secrets', async () => {
  // `showNotice` resolves the address against `baseURI`, so this much of the document has to be
  // there.
  vi.stubGlobal('document', { baseURI: 'http://app/' });
  const show = vi.spyOn(DvNoticeUtil, 'showNoticeForApiTest').mockResolvedValue(true);
  const form = new URLSearchParams({ phone: '138', verifyCode: 'secret', thirdParams: 'secret' });
  await showNotice({
    method: 'POST',
    url: 'http://plant/x?a=1&key=secret',
    headers: { key: 'secret', type: 'Android' },
    body: form,
  });
  // Here `wxId` lies in an object within a list: masking has to reach nested values and leave `a`
  // alone.
  await showNotice({ method: 'POST', url: 'http://plant/x', body: '{"key":"secret","list":[{"wxId":"secret","a":1}]}' });
  const [first, second] = show.mock.calls.map(([text]) => text);
  expect(first).toBe(
    'POST:\nhttp://plant/x?a=1&key=***\n\nheaders:{key: ***, type: Android}\n\nbody:phone=138&verifyCode=***&thirdParams=***\n\npage: ',
  );
  expect(second).toContain('body:{"key":"***","list":[{"wxId":"***","a":1}]}');
});
