/*
 * Shows a sheet with two ways of sharing and waits for the user's choice. The chosen entry's
 * native page name is the result of the sheet, and the phone then opens that page with the title
 * and address.
 */
import dingTalk from 'assets/images/report/dingTalk.svg';
import weChat from 'assets/images/report/weChat.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { type NativePage, NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import style from './shareReport.module.css';

/** Lets the user choose whom the phone sends the report to. */
export async function shareReport(title: string, url: string) {
  // The first item is both the list key and the value handed to `close`, so a further way needs
  // only a row here with a valid `NativePage`.
  const ways: [page: NativePage, name: string, picture: string][] = [
    ['shareWX', S.loaded.wx_friend_label, weChat],
    ['shareDD', S.loaded.ding_label, dingTalk],
  ];
  const page = await DvBottomSheetManager.showBottomSheet<NativePage>(S.loaded.share_choose_label, (close) => (
    <div class={style.ways}>
      {ways.map(([way, name, picture]) => (
        <DvInkWell key={way} class={style.way} onTap={() => close(way)}>
          <DvIcon src={picture} class={style.picture} />
          {name}
        </DvInkWell>
      ))}
    </div>
  ));
  // Without a choice there is no page, and nothing is opened.
  if (page) NavigateNativeUtil.openNativePage(page, { title, url });
}
