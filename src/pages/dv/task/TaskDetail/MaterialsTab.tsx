/*
 * Draws the task's materials as numbered sections with their state and quantities. The rows come
 * from the controller's paged list, which is also shared whole with each section, because a
 * section works out its number from its place in that list. Tapping the prepared quantity opens
 * the receiving records of that material for this task.
 */
import type { TaskDetailMaterialInfoEntity } from '@/entity/task/TaskRecordEntities';
import { listProps } from '@/page_kit/list/listProps';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goMaterialReceiveRecordPage } from '@/router/TaskDetailRoute';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import type { TaskDetailController } from './TaskDetailController';
import style from './TaskDetailPage.module.css';

interface Shared {
  taskNo: string | null;
  all: TaskDetailMaterialInfoEntity[];
}

/**
 * A status other than '0', '1' and '2', or null, gives an empty text in the same grey as '2', so
 * the line stays but says nothing.
 */
function stateOf(status: string | null) {
  const { wait_prepare_label, prepare_ing_label, all_are_ready } = S.loaded;
  if (status === '0') return { text: wait_prepare_label, color: '#faad14' };
  if (status === '1') return { text: prepare_ing_label, color: '#73d13d' };
  return { text: status === '2' ? all_are_ready : '', color: '#595959' };
}

function Material({ row, taskNo, all }: { row: TaskDetailMaterialInfoEntity } & Shared) {
  const t = S.loaded;
  const state = stateOf(row.status);
  // The heading counts from 1: the first row has index 0 and shows 1. The search goes by identity,
  // so the shared array must hold the very same row objects; a copied row would not be found and
  // would show -1 + 1 = 0.
  return (
    <section>
      <h2 class={style.section}>{phrase(t.material_app, String(all.indexOf(row) + 1))}</h2>
      <DvDetailsItemView title={t.material_info_name} value={row.materialName} />
      <DvDetailsItemView title={t.material_info_no} value={row.materialNo} />
      <DvDetailsItemView title={t.material_spec} value={row.spec} />
      <DvDetailsItemView title={t.status} value="">
        <span style={{ color: state.color }}>{state.text}</span>
      </DvDetailsItemView>
      <DvDetailsItemView title={t.should_prepare_qty_label} value={row.shouldPrepareNum} />
      <DvDetailsItemView
        title={t.already_prepare_qty_label}
        value={row.preparedNum}
        onTap={() => void goMaterialReceiveRecordPage(taskNo, row.materialId)}
      />
      <DvDetailsItemView title={t.already_return_qty_label} value={row.returnNum} />
    </section>
  );
}

/** The materials that the task needs, and how much of them is there. */
export const MaterialsTab = ({ controller: { taskNo, materials } }: { controller: TaskDetailController }) => (
  <DvSelfLoadingList<TaskDetailMaterialInfoEntity, Shared>
    {...listProps(materials)}
    onLoad={undefined}
    rows={materials.rows}
    row={Material}
    shared={{ taskNo, all: materials.rows }}
  />
);
