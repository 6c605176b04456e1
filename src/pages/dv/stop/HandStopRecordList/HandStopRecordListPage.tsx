/*
 * Joins the list of hand-entered stops with a card that opens the stop's details when tapped.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { goStopDetail } from '@/router/StopRoute';
import { EnteredStopCard } from '../EnteredStopCard';
import { HandStopRecordListController } from './HandStopRecordListController';

/**
 * A row without an id still opens the details, with an empty id.
 */
const StopCard = ({ row }: CardProps<HandStopRecordListController>) => (
  <EnteredStopCard stop={row} onTap={() => goStopDetail(row.stopId ?? '', true)} />
);

/** The stops that people have entered. */
export const HandStopRecordListPage = listPage(HandStopRecordListController, StopCard);
