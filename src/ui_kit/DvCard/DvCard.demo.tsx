/*
 * Shows one sample record as a card in several states: with a tag and a button, with additional
 * actions, with three tags beside the title, and ticked. Each variant spreads the same record and
 * adds only what it is meant to show.
 */
import machine from 'assets/images/common/injectionMachinePhoto.svg';
import part from 'assets/images/marks/fault.svg';
import person from 'assets/images/marks/initiator.svg';
import machineNo from 'assets/images/marks/machineNumber.svg';
import { S } from '@/resources/S';
import { DvTagView } from '../DvTagView/DvTagView';
import { DvCard } from './DvCard';

/**
 * The casts are needed because TypeScript would otherwise widen each pair of icon and text to
 * string[], which does not fit where a tuple is expected.
 */
const record = {
  title: '注塑机 A07',
  number: [machineNo, 'WX20240305012'] as [string, string],
  noPicture: machine,
  facts: [[[part, '液压'] as [string, string], [person, '王建国 03-05 08:30'] as [string, string]]],
};

export default {
  record: () => (
    <DvCard
      {...record}
      tags={<DvTagView filled text={S.loaded.suspended} color="#ff9f0a" />}
      buttons={[{ text: S.loaded.edit, onTap() {} }]}
      onTap={() => {}}
    />
  ),
  'more than there is room for': () => (
    <DvCard
      {...record}
      more={[
        { text: S.loaded.fix_cancel_pend, color: 'lineBlue', onTap() {} },
        { text: S.loaded.trial_cancel, disabled: true, onTap() {} },
      ]}
      buttons={[{ text: S.loaded.trial_end, onTap() {} }]}
    />
  ),
  'more tags than fit beside the title': () => (
    <DvCard
      {...record}
      tags={[S.loaded.suspended, S.loaded.fault_location, S.loaded.task_order_mold_information].map((text) => (
        <DvTagView key={text} text={text} color="#0a84ff" />
      ))}
    />
  ),
  ticked: () => <DvCard {...record} ticked onTap={() => {}} />,
};
