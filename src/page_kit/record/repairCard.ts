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
import type { ComponentProps } from 'preact';
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import type { Target } from '@/entity/Target';
import type { DvCard } from '@/ui_kit/DvCard/DvCard';

const machines: Record<string, string | undefined> = { CNC: cncMachine, ASSEMBLY: assemblyLine };

/** Who has repaired it and when; nobody, if it was revoked. */
function repairOf({ fixPerson, repairMan, fixStartTime, fixEndTime }: FixListEntity) {
  const name = fixPerson || repairMan || '';
  return name || fixStartTime || fixEndTime ? `${name} ${fixStartTime ?? ''} ~ ${fixEndTime ?? ''}` : null;
}

/** The repair of a machine or a mould as its card shows it; once it has ended, also who has done it. */
export function repairCard(repair: FixListEntity, target: Target, hasEnded: boolean) {
  const isMould = target === 'mold';
  const { applyPerson, applyMan, reportRepairMan, applyTime, reportRepairTime } = repair;
  const applicant = `${applyPerson || applyMan || reportRepairMan || ''} ${applyTime || reportRepairTime || ''}`;
  const end: [string, string | null][] = [[repairer, repairOf(repair)]];
  return {
    title: repair.objName,
    number: [isMould ? mouldNo : machineNo, repair.number],
    picture: repair.picUrl,
    pictures: isMould ? repair.allMoldPic : null,
    noPicture: isMould ? mould : (machines[repair.systemType ?? ''] ?? mouldingMachine),
    facts: [
      [
        [part, repair.faultObject ?? ''],
        [person, applicant],
      ],
      [
        [problem, repair.questionType ?? ''],
        [note, repair.faultPhenomenon ?? ''],
      ],
      ...(hasEnded ? [end] : []),
    ],
  } satisfies ComponentProps<typeof DvCard>;
}
