/*
 * Draws the sheet of one delivery: a card about what was brought, the form of its head, and the
 * items to check. The controller owns the state, and the page only reads it and hands controller
 * actions to the menu, the foot buttons and the form. The card and the form are children of the
 * item list, and that list does the scrolling because the scaffold is told that its content
 * scrolls itself.
 */
import batch from 'assets/images/marks/batch.svg';
import number from 'assets/images/marks/number.svg';
import person from 'assets/images/marks/person.svg';
import place from 'assets/images/marks/place.svg';
import note from 'assets/images/marks/remark.svg';
import supplier from 'assets/images/marks/supplier.svg';
import time from 'assets/images/marks/time.svg';
import { page } from '@/core_kit/pages/page';
import type { IncomingDetailEntity } from '@/entity/incoming/IncomingEntities';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { CheckItemsView } from '@/page_kit/conclusion/CheckItemsView';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import { inPairs } from '@/page_kit/task/factLines';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { IncomingSheetController } from './IncomingSheetController';
import style from './IncomingSheetPage.module.css';

/** What was brought, and how far its inspection has come. */
function About({ sheet, isVoid }: { sheet: IncomingDetailEntity; isVoid: boolean }) {
  const { materialName, materialNo, quantity } = sheet;
  // Pairs of icon and text, in the order shown. Entries with null or empty text are dropped before
  // inPairs runs, so a delivery without supplier and remark gives five facts and no blank places
  // between them.
  const facts: [string, string | null][] = [
    [number, sheet.checkoutNo],
    [person, sheet.person],
    [time, sheet.checkoutTime],
    [place, sheet.storageNo],
    [supplier, sheet.supplier],
    [batch, sheet.batchNo],
    [note, sheet.remark],
  ];
  return (
    <DvCard
      title={`${materialName ?? ''} | ${materialNo ?? ''}`}
      tags={<span class={style.quantity}>{quantity}</span>}
      facts={inPairs(facts.filter(([, text]) => text))}
      stamp={isVoid && <DvPrintImage type="waste" />}
    >
      <CheckProgress done={sheet.qtyInspected} all={sheet.totalQtyTestItems} />
    </DvCard>
  );
}

export const IncomingSheetPage = page(IncomingSheetController, ({ controller }) => {
  // The sheet can be null, and then the card is left out while the form and the items are still
  // drawn. Without canEdit the form stays visible but is read only.
  const { sheet, isVoid, menu, foot, canEdit, head, items } = controller;
  return (
    <DvFormScaffold
      scrollsItself
      head={<DvHeadBar title={S.loaded.incoming_inspection} actions={<ActionMenu page={controller} actions={menu} />} />}
      buttons={buttonsOf(controller, foot, undefined)}
    >
      <CheckItemsView items={items}>
        {sheet && <About sheet={sheet} isVoid={isVoid} />}
        <div class={style.head}>
          <DvForm page={controller} rows={head.rows} readOnly={!canEdit} />
        </div>
      </CheckItemsView>
    </DvFormScaffold>
  );
});
