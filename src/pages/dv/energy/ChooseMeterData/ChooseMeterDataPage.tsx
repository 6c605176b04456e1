/*
 * Draws the rows of the picker, with a mark on machines that are measured already.
 */
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { ChooseMeterDataController, isMeasured, type MeterDatum } from './ChooseMeterDataController';
import style from './ChooseMeterDataPage.module.css';

/**
 * A machine named Press with the id 12 reads "Press | 12"; a data address shows its name alone.
 */
const Face = ({ row }: { row: MeterDatum }) => (
  <ChoiceFace name={'isMeasured' in row ? `${row.name ?? ''} | ${row.id ?? ''}` : row.name}>
    {isMeasured(row) && <span class={style.measured}>{S.loaded.binded}</span>}
  </ChoiceFace>
);

export const ChooseMeterDataPage = pickerPage(ChooseMeterDataController, { Face });
