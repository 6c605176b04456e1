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
import { goCncDysDetailsPage } from '@/router/DefectiveRoute';
import { goFixDetailPage, goFixRecordPage } from '@/router/DeviceFixRoute';
import { goUnqualifiedDetailPage } from '@/router/UnqualifiedRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import style from './issueCards.module.css';

export const DefectCard = ({ of }: { of: DefectRecordEntity }) => (
  <DvCard
    title={of.productName}
    tags={<span class={style.time}>{of.entryTime}</span>}
    facts={[
      [
        [reason, of.rejectsReason ?? ''],
        [quantity, of.rejectsNumber ?? ''],
        [machine, of.machineName ?? ''],
      ],
    ]}
    onTap={() => goCncDysDetailsPage({ rejectsId: of.rejectsId })}
  />
);

interface RepairProps {
  of: EndedMoldFixEntity;
  /** How the plant repairs now. */
  processType: string | null;
}
export function RepairCard({ of, processType }: RepairProps) {
  const { recordId, processAtCreationTime: process } = of;
  const open = () =>
    process && process !== '0'
      ? goFixDetailPage('mold', { fixRecordId: recordId, processType })
      : goFixRecordPage('mold', { recordId, processType });
  return (
    <DvCard
      title={of.mouldName}
      number={[number, of.number]}
      picture={of.picUrl}
      pictures={of.allMoldPic}
      noPicture={mould}
      facts={[
        [
          [part, of.faultObject ?? ''],
          [person, of.applyMan ?? ''],
        ],
        [
          [problem, of.questionType ?? ''],
          [note, of.faultPhenomenon ?? ''],
        ],
      ]}
      onTap={open}
    />
  );
}

export const UnqualifiedCard = ({ of }: { of: UnqualifiedListEntity }) => (
  <DvCard
    title={of.productName}
    number={[productNo, of.productNum]}
    picture={of.productPic}
    noPicture={product}
    facts={[
      [
        [kind, of.type ?? ''],
        [defect, (of.defects ?? []).map(({ defective, defectiveNum }) => `${defective ?? ''}: ${defectiveNum ?? ''}`).join()],
      ],
      [
        [machine, of.machineName ?? ''],
        [author, `${of.createUserName ?? ''} ${of.createTime ?? ''}`],
      ],
    ]}
    onTap={() => goUnqualifiedDetailPage({ unqualifiedId: of.unqualifiedId ?? '', handleType: '', isRevoke: of.isRevoke === 1 })}
  />
);
