/*
 * Asks for the price feed and the picture store twice with the same server list, so that the
 * switch to test mode alone explains the different answers.
 */
import { expect, test, vi } from 'vitest';
import { readFile } from '@/core_kit/http/readFile';
import { SwitchServerUtil } from './SwitchServerUtil';

vi.mock('@/core_kit/http/readFile');
vi.mock('@/core_kit/settings', () => ({ settings: async () => ({ partnerWebSocket: 'ws://partner/', ossBucketName: 'plant' }) }));

test('the servers of the testers are for testers alone', async () => {
  // Takes the name that is currently selected, since the lookup goes by name; under another one,
  // both answers would fall back to the settings even in test mode.
  const server = { name: SwitchServerUtil.getSelectDomainServerName(), serverIp: 'a/', ossBucketName: 'test', ws: 'ws://test/' };
  vi.mocked(readFile).mockResolvedValue(JSON.stringify([server]));
  const servers = () => Promise.all([SwitchServerUtil.getBKWsServer(), SwitchServerUtil.getDomainServerOSSBucketName()]);
  expect(await servers()).toEqual(['ws://partner/', 'plant']);
  // Test mode is read anew on each call, so this works without loading the module again.
  localStorage.setItem('testMode', 'true');
  expect(await servers()).toEqual(['ws://test/', 'test']);
});
