/*
 * Shows the server's rows about one task as a refreshable list, with the task's steps above them.
 * Rows, steps and procedures come from what the controller has loaded, and a new read through its
 * refresh replaces them. Each row chooses its own look from its type codes, and a link row can
 * open a product, mould or plan page. What a row needs beyond its own entity, the procedures and
 * the refresh, is handed down as shared props.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import type { TaskLinkTypeItemEntity } from '@/entity/task/TaskLinkTypeItemEntity';
import { AttachmentPictures } from '@/page_kit/record/AttachmentPictures';
import { S } from '@/resources/S';
import { goMoldEditManagePage } from '@/router/MouldRoute';
import { goIMMPlanDetailPage, goPlanDetailAssemblyPage, goPushCncPlanDetailPage } from '@/router/PlanRoute';
import { goProductDetailPage } from '@/router/ProductRoute';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvExpandGroup } from '@/ui_kit/DvExpandGroup/DvExpandGroup';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { StepCards } from './StepCards';
import { StepDots } from './StepDots';
import type { TaskDetailController } from './TaskDetailController';
import style from './TaskDetailPage.module.css';

interface Shared {
  procedures: ProcedureListEntity[];
  refresh: () => unknown;
}

/**
 * CNC and assembly are tested first; whatever mode is left over gets the IMM page.
 */
function goPlan(planId: string) {
  if (AccountUtils.isCncMode()) return goPushCncPlanDetailPage({ planId, isNoEdit: true });
  if (AccountUtils.isAssembleMode()) return goPlanDetailAssemblyPage({ planId, isCanEdit: false });
  return goIMMPlanDetailPage({ planId, isHasBOM: false, isChangeProduct: false, isNoEditItem: true });
}

/** Opens what a value stands for; some links lead nowhere. */
async function follow({ linkType, relativeId }: TaskLinkTypeItemEntity, refresh: () => unknown) {
  // A link without an id still opens its page, with an empty text in place of the id.
  const id = relativeId ?? '';
  // Anything but undefined from the page, even null or false, counts as a result and makes the
  // task be read again.
  if (linkType === '0' && (await goProductDetailPage({ productId: id, onlyEdit: true })) !== undefined) refresh();
  if (linkType === '1' && (await goMoldEditManagePage({ mouldId: id, onlyEdit: true })) !== undefined) refresh();
  // Nobody waits for the plan page, so coming back from it does not refresh the task.
  if (linkType === '2') void goPlan(id);
}

const Procedures = ({ title, all }: { title: string | null; all: ProcedureListEntity[] }) => (
  <DvExpandGroup header={title || S.loaded.procedure}>
    {all.map(({ procedureId, procedureName, procedureNo }) => (
      <div key={procedureId} class={style.procedure}>
        <DvDetailsItemView title={S.loaded.procedure_name} value={procedureName} />
        <DvDetailsItemView title={S.loaded.procedure_no} value={procedureNo} />
      </div>
    ))}
  </DvExpandGroup>
);

function Row({ row, procedures, refresh }: { row: TaskLinkTypeItemEntity } & Shared) {
  const { title, value, isLink, type, customType } = row;
  // The procedures come from the shared props and not from the row's value. In other plants a row
  // of type '1' goes on to the tests below and is normally drawn as title and value.
  if (type === '1' && AccountUtils.isAssembleMode()) return <Procedures title={title} all={procedures} />;
  if (type === '4' || customType === '4') return <AttachmentPictures title={title} ids={value} />;
  // Without a handler the item is plain text; only link rows get one.
  return <DvDetailsItemView title={title} value={value} onTap={isLink ? () => void follow(row, refresh) : undefined} />;
}

/**
 * Kept outside the component so that rows get the same array on each render when there are no
 * procedures; a literal in the JSX would be a new one each time.
 */
const noProcedures: ProcedureListEntity[] = [];

/** What the server says of the task, in its order and its words; above it the steps that the task consists of. */
export function InfoTab({ controller }: { controller: TaskDetailController }) {
  const { loaded, refresh, taskNo } = controller;
  const { rows, steps, procedures } = loaded;
  const Steps = AccountUtils.isAssembleMode() ? StepCards : StepDots;
  // Null rows are not the same as no rows: null, before a first successful read, puts a blank
  // element in the empty view's place, while an empty array passes false there. The steps need at
  // least one row and one step to show.
  return (
    <DvRefreshList<TaskLinkTypeItemEntity, Shared>
      rows={rows ?? []}
      row={Row}
      shared={{ procedures: procedures ?? noProcedures, refresh }}
      empty={!rows && <i />}
      onRefresh={refresh}
    >
      {rows && rows.length > 0 && steps && steps.length > 0 && <Steps steps={steps} taskNo={taskNo} />}
    </DvRefreshList>
  );
}
