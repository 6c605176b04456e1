/*
 * Holds the cards of the issue history, one for each kind of record, all laid out by DvCard. Their
 * facts are groups of pairs, an icon and its text, where a missing value becomes an empty text. A
 * tap opens the record's own page; for a repair, which page that is depends on the process it was
 * made under.
 */
import mould from 'assets/images/common/mouldPhoto.svg';
import product from 'assets/images/common/plasticPartPhoto.svg';
import defect from 'assets/images/marks/defect.svg';
import kind from 'assets/images/marks/defectKind.svg';
import part from 'assets/images/marks/fault.svg';
import problem from 'assets/images/marks/faultKind.svg';
import person from 'assets/images/marks/initiator.svg';
import machine from 'assets/images/marks/machine.svg';
import number from 'assets/images/marks/machineNumber.svg';
import reason from 'assets/images/marks/reason.svg';
import note from 'assets/images/marks/remark.svg';
import productNo from 'assets/images/marks/weight.svg';
import quantity from 'assets/images/records/defects.svg';
import type { DefectRecordEntity } from '@/entity/defect/DefectRecordEntity';
import type { EndedMoldFixEntity, UnqualifiedListEntity } from '@/entity/task/HistoryIssueEntities';
import { goCncDysDetailsPage } from '@/router/DefectRoute';
import { goFixDetailPage, goFixRecordPage } from '@/router/RepairRoute';
import { goUnqualifiedDetailPage } from '@/router/UnqualifiedRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import style from './issueCards.module.css';

export const DefectCard = ({ issue }: { issue: DefectRecordEntity }) => (
  <DvCard
    title={issue.productName}
    tags={<span class={style.time}>{issue.entryTime}</span>}
    facts={[
      [
        [reason, issue.rejectsReason ?? ''],
        [quantity, issue.rejectsNumber ?? ''],
        [machine, issue.machineName ?? ''],
      ],
    ]}
    onTap={() => goCncDysDetailsPage({ rejectsId: issue.rejectsId })}
  />
);

interface RepairProps {
  issue: EndedMoldFixEntity;
  /** How the plant repairs now. */
  processType: string | null;
}
/**
 * Two processes meet here: processAtCreationTime belongs to the record and picks the page to open,
 * while processType is the plant's present one and is merely handed on to that page.
 */
export function RepairCard({ issue, processType }: RepairProps) {
  const { recordId, processAtCreationTime: process } = issue;
  // A process that is missing, empty or '0' leads to the record page; '1', for example, leads to
  // the detail page. Both get the same id, but the first calls it recordId and the second
  // fixRecordId.
  const open = () =>
    process && process !== '0'
      ? goFixDetailPage('mold', { fixRecordId: recordId, processType })
      : goFixRecordPage('mold', { recordId, processType });
  return (
    <DvCard
      title={issue.mouldName}
      number={[number, issue.number]}
      picture={issue.picUrl}
      pictures={issue.allMoldPic}
      noPicture={mould}
      facts={[
        [
          [part, issue.faultObject ?? ''],
          [person, issue.applyMan ?? ''],
        ],
        [
          [problem, issue.questionType ?? ''],
          [note, issue.faultPhenomenon ?? ''],
        ],
      ]}
      onTap={open}
    />
  );
}

/**
 * The defects become one text, joined by commas without spaces: 3 of Scratch and 2 of Dent read
 * "Scratch: 3,Dent: 2", and a missing list gives an empty text. Trimming keeps a name without a
 * time, or a time without a name, from carrying a stray space. Only the number 1 counts as
 * revoked.
 */
export const UnqualifiedCard = ({ issue }: { issue: UnqualifiedListEntity }) => (
  <DvCard
    title={issue.productName}
    number={[productNo, issue.productNum]}
    picture={issue.productPic}
    noPicture={product}
    facts={[
      [
        [kind, issue.type ?? ''],
        [defect, (issue.defects ?? []).map(({ defective, defectiveNum }) => `${defective ?? ''}: ${defectiveNum ?? ''}`).join()],
      ],
      [
        [machine, issue.machineName ?? ''],
        [person, `${issue.createUserName ?? ''} ${issue.createTime ?? ''}`.trim()],
      ],
    ]}
    onTap={() =>
      goUnqualifiedDetailPage({ unqualifiedId: issue.unqualifiedId ?? '', handleType: '', isRevoke: issue.isRevoke === 1 })
    }
  />
);
