/*
 * Settles which address the chat opens. One given with the route is kept; otherwise a general one
 * is built from the settings.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { settings } from '@/core_kit/settings';

/** The chat that is there for all questions. */
async function generalChat() {
  const { customerChat, customerChatId: accessId } = await settings();
  const query = { accessId, fromUrl: '', urlTitle: '', language: 'ZHCN', showFileUpload: 'true' };
  // No slash is added, so `customerChat` must bring its own ending. `URLSearchParams` escapes the
  // values.
  return `${customerChat}wapchat.html?${new URLSearchParams(query)}`;
}

export class ChatController extends DvPageController<{ url: string | null }> {
  url = this.getArg('url');

  override async onInit() {
    // The settings are read only if the route gave no address.
    this.url ??= await generalChat();
    this.update();
  }
}
