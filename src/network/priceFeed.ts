import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { DvWebSocket } from '@/core_kit/http/DvWebSocket';

/** The partner's live prices of raw materials; `token`, sent as it came, is what its server gave for the instruments to hear of. It ends with the page. */
export async function priceFeed(token: string, listener: ConstructorParameters<typeof DvWebSocket>[1], cancelToken: AbortSignal) {
  const server = new URL(await SwitchServerUtil.getBKWsServer(), document.baseURI).href.replace(/^http/, 'ws').replace(/\/$/, '');
  const feed = new DvWebSocket(`${server}/ctp/webSocket?token=${token}`, listener);
  cancelToken.throwIfAborted();
  cancelToken.addEventListener('abort', () => feed.close(), { once: true });
  feed.connect();
  return feed;
}
