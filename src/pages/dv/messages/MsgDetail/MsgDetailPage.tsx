/*
 * Shows one message with its title, time and content, under a head bar whose back button closes
 * the native page. The article is a function given to RecordView, so its fields come from the
 * record handed in there and not from the controller. The content is placed as text: markup in it
 * appears as written.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvDivider } from '@/ui_kit/DvDivider/DvDivider';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { MsgDetailController } from './MsgDetailController';
import style from './MsgDetailPage.module.css';

export const MsgDetailPage = page(MsgDetailController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.msg_detail_text} onBack={NavigateNativeUtil.closeNativePage} />}>
    <RecordView record={controller.message}>
      {({ msgTitle, msgTime, msgContent }) => (
        <article class={style.message}>
          <h2 class={style.title}>{msgTitle}</h2>
          <time class={style.time}>{msgTime}</time>
          <DvDivider />
          <p class={style.content}>{msgContent}</p>
        </article>
      )}
    </RecordView>
  </DvScaffold>
));
