/*
 * Draws the card of a delivery for the list of incoming inspections. The tab shapes it: ended ones
 * show the person and a stamp, the others the supplier, and running ones their progress as well.
 * In the mode that isImmMode reports, deliveries that have not ended also show their executors and
 * a button to fill in the sheet. Every tap is performed with an action that the controller makes
 * for the tab.
 */
import number from 'assets/images/marks/number.svg';
import person from 'assets/images/marks/person.svg';
import note from 'assets/images/marks/remark.svg';
import supplier from 'assets/images/marks/supplier.svg';
import time from 'assets/images/marks/time.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { Executors } from '@/page_kit/record/Executors';
import { inPairs } from '@/page_kit/task/factLines';
import { IncomingState } from '@/router/IncomingRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { IncomingHomeController } from './IncomingHomeController';

/**
 * The keys are compared with the result in the record, so they must not be translated. A result
 * without an entry, null included, gets 'giveStep'. The stamp of an invalid record is 'waste'
 * whatever its result says.
 */
const stamps: Record<string, 'unqualified' | 'qualified'> = { 不合格: 'unqualified', 合格: 'qualified' };

function IncomingCard({ row, tab, controller }: CardProps<IncomingHomeController>) {
  const hasEnded = tab === IncomingState.ended;
  const isInCharge = AccountUtils.isImmMode() && !hasEnded;
  // The order counts: the first two facts, number and time, are kept even when blank, the later
  // ones only when they have a text. Without a remark but with a supplier, three facts remain to
  // be set in pairs.
  const facts: [string, string | null][] = [
    [number, row.checkoutNo ?? ''],
    [time, row.checkoutTime ?? ''],
    [note, row.remark],
    hasEnded ? [person, row.person] : [supplier, row.supplier],
  ];
  return (
    <DvCard
      title={`${row.materialName ?? ''} | ${row.materialNo ?? ''}`}
      facts={inPairs(facts.filter(([, text], n) => text || n < 2))}
      stamp={hasEnded && <DvPrintImage type={row.invalid === '1' ? 'waste' : (stamps[row.result ?? ''] ?? 'giveStep')} />}
      foot={isInCharge && <Executors record={row} onTap={() => perform(controller, controller.chooseExecutors(tab), row)} />}
      buttons={isInCharge ? buttonsOf(controller, [controller.fill(tab)], row) : []}
      onTap={() => perform(controller, controller.open(tab), row)}
    >
      {tab === IncomingState.running && <CheckProgress done={row.qtyInspected} all={row.totalQtyTestItems} />}
    </DvCard>
  );
}

export const IncomingHomePage = listPage(IncomingHomeController, IncomingCard);
