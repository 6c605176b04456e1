/*
 * Shows the labels that the controller holds, one row each. With canEdit there are also removal, a
 * button to scan more and a save button at the foot; without it the rows are only for reading, and
 * an empty list gets the empty view.
 */
import scanner from 'assets/images/common/scan.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { LabelRow } from '@/page_kit/material/LabelRow';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { LabelsController } from './LabelsController';
import style from './LabelsPage.module.css';

export const LabelsPage = page(LabelsController, ({ controller }) => {
  // These can be taken out of the controller because they are fields that keep their `this`.
  // `edit` is an ordinary method, so it is called on the controller below.
  const { labels, canEdit, save, scan, remove } = controller;
  const { material_code, scan_code_and_add } = S.loaded;
  // The label object is the key, so an edited label, being a new object, gets a new row. The empty
  // element after the list is the mark that the controller scrolls to when a label is added.
  return (
    <DvScaffold
      head={<DvHeadBar title={material_code} />}
      foot={canEdit && <DvTabView buttons={buttonsOf(controller, [save], undefined)} />}
    >
      {!canEdit && !labels.length && <DvEmptyView />}
      <div role="list">
        {labels.map((label) => (
          <LabelRow
            key={label}
            label={label}
            onRemove={canEdit ? () => remove(label) : undefined}
            onEdit={canEdit && label.isSystem === '1' ? () => void controller.once(() => controller.edit(label)) : undefined}
          />
        ))}
      </div>
      <i ref={(end) => void (controller.end = end)} />
      {canEdit && (
        <DvInkWell guarded class={style.scan} onTap={() => void scan()}>
          <DvIcon src={scanner} />
          {scan_code_and_add}
        </DvInkWell>
      )}
    </DvScaffold>
  );
});
