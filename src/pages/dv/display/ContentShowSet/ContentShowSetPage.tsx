/*
 * Draws the page where the user taps chips to pick fields, with a preview in the head and buttons
 * in the foot that reset or save. The page keeps no state of its own: a tap goes to the
 * controller, and the chips, their numbers and the preview are read from it whenever the page is
 * drawn. The arrow below the chips is there only while the controller says it has more.
 */
import expand from 'assets/images/common/down.svg';
import collapse from 'assets/images/common/up.svg';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import type { ContentEntity } from '@/entity/display/ContentShowEntity';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvNumberTagView } from '@/ui_kit/DvNumberTagView/DvNumberTagView';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { ContentShowSetController } from './ContentShowSetController';
import style from './ContentShowSetPage.module.css';

/**
 * The number is the field's place in order, counted from 1: the first field gives 0 + 1 = 1, and
 * one that is not in order gives -1 + 1 = 0. indexOf compares by identity, so order has to hold
 * the very objects that are shown, not copies of them.
 */
const Chip = ({ field, controller }: { field: ContentEntity; controller: ContentShowSetController }) => (
  <DvInkWell class={style.chip} aria-pressed={field.isSelected === '1'} onTap={() => controller.toggle(field)}>
    <span class={style.name}>{field.name}</span>
    <span class={style.place}>
      <DvNumberTagView count={controller.order.indexOf(field) + 1} color="#faad14" />
    </span>
  </DvInkWell>
);

/** Which fields the cards of the machine list show, and in which order. */
export const ContentShowSetPage = page(ContentShowSetController, ({ controller }) => {
  // Only the first entry of T1 and of T3 reaches the preview; when the list is empty or that entry
  // has no name, the plain text 'T1' or 'T3' takes its place. Save stays disabled until isLoaded
  // is true, while Reset can be tapped at any time.
  const { T1, T3, isLoaded, failure, isExpanded } = controller;
  return (
    <DvScaffold
      head={
        <>
          <DvHeadBar title={S.loaded.show_content_set} />
          <div class={style.preview}>
            <span class={style.side}>{T1[0]?.name ?? 'T1'}</span>
            <span class={style.middle}>{controller.summary}</span>
            <span class={style.side}>{T3[0]?.name ?? 'T3'}</span>
          </div>
        </>
      }
      foot={
        <DvTabView
          buttons={[
            { text: S.loaded.reset, color: 'lineGrey', onTap: () => controller.reset() },
            { text: S.loaded.save_label, disabled: !isLoaded, onTap: () => controller.save() },
          ]}
        />
      }
    >
      <div class={style.fields}>
        <p class={style.hint}>{S.loaded.t2_msg}</p>
        {failure !== undefined && <ListFailure reason={failure} onRetry={() => void controller.load()} />}
        <div class={style.chips}>
          {controller.shown.map((field) => (
            <Chip key={field.itemId} field={field} controller={controller} />
          ))}
        </div>
        {controller.hasMore && (
          <DvInkWell
            class={style.more}
            aria-expanded={isExpanded}
            aria-label={S.loaded.more}
            onTap={() => controller.toggleMore()}
          >
            <img src={isExpanded ? collapse : expand} alt="" />
          </DvInkWell>
        )}
      </div>
    </DvScaffold>
  );
});
