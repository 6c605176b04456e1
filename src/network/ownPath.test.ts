/*
 * Checks that `ownPath` gives addresses below the stored server only.
 */
import { beforeEach, expect, test } from 'vitest';
import { AccountUtils } from '@/account/AccountUtils';
import { ownPath } from './ownPath';

const server = 'https://factory.example/plant-a/';
beforeEach(() => AccountUtils.setServerIp(server));

test.each(['deal/v2/POST/pass', '/deal/v2/POST/pass', `${server}deal/v2/POST/pass`])('asks %s on the own server', async (path) =>
  expect(await ownPath(path)).toBe(`${server}deal/v2/POST/pass`),
);

// The last two keep the host but leave `plant-a/`, so the whole prefix has to be compared.
test.each(['https://other.example/pass', 'http:other.example', 'javascript:alert(1)', '..\\plant-b/pass', '/../plant-b/pass'])(
  'asks %s nowhere',
  (path) => expect(ownPath(path)).rejects.toThrow('another server'),
);

// Leading slashes are cut off first, so `//` does not start a new host.
test('takes the name of another host for a part of the path', async () =>
  expect(await ownPath('//other.example/pass')).toBe(`${server}other.example/pass`));
