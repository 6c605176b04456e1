import { AccountUtils } from '@/account/AccountUtils';
import type { Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { LabelRow } from '@/page_kit/material/LabelRow';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import type { BindingDetailController } from './BindingDetailController';

/** The page of a binding: what the material was bound to, and its labels. */
export const bindingDetailPage = <C extends BindingDetailController<any, any>>(Controller: new (route: Route) => C) =>
  page(Controller, ({ controller }) => (
    <DvScaffold
      head={<DvHeadBar title={S.loaded.detail_label} actions={<ActionMenu page={controller} actions={controller.menu} />} />}
    >
      <RecordView record={controller.binding}>
        {(binding) => (
          <>
            <DvForm readOnly page={controller} rows={controller.rowsOf(binding)} />
            <div role="list">
              {binding.labels?.map((label: MaterialTagEntity) => (
                <LabelRow key={label} label={label}>
                  {AccountUtils.isImmMode() && (
                    <span>
                      <b>{label.bindedAmount}</b> {label.unit}
                    </span>
                  )}
                </LabelRow>
              ))}
            </div>
          </>
        )}
      </RecordView>
    </DvScaffold>
  ));
