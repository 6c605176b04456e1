import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { settings } from '@/core_kit/settings';
import { S } from '@/resources/S';

/** A page that has not come by then counts as failed: a frame says nothing of it. */
const patience = 20_000;

/** The chat that is there for all questions. */
async function generalChat() {
  const { customerChat, customerChatId: accessId } = await settings();
  const query = { accessId, fromUrl: '', urlTitle: '', language: 'ZHCN', showFileUpload: 'true' };
  return `${customerChat}wapchat.html?${new URLSearchParams(query)}`;
}

export class ChatController extends DvPageController<{ url: string | null }> {
  url = this.getArg('url');
  readonly stopWaiting = this.every(patience, () => {
    this.stopWaiting();
    DvToast.showError(S.loaded.load_failed);
  });

  override async onInit() {
    this.url ??= await generalChat();
    this.update();
  }
}
