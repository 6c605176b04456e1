/*
 * Draws the workbench: three entrances to the user's workflow items, then one grid of functions
 * per section. The controller supplies the count, the lists and the failure; the sections are
 * fixed and matched to the lists by index, so both must keep the same order. Taps open a function
 * or a workflow page directly, while arranging goes through the controller, whose one isEdit
 * serves all sections.
 */
import handled from 'assets/images/work/handled.svg';
import initiated from 'assets/images/work/initiated.svg';
import waiting from 'assets/images/work/toHandle.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { goProcessHandleHomePage } from '@/router/InboxRoute';
import { DvDragGridView } from '@/ui_kit/DvDragGridView/DvDragGridView';
import { ArrangeButtons } from '../Arrange/ArrangeButtons';
import { ArrangeTile } from '../Arrange/ArrangeTile';
import { functionOf, sections } from './functions';
import { WorkHomeController } from './WorkHomeController';
import style from './WorkHomePage.module.css';

interface Props {
  controller: WorkHomeController;
}

/** The workflow items of the user. */
const Processes = ({ qty }: { qty: number }) => {
  // Only the first kind has a count. 120 shows as '99+' and 99 as 99, while 0 becomes false, which
  // Preact does not render, so no zero appears.
  const kinds = [
    { pageIndex: '0', icon: waiting, label: S.loaded.wait_dispose, count: qty > 99 ? '99+' : qty > 0 && qty },
    { pageIndex: '1', icon: handled, label: S.loaded.disposed },
    { pageIndex: '2', icon: initiated, label: S.loaded.initiated_label },
  ] as const;
  return (
    <div class={style.processes}>
      {kinds.map(({ pageIndex, icon, label, ...kind }) => (
        <DvInkWell key={pageIndex} guarded class={style.process} onTap={() => goProcessHandleHomePage(pageIndex)}>
          <DvIcon src={icon} class={style.processIcon} />
          <span class={style.processLabel}>
            {label} {'count' in kind && <b>{kind.count}</b>}
          </span>
        </DvInkWell>
      ))}
    </div>
  );
};

const Cell = ({ controller, entry }: Props & { entry: ReportSortEntity }) => {
  // A function may come without open; the tap then does nothing instead of failing.
  const { picture, title, open } = functionOf(entry);
  return (
    <ArrangeTile
      controller={controller}
      entry={entry}
      title={title}
      class={style.cell}
      markClass={style.mark}
      onTap={() => open?.()}
    >
      <DvIcon src={picture} class={style.icon} />
      {title}
    </ArrangeTile>
  );
};

/** The second tab of the home shell: all functions that the user may use, as he has arranged them. */
export const WorkHomePage = page(WorkHomeController, ({ controller }) => {
  const { qtyToBeProcessed, isEdit, lists, failure } = controller;
  // Compared with undefined, since a failure may have null as its reason. It replaces the grids,
  // but the workflow entrances stay, and the retry asks for the functions and the count again.
  if (failure !== undefined) {
    return (
      <>
        <Processes qty={qtyToBeProcessed} />
        <ListFailure reason={failure} onRetry={controller.reload} />
      </>
    );
  }
  // While arranging, the filter lets every entry through, so the from and to of a drag are valid
  // indices in lists[i]; move gets that array itself, since it reorders in place. The buttons
  // stand in the first section alone but act on all.
  return (
    <>
      <Processes qty={qtyToBeProcessed} />
      {sections.map(({ name, title }, i) => (
        <section key={name} class={style.section} aria-label={title()}>
          <header class={style.head}>
            <h2 class={style.title}>{title()}</h2>
            {i === 0 && <ArrangeButtons controller={controller} />}
          </header>
          <DvDragGridView
            items={lists[i]!.filter(({ enable }) => isEdit || enable)}
            itemKey={({ appId }) => appId}
            columns={4}
            disabled={!isEdit}
            renderItem={(entry) => <Cell controller={controller} entry={entry} />}
            onReorder={(from, to) => controller.move(lists[i]!, from, to)}
          />
        </section>
      ))}
    </>
  );
});
