import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvWebView } from '@/ui_kit/DvWebView/DvWebView';
import { ChatController } from './ChatController';

/** The customer service, in its own web page. Back leads through what was opened in it, and then out. */
export const ChatPage = page(ChatController, ({ controller: { url } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.custom_service} onBack={() => history.back()} />}>
    {url !== undefined && <DvWebView title={S.loaded.custom_service} url={url} keepsData />}
  </DvScaffold>
));
