import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { HiddenSwitch } from './HiddenSwitch';

/** Lets testers choose the server. */
export const testModeSwitch = () => new HiddenSwitch('测试模式', SwitchServerUtil.isTestMode, SwitchServerUtil.setTestModeEnable);
