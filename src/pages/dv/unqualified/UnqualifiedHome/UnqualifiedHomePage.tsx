/*
 * Draws each record as a card whose tag, stamp, foot and buttons depend on the tab it is shown in.
 * Taps go through perform with the controller, an action and the row, so the card itself sends
 * nothing. An ended record has no executors to change, and it bears the stamp if it was revoked.
 */
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { Executors } from '@/page_kit/record/Executors';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { cardOf } from '../cardOf';
import { State } from '../State';
import { chooseExecutors } from './unqualifiedActions';
import { UnqualifiedHomeController } from './UnqualifiedHomeController';

function Card({ row, tab, controller }: CardProps<UnqualifiedHomeController>) {
  // The flag alone is not enough: a record with isReturn 1 shows no tag in the toConfirm tab.
  const hasComeBack = row.isReturn === 1 && (tab === State.inReview || tab === State.toAnalyse);
  const changeExecutors = () => perform(controller, chooseExecutors(controller, tab), row);
  return (
    <DvCard
      {...cardOf(row)}
      tags={hasComeBack && <DvTagView text={S.loaded.return_back} color="#8c8c8c" />}
      stamp={tab === State.ended && row.isRevoke === 1 && <DvPrintImage type="withdraw" />}
      foot={tab !== State.ended && <Executors record={row} onTap={changeExecutors} />}
      buttons={buttonsOf(controller, controller.actions[tab] ?? [], row)}
      onTap={() => perform(controller, controller.open(tab), row)}
    />
  );
}

export const UnqualifiedHomePage = listPage(UnqualifiedHomeController, Card);
