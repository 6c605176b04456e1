import { render } from 'preact';
import { App, useLanguage } from '@/app/App';
import { findPage, loadOtherPages } from '@/app/findPage';
import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
import { S } from '@/resources/S';
import { goMainPage } from '@/router/HomeRoute';
import '@/ui_kit/theme.css';

Navigator.init(findPage, (error) => {
  if (error) console.error(error);
  DvToast.showNormal(error ? S.loaded.response_error_hint : S.loaded.un_support_function_now);
});
await useLanguage();
render(<App />, document.body);
void goMainPage();

// What the first screen can do without.
void import('@/account/hostAccount').then(({ greetHost }) => greetHost());
setTimeout(loadOtherPages, 3000);
