/*
 * Turns a repair into the props of a DvCard, for a machine or a mould alike. The target decides
 * the number's icon, the pictures and what shows without a photo. People and times may come in
 * different fields, and the first that is filled counts.
 */
import assemblyLine from 'assets/images/common/assemblyLinePhoto.svg';
import cncMachine from 'assets/images/common/cncMachinePhoto.svg';
import mouldingMachine from 'assets/images/common/injectionMachinePhoto.svg';
import mould from 'assets/images/common/mouldPhoto.svg';
import part from 'assets/images/marks/fault.svg';
import problem from 'assets/images/marks/faultKind.svg';
import person from 'assets/images/marks/initiator.svg';
import machineNo from 'assets/images/marks/machineNumber.svg';
import mouldNo from 'assets/images/marks/mouldNumber.svg';
import note from 'assets/images/marks/remark.svg';
import repairer from 'assets/images/marks/repairer.svg';
import type { ComponentProps } from 'preact';
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import type { Target } from '@/entity/Target';
import type { DvCard } from '@/ui_kit/DvCard/DvCard';

/**
 * Any other type, or none, falls back to the moulding machine below.
 */
const machines: Record<string, string | undefined> = { CNC: cncMachine, ASSEMBLY: assemblyLine };

/** Who has repaired it and when; nobody, if it was revoked. */
function repairOf({ fixPerson, repairMan, fixStartTime, fixEndTime }: FixListEntity) {
  const name = fixPerson || repairMan || '';
  // One known part is enough for a line: 'Li' with a start of 08:00 and no end gives 'Li 08:00 ~
  // '. With neither name nor times it is null.
  return name || fixStartTime || fixEndTime ? `${name} ${fixStartTime ?? ''} ~ ${fixEndTime ?? ''}` : null;
}

/** The repair of a machine or a mould as its card shows it; once it has ended, also who has done it. */
export function repairCard(repair: FixListEntity, target: Target, hasEnded: boolean) {
  const isMould = target === 'mold';
  const { applyPerson, applyMan, reportRepairMan, applyTime, reportRepairTime } = repair;
  // Person and time are picked independently, so they may come from differently named fields.
  const applicant = `${applyPerson || applyMan || reportRepairMan || ''} ${applyTime || reportRepairTime || ''}`;
  // Built in any case, but added to the facts only once the repair has ended.
  const end: [string, string | null][] = [[repairer, repairOf(repair)]];
  // `satisfies` checks the object against the card's props and still leaves callers its exact
  // type.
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
