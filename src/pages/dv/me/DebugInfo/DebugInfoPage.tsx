import { name } from '@/../package.json';
import { AccountUtils } from '@/account/AccountUtils';
import { SpUtil } from '@/account/SpUtil';
import { PackageInfo } from '@/core_kit/PackageInfo';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './DebugInfoPage.module.css';

/** Enough to tell two logins apart, and no use to anybody else. */
const masked = (token: string | null) => token && `${token.slice(0, 4)}****`;

const facts = () => [
  `版本号：${PackageInfo.version}`,
  '当前是正式版本',
  `包名：${name}`,
  `是否是调试模式：${SpUtil.isApiNoticeDebugEnable()}`,
  `服务器地址：${AccountUtils.getServerIp()}`,
  `请求key：${masked(AccountUtils.getToken())}`,
  `是否登录：${AccountUtils.isLogin()}`,
  `登录账号：${AccountUtils.getPhone()}`,
  `登录用户Id：${AccountUtils.getUserId()}`,
  `登录用户名称：${AccountUtils.getUsername()}`,
  `推送设备Id：${AccountUtils.getPushDeviceId()}`,
  `绑定的工厂Id：${AccountUtils.getFactoryId()}`,
  `绑定的工厂名称：${AccountUtils.getFactoryName()}`,
];

/** What a tester or the support wants to know of the app and the login, to be copied. */
export const DebugInfoPage = page(DvPageController, () => (
  <DvScaffold head={<DvHeadBar title="App Debug 信息" />}>
    <p class={style.facts}>{facts().map((fact) => `${fact}\n\n`)}</p>
  </DvScaffold>
));
