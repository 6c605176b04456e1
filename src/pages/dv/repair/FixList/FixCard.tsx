/*
 * Draws one order of the list as a card. repairCard supplies the basic content from the row and
 * the controller's target, and the tab decides on tags, stamp and buttons. A tap performs the
 * controller's detail action, while the buttons come from its table of actions under the same tab.
 */
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { repairCard } from '@/page_kit/record/repairCard';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { FixListController } from './FixListController';
import { Process } from './fixStages';

/**
 * The codes are compared as strings, so a missing one counts as no. An order without an emergency
 * level gets no tag for it.
 */
function Tags({ isHang, emergencyLevel, isEmergencyLevelHighlight, showsPause }: FixListEntity & { showsPause: boolean }) {
  return (
    <>
      {showsPause && isHang === '1' && <DvTagView filled text={S.loaded.suspended} color="#ff9f0a" />}
      {emergencyLevel && (
        <DvTagView filled text={emergencyLevel} color={isEmergencyLevelHighlight === '1' ? '#ec403b' : '#bfbfbf'} />
      )}
    </>
  );
}

/** An order, and what can be done with it in its state. */
export function FixCard({ row, tab, controller }: CardProps<FixListController>) {
  // An ended order loses its tags.
  const hasEnded = tab === 'End';
  return (
    <DvCard
      {...repairCard(row, controller.target, hasEnded)}
      tags={!hasEnded && tab !== 'BackAssign' && <Tags {...row} showsPause={tab === 'Ing'} />}
      stamp={hasEnded && controller.process !== Process.none && row.isCnacel === '1' && <DvPrintImage type="withdraw" />}
      onTap={() => perform(controller, controller.detail, row)}
      buttons={buttonsOf(controller, controller.actions[tab as keyof typeof controller.actions], row)}
    />
  );
}
