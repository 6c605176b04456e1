import partners from 'assets/images/home/partners.svg';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { PackageInfo } from '@/core_kit/PackageInfo';
import { page } from '@/core_kit/pages/page';
import { titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { AboutUsController } from './AboutUsController';
import style from './AboutUsPage.module.css';

export const AboutUsPage = page(AboutUsController, ({ controller }) => {
  // Before load ends, logo is '' and content is null. The text falls back with || and not ??,
  // because a server that sends no content leaves '' behind, which has to give way to app_desc as
  // well.
  const { logo, content } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.about_us} onTapTitle={() => controller.requestNotices.tap()} />}>
      <div class={style.about}>
        <DvImage class={style.logo} imgKey={logo} fit="contain" placeholder={partners} />
        <DvInkWell class={style.version} onTap={() => controller.testMode.tap()}>
          {titled(S.loaded.version_label, PackageInfo.version)}
        </DvInkWell>
        <p class={style.content}>{content || S.loaded.app_desc}</p>
        <p class={style.partner}>{titled(S.loaded.strategic_partner, 'Brennik')}</p>
        <p class={style.legal}>{S.loaded.copyright}</p>
      </div>
    </DvScaffold>
  );
});
