/*
 * Draws the purchases as cards with the parts and the date. The tab decides the rest: a decided
 * purchase carries its decision as a tag, and one still to be decided has a button that leads to
 * the quotation.
 */
import parts from 'assets/images/marks/product.svg';
import time from 'assets/images/marks/time.svg';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { PurchasesController, PurchaseState } from './PurchasesController';

/**
 * '0' stands for agreement, and anything else, null included, shows as a refusal. That is why it
 * is drawn only on the tab of decided purchases.
 */
const Decision = ({ of }: { of: string | null }) =>
  of === '0' ? (
    <DvTagView text={S.loaded.repair_agree} color="#0a84ff" />
  ) : (
    <DvTagView text={S.loaded.repair_no_agree} color="#ec403b" />
  );

const Card = ({ row: purchase, tab, controller }: CardProps<PurchasesController>) => (
  <DvCard
    title={purchase.processNo}
    tags={tab === PurchaseState.decided && <Decision of={purchase.decision} />}
    facts={[
      [
        [parts, purchase.partsDemand ?? ''],
        [time, purchase.date ?? ''],
      ],
    ]}
    buttons={tab === PurchaseState.toDecide ? buttonsOf(controller, [controller.seeQuotation], purchase) : []}
  />
);

export const PurchasesPage = listPage(PurchasesController, Card);
