/*
 * Lists earlier consultations as cards with machine, question, time and state. The controller
 * brings the rows, and a tap on a card opens the detail page by the row's id.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { goProcessConsultDetailPage } from '@/router/ConsultingRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { ConsultationsController } from './ConsultationsController';
import style from './ConsultationsPage.module.css';

/**
 * Status '0' and '1' have a tag of their own; another value leaves the card without one.
 */
const Card = ({ row: { id, machineName, content, createTime, status } }: CardProps<ConsultationsController>) => (
  <DvCard
    title={machineName}
    tags={
      <>
        {status === '0' && <DvTagView text={S.loaded.disposing} color="#faad14" />}
        {status === '1' && <DvTagView text={S.loaded.finish_maintenance} color="#8c8c8c" />}
      </>
    }
    onTap={() => goProcessConsultDetailPage(id)}
  >
    <p class={style.content}>{content}</p>
    <time class={style.time}>{createTime}</time>
  </DvCard>
);

export const ConsultationsPage = listPage(ConsultationsController, Card);
