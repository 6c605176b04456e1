import { readFileSync } from 'node:fs';
import { beforeEach, expect, test, vi } from 'vitest';
import { readFile } from './http/readFile';

vi.mock('./http/readFile');
vi.stubGlobal('document', { baseURI: 'http://plant.test/app/' });
const complaints = vi.spyOn(console, 'error').mockReturnValue();
beforeEach(() => void complaints.mockClear());

/** What the app knows where a plant has written this. */
async function settingsWith(own?: string) {
  vi.mocked(readFile).mockImplementation(async (url) => {
    if (url === 'settings.default.json') return readFileSync('public/settings.default.json', 'utf8');
    if (own === undefined) throw new Error('settings.json: 404');
    return own;
  });
  vi.resetModules();
  return (await import('./settings')).settings();
}

test('a plant says what is otherwise there than the app takes for granted', async () => {
  const usual = await settingsWith();
  expect(usual).toMatchObject({ accountServer: 'http://plant.test/app/nimbra/', hostFiles: 'file:///', plcPort: '502' });
  const own = await settingsWith('{ "accountServer": "https://mes.test/api", "objectStore": "/oss" }');
  expect(own).toEqual({ ...usual, accountServer: 'https://mes.test/api/', objectStore: 'http://plant.test/oss/' });
  expect(await settingsWith('<!doctype html>')).toEqual(usual);
  expect(complaints).not.toHaveBeenCalled();
});

test.each([
  ['{ "plcPort": 102 }', 'plcPort'],
  ['{ "acountServer": "a/" }', 'acountServer'],
  ['{ "objectStore": "http://" }', 'objectStore'],
  ['{ "objectStore": "oss.test:9000/" }', 'objectStore'],
  ['{ "plcPort": "102", }', 'JSON'],
])('the console says what is wrong in %s', async (own, fault) => {
  expect((await settingsWith(own)).accountServer).toBe('http://plant.test/app/nimbra/');
  expect(complaints.mock.calls).toEqual([[expect.stringContaining(fault)]]);
});
