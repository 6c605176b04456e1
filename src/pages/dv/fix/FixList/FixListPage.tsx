/*
 * Shows repair orders of machines or moulds as a list of cards, with the tabs, filters and data
 * coming from FixListController. listPage passes every card its row, its tab and the controller. A
 * tap runs the controller's detail action, while the buttons come from the actions kept for the
 * tab.
 */
import note from 'assets/images/mac/ic_beizu_12_black.png';
import person from 'assets/images/mac/ic_faqiren__12_black.png';
import machineNo from 'assets/images/mac/ic_shebeibh_12_black.png';
import part from 'assets/images/mac/ic_weixiubw_12_black.png';
import problem from 'assets/images/mac/ic_weixiulx_12_black.png';
import machine from 'assets/images/mac/pic_shebei_yuanjiao_44.png';
import mouldNo from 'assets/images/mold/ic_mojubh_12_black.png';
import mould from 'assets/images/mold/pic_moju_yuanjiao_44.png';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { FixListController } from './FixListController';

/**
 * Lays out one order for both kinds. A tab without an entry in actions gets an empty list, hence
 * no buttons.
 */
const FixCard = ({ row, tab, controller }: CardProps<FixListController>) => {
  // Chooses the number icon and the substitute picture; the fields of the row are the same for
  // both kinds.
  const isMachine = controller.of === 'device';
  // Missing facts turn into empty strings, so that "undefined" or "null" is not printed: without
  // applyPerson, a time of 10:00 reads " 10:00".
  return (
    <DvCard
      title={row.objName}
      number={[isMachine ? machineNo : mouldNo, row.number]}
      picture={row.picUrl}
      pictures={row.allMoldPic}
      noPicture={isMachine ? machine : mould}
      tags={
        <>
          {row.isHang === '1' && <DvTagView filled text={S.loaded.suspended} color="#ff9f0a" />}
          <DvTagView filled text={row.emergencyLevel} color={row.isEmergencyLevelHighlight === '1' ? '#ec403b' : '#bfbfbf'} />
        </>
      }
      facts={[
        [
          [part, row.faultObject ?? ''],
          [person, `${row.applyPerson ?? ''} ${row.applyTime ?? ''}`],
        ],
        [
          [problem, row.questionType ?? ''],
          [note, row.faultPhenomenon ?? ''],
        ],
      ]}
      onTap={() => perform(controller, controller.detail, row)}
      buttons={buttonsOf(controller, controller.actions[tab] ?? [], row)}
    />
  );
};

export const FixListPage = listPage(FixListController, FixCard);
