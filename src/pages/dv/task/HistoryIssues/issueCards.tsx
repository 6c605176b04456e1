import machine from 'assets/images/common/ic_jitai_12_black.png';
import mould from 'assets/images/common/moju_pic_yuanjiao_v1.png';
import note from 'assets/images/mac/ic_beizu_12_black.png';
import person from 'assets/images/mac/ic_faqiren__12_black.png';
import number from 'assets/images/mac/ic_shebeibh_12_black.png';
import part from 'assets/images/mac/ic_weixiubw_12_black.png';
import problem from 'assets/images/mac/ic_weixiulx_12_black.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import kind from 'assets/images/task/ic_buhegeleixing_12.png';
import productNo from 'assets/images/task/ic_chanpingzhongliang_12_black.png';
import defect from 'assets/images/task/ic_cipin_12.png';
import author from 'assets/images/task/ic_faqiren_12.png';
import quantity from 'assets/images/task/ic_shuliang_reject.png';
import product from 'assets/images/task/pic_suliao_yuanjiao_44.png';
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
export function RepairCard({ issue, processType }: RepairProps) {
  const { recordId, processAtCreationTime: process } = issue;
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
        [author, `${issue.createUserName ?? ''} ${issue.createTime ?? ''}`],
      ],
    ]}
    onTap={() =>
      goUnqualifiedDetailPage({ unqualifiedId: issue.unqualifiedId ?? '', handleType: '', isRevoke: issue.isRevoke === 1 })
    }
  />
);
