import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { settings } from '@/core_kit/settings';
import { AccountUtils } from './AccountUtils';

export const SwitchServerEntity = entity({ name: text, serverIp: text, ossBucketName: text, ws: text });
export type SwitchServerEntity = RecordOf<typeof SwitchServerEntity>;

/** Which account server, picture store and price feed to use: the deployment's own, or in test mode those that the tester chose. */
export const SwitchServerUtil = {
  async getDomainServerList() {
    const reply = await fetch('assets/jsonfile/test_server.json');
    return SwitchServerEntity.list.read(await reply.json());
  },
  async getSelectedDomainServer() {
    const name = AccountUtils.getSelectDomainServerName();
    return name ? (await SwitchServerUtil.getDomainServerList()).find((server) => server.name === name) : undefined;
  },
  async getDomainServerIp() {
    const chosen = AccountUtils.isTestMode() ? await SwitchServerUtil.getSelectedDomainServer() : undefined;
    return chosen?.serverIp ? new URL(chosen.serverIp, document.baseURI).href : (await settings()).accountServer;
  },
  async getDomainServerOSSBucketName() {
    const chosen = AccountUtils.isTestMode() ? await SwitchServerUtil.getSelectedDomainServer() : undefined;
    return chosen?.ossBucketName || (await settings()).ossBucketName;
  },
  async getBKWsServer() {
    return (await SwitchServerUtil.getSelectedDomainServer())?.ws || (await settings()).partnerWebSocket;
  },
};
