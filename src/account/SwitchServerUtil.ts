import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { KeyValueNativeUtil } from '@/core_kit/host/KeyValueNativeUtil';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import { readFile } from '@/core_kit/http/readFile';
import { entity, text } from '@/core_kit/json/entity';
import { settings } from '@/core_kit/settings';

const SwitchServerEntity = entity({ name: text, serverIp: text, ossBucketName: text, ws: text });

/** Which account server, picture store and price feed to use: the deployment's own, or in test mode those that the tester chose. */
export const SwitchServerUtil = {
  isTestMode: () => DvSpUtil.getBool('testMode'),
  async setTestModeEnable(this: void, enable: boolean) {
    await KeyValueNativeUtil.setBool('sp_key_of_test_mode', enable);
    DvSpUtil.setBool('testMode', enable);
    await SwitchServerUtil.initOSS();
  },
  getSelectDomainServerName: () => DvSpUtil.getString('chosen_domain_server', '正式环境')!,
  setSelectDomainServerName: (name: string) => DvSpUtil.setString('chosen_domain_server', name),

  async getDomainServerList() {
    return SwitchServerEntity.list.read(JSON.parse(await readFile('assets/jsonfile/test_server.json')));
  },
  /** Nothing outside of test mode. */
  async getSelectedDomainServer() {
    if (!SwitchServerUtil.isTestMode()) return undefined;
    const name = SwitchServerUtil.getSelectDomainServerName();
    return (await SwitchServerUtil.getDomainServerList()).find((server) => server.name === name);
  },
  async getDomainServerIp() {
    const chosen = await SwitchServerUtil.getSelectedDomainServer();
    return chosen?.serverIp ? new URL(chosen.serverIp, document.baseURI).href : (await settings()).accountServer;
  },
  async getDomainServerOSSBucketName() {
    return (await SwitchServerUtil.getSelectedDomainServer())?.ossBucketName || (await settings()).ossBucketName;
  },
  /** Has the host take pictures from the store that belongs to the chosen server. */
  async initOSS() {
    OssNativeUtil.initOSS(await SwitchServerUtil.getDomainServerOSSBucketName());
  },
  async getBKWsServer() {
    return (await SwitchServerUtil.getSelectedDomainServer())?.ws || (await settings()).partnerWebSocket;
  },
};
