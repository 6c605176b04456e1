import type { Route } from '@/core_kit/pages/DvPageController';
import { page, PageView } from '@/core_kit/pages/page';
import { showModalDvBottomSheet } from '@/ui_kit/DvBottomSheet/DvBottomSheet';
import { DvBottomSheetView } from '@/ui_kit/DvBottomSheet/DvBottomSheetView';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { buttonsOf } from '../action/Action';
import type { FormController } from './FormController';

const FormSheet = ({ controller }: { controller: FormController }) => (
  <>
    <DvBottomSheetView
      title={controller.title}
      onClose={() => {
        if (!controller.isWorking) controller.route.close();
      }}
    >
      <DvForm page={controller} rows={controller.rows} readOnly={controller.readOnly} />
    </DvBottomSheetView>
    <DvTabView buttons={buttonsOf(controller, controller.actions, undefined)} />
  </>
);

/**
 * Shows a form in a sheet over the page. It is written like the form of a page: its route closes the sheet, and the promise holds what it was
 * closed with. What was typed goes by Back or the cross, but not by a tap beside the sheet.
 */
export async function showFormSheet<Args extends object>(Controller: new (route: Route) => FormController<Args>, args?: Args) {
  let close = (_result?: unknown) => {};
  const controller = new Controller({ name: '', args, params: {}, close: (result) => close(result) });
  const sheet = page(Controller, FormSheet);
  controller.onInit();
  try {
    const result = await showModalDvBottomSheet<unknown>(
      (closeSheet) => {
        close = closeSheet;
        return <PageView page={sheet} controller={controller} />;
      },
      { label: controller.title, isDismissible: false, enableDrag: false, onBack: () => !controller.isWorking },
    );
    return result ?? controller.route.outcome;
  } finally {
    controller.close();
  }
}
