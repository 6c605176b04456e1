/*
 * Shows each inspection of the list as a card whose content depends on the tab: when it is
 * planned, who is at it and how far it has come, or how it ended. The card holds no state; taps
 * and buttons go through perform with the controller's action for that tab and the row.
 */
import person from 'assets/images/marks/person.svg';
import note from 'assets/images/marks/remark.svg';
import time from 'assets/images/marks/time.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { Executors } from '@/page_kit/record/Executors';
import { S } from '@/resources/S';
import { inspectionTabs } from '@/router/InspectionRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { inspectionCard, InspectionTags } from '../inspectionCard';
import { kindOfSheet } from '../inspectionKinds';
import { InspectionHomeController } from './InspectionHomeController';

/**
 * An ended inspection that is invalid gets the waste stamp whatever its conclusion. Otherwise '0'
 * and '1' are looked up here, and another or a missing conclusion falls back to 'giveStep'.
 */
const verdicts: Record<string, 'unqualified' | 'qualified'> = { '0': 'unqualified', '1': 'qualified' };

function InspectionCard({ row, tab, controller }: CardProps<InspectionHomeController>) {
  const hasBegun = tab === inspectionTabs.checking;
  const hasEnded = tab === inspectionTabs.inspected;
  // In plants that mould, a tap on an unfinished card only reads it, so filling in needs a button,
  // and the executors are shown as well.
  const isInCharge = AccountUtils.isImmMode() && !hasEnded;
  const kind = kindOfSheet(row.checkType);
  // Missing parts are dropped before joining, so an inspector without a time leaves no stray
  // space.
  const by = [row.recentInspector, hasEnded ? row.endTime : row.planCheckTime].filter(Boolean).join(' ');
  return (
    <DvCard
      {...inspectionCard(
        row,
        hasBegun || hasEnded ? [person, by] : [time, row.planCheckTime ?? ''],
        hasEnded ? [note, row.note || null] : undefined,
      )}
      tags={
        <InspectionTags
          inspected={row}
          kind={hasEnded ? kind.shortName + (row.checkCount ? `x${row.checkCount}` : '') : hasBegun && kind.name}
        />
      }
      stamp={
        hasEnded && <DvPrintImage type={row.invalid === '1' ? 'waste' : (verdicts[row.conclusionType ?? ''] ?? 'giveStep')} />
      }
      foot={isInCharge && <Executors record={row} onTap={() => perform(controller, controller.chooseExecutors(tab), row)} />}
      buttons={isInCharge ? buttonsOf(controller, [controller.fill(tab)], row) : []}
      onTap={() => perform(controller, controller.open(tab), row)}
    >
      {hasBegun && <CheckProgress done={row.checkedInspection ?? 0} all={row.totalInspection ?? 0} unit={S.loaded.xiang} />}
    </DvCard>
  );
}

export const InspectionHomePage = listPage(InspectionHomeController, InspectionCard);
