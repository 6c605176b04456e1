/*
 * Pairs a controller with a card to make a whole list page; the card gets one row and shows its
 * content beside its time.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { HelpMacRecordController } from './HelpMacRecordController';
import style from './HelpMacRecordPage.module.css';

const Row = ({ row: { content, time } }: CardProps<HelpMacRecordController>) => (
  <div class={style.row}>
    <span class={style.content}>{content}</span>
    <time class={style.time}>{time}</time>
  </div>
);

export const HelpMacRecordPage = listPage(HelpMacRecordController, Row);
