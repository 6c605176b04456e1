/*
 * Draws the parts of a merged check as cards that are ticked and unticked by a tap, with the
 * confirm action in the head bar. Name and number come from the part itself, while shift and
 * template belong to the merged check and are the same on its cards.
 */
import machineNo from 'assets/images/marks/machineNumber.svg';
import mouldNo from 'assets/images/marks/mouldNumber.svg';
import template from 'assets/images/marks/template.svg';
import { page } from '@/core_kit/pages/page';
import type { CheckedObject } from '@/entity/check/SpotCheckDetailEntity';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { ShiftTag } from '../SpotCheckCard';
import { MergedChecksController } from './MergedChecksController';

const Card = ({ row, controller }: { row: CheckedObject; controller: MergedChecksController }) => (
  <DvCard
    title={row.name}
    number={[controller.target === 'mold' ? mouldNo : machineNo, row.number]}
    tags={<ShiftTag shift={controller.checkType} />}
    facts={[[[template, controller.templateName]]]}
    ticked={controller.ticks.has(row)}
    onTap={() => controller.ticks.toggle(row)}
  />
);

export const MergedChecksPage = page(MergedChecksController, ({ controller }) => {
  // The controller stays the same object when a tick changes, so ticks.chosen is handed to the
  // list beside it as a value that tells of the change.
  const { objects, menu, ticks } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.merge_spot_check} actions={<ActionMenu page={controller} actions={menu} />} />}>
      <DvRefreshList rows={objects} row={Card} shared={{ controller, ticked: ticks.chosen }} />
    </DvScaffold>
  );
});
