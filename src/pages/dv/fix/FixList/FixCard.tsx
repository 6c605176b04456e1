/*
 * Draws one repair order as a RepairCard, with tags and buttons that depend on the tab it is shown
 * in. The tab key picks the actions from the controller, and buttonsOf and perform tie them to
 * this row. The card holds no state of its own.
 */
import type { FixListEntity } from '@/entity/fix/FixListEntity';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { RepairCard } from '@/page_kit/record/RepairCard';
import { S } from '@/resources/S';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { FixListController } from './FixListController';
import { Process } from './fixStages';

/**
 * The pause tag needs both showsPause and isHang '1'; an empty emergencyLevel leaves out the other
 * tag.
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

/** An order, and what can be done with it in this state. */
export function FixCard({ row, tab, controller }: CardProps<FixListController>) {
  // Ended orders show no tags. They count as revoked when isCnacel is '1', except under
  // Process.none.
  const hasEnded = tab === 'End';
  return (
    <RepairCard
      target={controller.target}
      repair={row}
      hasEnded={hasEnded}
      isRevoked={hasEnded && controller.process !== Process.none && row.isCnacel === '1'}
      tags={!hasEnded && tab !== 'BackAssign' && <Tags {...row} showsPause={tab === 'Ing'} />}
      onTap={() => perform(controller, controller.detail, row)}
      buttons={buttonsOf(controller, controller.actions[tab as keyof typeof controller.actions], row)}
    />
  );
}
