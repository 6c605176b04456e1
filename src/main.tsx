import { render } from 'preact';
import { AccountUtils } from '@/account/AccountUtils';
import { App, useLanguage } from '@/app/App';
import { routes } from '@/app/routes';
import { NativeUserInfoUtil } from '@/core_kit/host/NativeUserInfoUtil';
import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
import { S } from '@/resources/S';
import { goMainPage } from '@/router/HomeRoute';
import '@/ui_kit/theme.css';

Navigator.register(routes, (_name, exists) =>
  DvToast.showNormal(exists ? S.loaded.response_error_hint : S.loaded.un_support_function_now),
);
await useLanguage();
render(<App />, document.body);
void goMainPage();

// The phone's push id is only needed at the next sign-in; the first page doesn't wait for it.
void NativeUserInfoUtil.getUserInfo().then((pushId) => pushId !== undefined && AccountUtils.setPushDeviceId(pushId));
