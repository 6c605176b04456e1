/*
 * Draws the inbox as a list page: one card for an item and, above the list, the filter menu of the
 * tab that is shown. The tab decides what a card carries: buttons and executors appear under
 * 'toHandle', the coloured state and the number of changes under 'initiated'. Taps and buttons are
 * performed through the controller, which also supplies the lists and the menus.
 */
import type { InitiatedHandleEntity as Item } from '@/entity/inbox/InitiatedHandleEntity';
import type { InboxTab } from '@/network/api/InboxApi';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { ExecutorName } from '@/page_kit/record/Executors';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvNumberTagView } from '@/ui_kit/DvNumberTagView/DvNumberTagView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { InboxController } from './InboxController';
import style from './InboxPage.module.css';

/**
 * Any processColor without an entry here, null included, ends up with the green that StateTag
 * falls back to.
 */
const colors: Record<string, string | undefined> = { '0': '#ec403b', '1': '#faad14' };
const StateTag = ({ item: { processName, processColor } }: { item: Item }) => (
  <DvTagView text={processName} color={colors[processColor ?? ''] ?? '#73d13d'} />
);

function Card({ row: item, tab, controller }: CardProps<InboxController>) {
  const { processType, lastHandleTime, optRecord, processContent, processChangeNum, executorName } = item;
  const isInitiated = tab === 'initiated';
  // Stands in one of two places: among the tags, or below the content under 'initiated', where the
  // state has taken its place.
  const time = <time class={style.time}>{lastHandleTime}</time>;
  // The first button is the most important one, and stands at the end.
  const buttons = tab === 'toHandle' ? buttonsOf(controller, controller.actions(item), item).reverse() : [];
  return (
    <div class={`${style.item} ${tab === 'handled' ? style.spaced : ''}`}>
      <DvCard
        title={processType}
        tags={isInitiated ? <StateTag item={item} /> : time}
        foot={tab === 'toHandle' && executorName && <ExecutorName names={executorName} />}
        buttons={buttons}
        onTap={() => perform(controller, controller.open, item)}
      >
        <p class={style.record}>{optRecord}</p>
        {processContent?.map(({ title, content }, i) => (
          <p key={i} class={style.line}>
            <span>{title}</span>
            {content}
          </p>
        ))}
        {isInitiated && time}
      </DvCard>
      {isInitiated && <DvNumberTagView count={processChangeNum} maxCount={0} class={style.changes} />}
    </div>
  );
}

function Menu({ controller }: { controller: InboxController }) {
  const tab = controller.lists.shown as InboxTab;
  // A changed filter restarts the list of the shown tab alone.
  const restart = () => controller.lists.restart([tab]);
  const draw = () => controller.update();
  // The key mounts a fresh menu when the tab changes, so that nothing left open in the columns of
  // one tab carries over to those of another.
  return <PullDownMenu key={tab} columns={controller.menuOf(tab).map((filter) => filter.column(restart, draw))} />;
}

export const InboxPage = listPage(InboxController, Card, undefined, Menu);
