/*
 * Shows the details of one mould parameter file and offers to send it to a machine. The menu and
 * the foot never offer that together: if any machine may be chosen, the menu leads to the choice;
 * under another setting, the foot sends the file to its own machine. Until the setting is known,
 * neither offers anything.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { MoldParamController } from './MoldParamController';

export const MoldParamPage = page(MoldParamController, ({ controller }) => {
  // Read while drawing and not when the module loads, so the texts need to be there only once the
  // page is shown.
  const t = S.loaded;
  // Worked out before the layout because the foot depends on their number: with none, it is
  // `false` and no bar is drawn.
  const buttons = buttonsOf(controller, controller.actions, undefined);
  return (
    <DvScaffold
      head={<DvHeadBar title={t.mold_param_detail} actions={<ActionMenu page={controller} actions={controller.menu} />} />}
      foot={buttons.length > 0 && <DvTabView buttons={buttons} />}
    >
      <RecordView record={controller.file}>
        {(file) => (
          <>
            <DvDetailsItemView title={t.mold_param_name} value={file.mdParamName} />
            <DvDetailsItemView title={t.mold_param_file} value={file.fileName} />
            <DvDetailsItemView title={t.file_size} value={file.fileSize} />
            <DvDetailsItemView title={t.models} value={file.machineType} />
            <DvDetailsItemView title={t.upload_mac_label} value={file.machineName} />
            <DvDetailsItemView title={t.upload_person2} value={file.uploadUserName} />
            <DvDetailsItemView title={t.upload_time} value={file.uploadTime} />
            <DvDetailsItemView title={t.remarks} value={file.remark} />
          </>
        )}
      </RecordView>
    </DvScaffold>
  );
});
