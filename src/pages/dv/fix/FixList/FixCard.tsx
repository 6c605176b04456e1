import note from 'assets/images/mac/ic_beizu_12_black.png';
import person from 'assets/images/mac/ic_faqiren__12_black.png';
import machineNo from 'assets/images/mac/ic_shebeibh_12_black.png';
import part from 'assets/images/mac/ic_weixiubw_12_black.png';
import problem from 'assets/images/mac/ic_weixiulx_12_black.png';
import repairer from 'assets/images/mac/ic_weixiury_12_black.png';
import cncMachine from 'assets/images/mac/pic_jichuang_yuanjiao_44.png';
import assemblyLine from 'assets/images/mac/pic_jinshu_yuanjiao_44.png';
import mouldingMachine from 'assets/images/mac/pic_shebei_yuanjiao_44.png';
import mouldNo from 'assets/images/mold/ic_mojubh_12_black.png';
import mould from 'assets/images/mold/pic_moju_yuanjiao_44.png';
import type { FixListEntity } from '@/entity/fix/FixListEntity';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { FixListController } from './FixListController';
import { Process } from './fixStages';

const machines: Record<string, string | undefined> = { CNC: cncMachine, ASSEMBLY: assemblyLine };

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

/** Who has repaired it and when; nobody, if it was revoked. */
function repairOf({ fixPerson, repairMan, fixStartTime, fixEndTime }: FixListEntity) {
  const person = fixPerson || repairMan || '';
  return person || fixStartTime || fixEndTime ? `${person} ${fixStartTime ?? ''} ~ ${fixEndTime ?? ''}` : null;
}

/** An order; once it has ended, also who has repaired it and when. */
export function FixCard({ row, tab, controller }: CardProps<FixListController>) {
  const isMould = controller.target === 'mold';
  const hasEnded = tab === 'End';
  const { applyPerson, applyMan, reportRepairMan, applyTime, reportRepairTime } = row;
  const applicant = `${applyPerson || applyMan || reportRepairMan || ''} ${applyTime || reportRepairTime || ''}`;
  const end: [string, string | null][] = [[repairer, repairOf(row)]];
  return (
    <DvCard
      title={row.objName}
      number={[isMould ? mouldNo : machineNo, row.number]}
      picture={row.picUrl}
      pictures={isMould ? row.allMoldPic : null}
      noPicture={isMould ? mould : (machines[row.systemType ?? ''] ?? mouldingMachine)}
      tags={!hasEnded && tab !== 'BackAssign' && <Tags {...row} showsPause={tab === 'Ing'} />}
      facts={[
        [
          [part, row.faultObject ?? ''],
          [person, applicant],
        ],
        [
          [problem, row.questionType ?? ''],
          [note, row.faultPhenomenon ?? ''],
        ],
        ...(hasEnded ? [end] : []),
      ]}
      stamp={hasEnded && controller.process !== Process.none && row.isCnacel === '1' && <DvPrintImage type="withdraw" />}
      onTap={() => perform(controller, controller.detail, row)}
      buttons={buttonsOf(controller, controller.actions[tab as keyof typeof controller.actions], row)}
    />
  );
}
