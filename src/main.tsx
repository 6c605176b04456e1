import { render } from 'preact';
import { App } from '@/app/App';
import { findPage } from '@/app/findPage';
import { DvToast } from '@/core_kit/DvToast';
import { HttpError } from '@/core_kit/http/Http';
import { untilThere } from '@/core_kit/http/readFile';
import { Navigator } from '@/core_kit/pages/Navigator';
import { whenIdle } from '@/core_kit/whenIdle';
import { useLanguage } from '@/page_kit/phone/language';
import { S } from '@/resources/S';
import { goMainPage } from '@/router/HomeRoute';
import '@/ui_kit/theme.css';

const afterStart = () => untilThere(() => import('@/app/afterStart'));

/** Whatever goes wrong without a word of its own, a page or a script that a weak network or an update kept away for instance. */
function fail(error: unknown) {
  console.error(error);
  DvToast.showError(S.loaded.response_error_hint);
  afterStart()
    .then((file) => file.renew(error))
    .catch(() => {}); // there is no server to renew it from
}
addEventListener('unhandledrejection', (event) => {
  const { reason } = event;
  const isGivenUp = reason?.name === 'AbortError'; // a request ended with its page
  if (isGivenUp || reason instanceof HttpError) event.preventDefault(); // all else is a fault of the app
  if (!isGivenUp) fail(reason);
});
addEventListener('exitLogin', () => void afterStart().then((file) => file.tellHostOfLogout()));

Navigator.init(findPage, (error) => (error ? fail(error) : DvToast.showNormal(S.loaded.un_support_function_now)));
await useLanguage();
render(<App />, document.body);
void goMainPage();

whenIdle(() => void afterStart().then((file) => file.greetHost()));
