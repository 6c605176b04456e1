import { DvSpUtil } from '@/core_kit/DvSpUtil';

/** Switches of the app on this phone, whoever is signed in. */
export const SpUtil = {
  /** Whether live screens refresh by themselves. */
  getAutoRefresh: () => DvSpUtil.getBool('sp_key_of_data_auto_refresh', true),
  setAutoRefresh: (on: boolean) => DvSpUtil.setBool('sp_key_of_data_auto_refresh', on),
  /** Whether every request is shown to the tester. */
  isApiNoticeDebugEnable: () => DvSpUtil.getBool('sp_key_of_api_notice_debug_enable'),
  setApiNoticeDebugEnable: (on: boolean) => DvSpUtil.setBool('sp_key_of_api_notice_debug_enable', on),
};
