/*
 * Puts each notice as a button into one panel that lives as long as the module, newest first; a
 * notice goes when tapped, when its animation ends or when newer ones push it out.
 */
import { copyText } from '@/core_kit/copyText';
import { DvToast } from '@/core_kit/DvToast';
import { browserTexts } from './browserTexts';
import style from './browserNotice.module.css';

interface Notice {
  title: string;
  showContent: string;
  copyContent: string;
}

const panel = document.createElement('aside');
panel.className = style.notices!;

/** The last three notices at the top of the page, for some seconds. A tap copies one. */
export const browserNotice = {
  showNoticeForApiTest({ title, showContent, copyContent }: Notice) {
    const notice = document.createElement('button');
    const heading = document.createElement('b');
    heading.textContent = title;
    notice.className = style.notice!;
    notice.append(heading, showContent);
    notice.onclick = async () => {
      notice.remove();
      await copyText(copyContent);
      DvToast.showNormal(browserTexts().copied);
    };
    notice.onanimationend = () => notice.remove();
    panel.prepend(notice);
    // After the prepend, index 3 is the fourth and oldest notice.
    panel.children[3]?.remove();
    // Appending the panel again moves it to the end of the body and adds no second one.
    document.body.append(panel);
    return true;
  },
};
