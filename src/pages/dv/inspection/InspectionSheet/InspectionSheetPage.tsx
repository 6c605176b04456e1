/*
 * Draws the sheet from what the controller holds and keeps no state of its own. A new sheet starts
 * with a form of the rows in top, one from a list with a card that tells its kind, state and
 * progress. Below come the head, the bar for the pieces and the items, with the chip of the last
 * document floating over them. Taps go back to the controller, which changes its fields and calls
 * for a redraw.
 */
import time from 'assets/images/marks/time.svg';
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { CheckItemsView } from '@/page_kit/conclusion/CheckItemsView';
import { CheckProgress } from '@/page_kit/conclusion/CheckProgress';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvFloatingView } from '@/ui_kit/DvFloatingView/DvFloatingView';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { inspectionCard, InspectionTags } from '../inspectionCard';
import { isAboutCraft, kindOfSheet } from '../inspectionKinds';
import { FileChip } from './FileChip';
import { InspectionSheetController } from './InspectionSheetController';
import { PieceBar } from './PieceBar';
import style from './InspectionSheetPage.module.css';

interface Props {
  controller: InspectionSheetController;
}

/** What is inspected, and how far it has come. */
function About({ controller: { sheet, hasEnded } }: Props) {
  // The hint prints read_mode in bold, so phrase() first joins it to current_is and then the words
  // are taken out again: what stays is current_is with the joining that phrase() put in.
  const { current_is, read_mode, quality_check_read_hint } = S.loaded;
  if (!sheet) return null;
  return (
    <div class={style.about}>
      {hasEnded && !isAboutCraft(sheet.checkType) && (
        <p class={style.hint}>
          {phrase(current_is, read_mode).replace(read_mode, '')}
          <b>{read_mode}</b>
          {quality_check_read_hint}
        </p>
      )}
      <DvCard
        {...inspectionCard(sheet, [time, sheet.planCheckTime ?? ''])}
        tags={<InspectionTags inspected={sheet} kind={kindOfSheet(sheet.checkType).name} />}
        stamp={sheet.invalid === '1' && <DvPrintImage type="waste" />}
      >
        <CheckProgress done={sheet.inspectionDoneCount} all={sheet.inspectionTotalCount} unit={S.loaded.xiang} />
      </DvCard>
    </div>
  );
}

export const InspectionSheetPage = page(InspectionSheetController, ({ controller }) => {
  // Most of these are getters, worked out anew at each drawing. canEdit locks only the rows of the
  // head here; the items learn of it through the readOnly of their check.
  const { title, top, menu, foot, canEdit, head, hasPieces, items, file } = controller;
  return (
    <DvFormScaffold
      scrollsItself
      head={<DvHeadBar title={title} actions={<ActionMenu page={controller} actions={menu} />} />}
      buttons={buttonsOf(controller, foot, undefined)}
    >
      {top ? <DvForm page={controller} rows={Object.values(top)} /> : <About controller={controller} />}
      <DvFloatingView
        floating={({ side }) =>
          file && <FileChip name={file.fileName} side={side} onTap={controller.openFile} onClose={controller.closeFile} />
        }
      >
        <CheckItemsView items={items}>
          <div class={style.head}>
            <DvForm page={controller} rows={head.rows} readOnly={!canEdit} />
            {hasPieces && <PieceBar controller={controller} />}
          </div>
        </CheckItemsView>
      </DvFloatingView>
    </DvFormScaffold>
  );
});
