/*
 * Draws the parameter sheet with head bar, floating buttons and, where there are actions, a foot.
 * The controller holds the state and the layout supplies the view of the sheet itself, so this
 * code just decides what shows when: failure, emptiness or content. Taps go back to the
 * controller, which changes its state and has the page drawn again.
 */
import unitA from 'assets/images/cloudPan/cavityA.svg';
import unitB from 'assets/images/cloudPan/cavityB.svg';
import syncZh from 'assets/images/cloudPan/syncChinese.svg';
import syncEn from 'assets/images/cloudPan/syncEnglish.svg';
import down from 'assets/images/cloudPan/toBottom.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { RecordFailure } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvSelfLoadingView } from '@/ui_kit/DvRefreshList/DvSelfLoadingView';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { CraftSheetController } from './CraftSheetController';
import { SheetHeader } from './SheetHeader/SheetHeader';
import style from './CraftSheetPage.module.css';

/** Buttons that float over the sheet. */
function Buttons({ controller }: { controller: CraftSheetController }) {
  // The label and picture name the unit a tap leads to, not the one that shows: with unit '_B' the
  // button offers A. The sync button is there only if the controller has a MachineSync, which it
  // lacks for copies, items and backups.
  const { layout, sync, sheet, unit, turnUnit } = controller;
  return (
    <div class={style.buttons}>
      {layout.hasUnits && (
        <DvInkWell class={style.button} aria-label={unit ? 'A' : 'B'} onTap={turnUnit}>
          <DvIcon src={unit ? unitA : unitB} class={style.picture} />
        </DvInkWell>
      )}
      {sync && (
        <DvInkWell
          guarded
          class={style.button}
          aria-label={S.loaded.sync_label}
          onTap={() => void sync.begin(sheet.data?.otherInfo?.connectWay)}
        >
          <DvIcon src={AccountUtils.isChinese() ? syncZh : syncEn} class={style.picture} />
        </DvInkWell>
      )}
    </div>
  );
}

/** One sheet for all machines: what differs lies in `layouts/`. */
export const CraftSheetPage = page(CraftSheetController, ({ controller }) => {
  const { title, menu, actions, layout, sheet, unit, isEditMode, isItem, isInspection, showsHeader, showHeader } = controller;
  const { data, failure } = sheet;
  // Opens the header with the details. A copy being edited has no strip, whereas an item keeps it
  // while it is edited.
  const strip = (!isEditMode || isItem) && (
    <DvInkWell class={style.strip} onTap={() => showHeader(true)}>
      {S.loaded.detail_label}
      <DvIcon src={down} class={style.arrow} />
    </DvInkWell>
  );
  // A layout may bring its own view for an empty sheet; otherwise the general one is used.
  const { Empty = DvEmptyView } = layout;
  // Counts the floating buttons, 0 to 2, and picks the class by index below. Two units without
  // sync give 1 and so `aboveOne`; with sync they give 2 and `aboveTwo`.
  const buttons = [layout.hasUnits, controller.sync].filter(Boolean).length;
  // Failure is checked first, because data is missing then as well and the page would otherwise
  // pass for empty.
  const content =
    failure !== undefined ? (
      <RecordFailure record={sheet} />
    ) : !data || layout.isEmpty?.(data) ? (
      <Empty />
    ) : (
      <div class={[style.content, style.aboveOne, style.aboveTwo][buttons]}>
        <layout.View controller={controller} sheet={data} top={strip} />
      </div>
    );
  // An inspection stays blank until data or a failure has come, as it has no loading view that
  // would cover the wait; without that check the empty view would show too early. Letter, header
  // and buttons need data, whatever the kind of page.
  return (
    <DvScaffold
      head={<DvHeadBar title={title} actions={<ActionMenu page={controller} actions={menu} />} />}
      foot={actions.length > 0 && <DvTabView buttons={buttonsOf(controller, actions, undefined)} />}
    >
      <div class={style.body}>
        {isInspection ? (
          <div class={style.still}>{data === undefined && failure === undefined ? null : content}</div>
        ) : (
          <DvSelfLoadingView onRefresh={controller.readAnew}>{content}</DvSelfLoadingView>
        )}
        {data && layout.hasUnits && (
          <span aria-hidden="true" class={style.letter}>
            {unit ? 'B' : 'A'}
          </span>
        )}
        {data && showsHeader && <SheetHeader sheet={data} isSystem={controller.isSystem} onClose={() => showHeader(false)} />}
        {data && <Buttons controller={controller} />}
      </div>
    </DvScaffold>
  );
});
