/*
 * Shows each document as a card with a line for every attached file. Tapping a file calls `open`,
 * which previews it and leaves it as the outcome of the page. The task stands at the top only if
 * the controller has a `taskNo`, which it never has as a part of another page.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { TaskHead } from '@/page_kit/task/TaskHead';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { CraftDataController } from './CraftDataController';
import style from './CraftDataPage.module.css';

function DocumentCard({ row, controller }: CardProps<CraftDataController>) {
  const { title, sort_name, version_info, remarks, annex_name } = S.loaded;
  // A document without files still gets its card, just with no file lines.
  const files = row.craftDataAry ?? [];
  return (
    <article class={style.card}>
      <DvDetailsItemView title={title} value={row.title} />
      <DvDetailsItemView title={sort_name} value={row.categoryName} />
      <DvDetailsItemView title={version_info} value={row.versionInfo} />
      <DvDetailsItemView title={remarks} value={row.remarks} />
      {files.map(({ annexName, attachFileId }) => (
        <DvDetailsItemView
          key={attachFileId}
          title={annex_name}
          value={annexName}
          onTap={() => void controller.open(annexName, attachFileId, row.docId)}
        />
      ))}
    </article>
  );
}

/**
 * `task` is null until `readAround` has its answer, so the head is drawn with null at first.
 */
export const CraftDataPage = listPage(
  CraftDataController,
  DocumentCard,
  ({ controller: { taskNo, task } }) => taskNo && <TaskHead task={task} />,
);
