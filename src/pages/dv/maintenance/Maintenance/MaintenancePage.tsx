/*
 * Lays out one maintenance: a head bar with the menu, the record's card, the shot counts, the
 * course, the check items and below them the spare parts. The layout is the same before and after
 * the end, but its contents change sides. While the maintenance runs, course and parts are rows to
 * fill in; once it has ended, people, times and remark stand as facts in the card and the parts as
 * one line of text.
 */
import person from 'assets/images/marks/person.svg';
import remark from 'assets/images/marks/remark.svg';
import time from 'assets/images/marks/time.svg';
import type { ComponentProps } from 'preact';
import { page } from '@/core_kit/pages/page';
import type { MaintenanceEntity } from '@/entity/maintenance/MaintenanceEntity';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { CheckItemsView } from '@/page_kit/conclusion/CheckItemsView';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import { MaintenanceCard } from '@/page_kit/record/MaintenanceCard';
import { S } from '@/resources/S';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { detail, type DvFormEntity, gap } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { MaintenanceController } from './MaintenanceController';

type Facts = ComponentProps<typeof MaintenanceCard>['facts'];

/** How much the machine has worked when it is maintained, or since it was. */
function shotsOf({ showsShots, lastShots, shotsSince, shots }: MaintenanceEntity, hasEnded: boolean): DvFormEntity[] {
  const { actual_maintenance_modulus, last_maintenance_module, modulus_from_last_maintenance } = S.loaded;
  if (!showsShots) return [];
  // An ended maintenance has one figure, its own count; a running one has two, the count at the
  // last maintenance and what has been added since.
  if (hasEnded) return [detail(actual_maintenance_modulus, shots)];
  return [detail(last_maintenance_module, lastShots), detail(modulus_from_last_maintenance, shotsSince)];
}

function Head({ controller: { target, record, hasEnded, status } }: { controller: MaintenanceController }) {
  if (!record) return null;
  const { people, start, end, note, doneQty, totalQty } = record;
  const names = people?.map(({ name }) => name).join();
  // Leaves out a missing time together with its separator: a start alone reads '08:00' and not
  // '08:00 ~ '.
  const times = [start, end].filter(Boolean).join(' ~ ');
  // With || an empty remark counts as none, just like a missing one; ?? would let it through.
  const done: Facts = [[[person, names]], [[time, times]], [[remark, note || null]]];
  return (
    <MaintenanceCard target={target} record={record} showsOutcome facts={hasEnded ? done : []}>
      {status === 1 && <CheckProgress done={doneQty} all={totalQty} />}
    </MaintenanceCard>
  );
}

/** One maintenance: who does it, what is to be done, and which spare parts that takes. */
export const MaintenancePage = page(MaintenanceController, ({ controller }) => {
  const { twin, record, hasEnded, items, course, spareParts, menu, foot } = controller;
  // Without a record there are no shot counts yet, and the head and the course are left out too.
  const around = record ? shotsOf(record, hasEnded) : [];
  // Drawn only once spareParts.isLoaded is set. The answer replaces the row's lines as a whole, so
  // a line added earlier would be lost.
  const used = hasEnded ? detail(S.loaded.spare_part_use, spareParts.text) : spareParts.row;
  return (
    <DvFormScaffold
      scrollsItself
      head={<DvHeadBar title={S.loaded[twin.details]} actions={<ActionMenu page={controller} actions={menu} />} />}
      buttons={buttonsOf(controller, foot, undefined)}
    >
      <CheckItemsView items={items} below={spareParts.isLoaded && <DvForm page={controller} rows={[gap(), used]} />}>
        <Head controller={controller} />
        {record && <DvForm page={controller} rows={[...around, ...(hasEnded ? [] : course.rows), gap()]} />}
      </CheckItemsView>
    </DvFormScaffold>
  );
});
