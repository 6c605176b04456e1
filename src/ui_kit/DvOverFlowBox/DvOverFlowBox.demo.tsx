/*
 * Puts a plain row above the stamped one, so that there is something for the stamp to reach over.
 */
import { S } from '@/resources/S';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvOverFlowBox } from './DvOverFlowBox';

export default {
  'two rows': () => (
    <>
      <DvDetailsItemView title={S.loaded.device} value="装配线 2" />
      <DvOverFlowBox stamp="hasRemake">
        <DvDetailsItemView title={S.loaded.station_operator} value="王建国" />
      </DvOverFlowBox>
    </>
  ),
};
