import type { ComponentChildren } from 'preact';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import style from './ServiceHead.module.css';

/** A head bar, and what the page is about, on one picture. */
export const ServiceHead = ({ title, children }: { title: string; children: ComponentChildren }) => (
  <div class={style.head}>
    <DvHeadBar title={title} onBack={NavigateNativeUtil.closeNativePage} />
    {children}
  </div>
);
