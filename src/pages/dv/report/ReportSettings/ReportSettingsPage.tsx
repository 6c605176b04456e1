/*
 * Shows one BoundsView for each pair of bounds, under the title and hint of the chosen settings. A
 * moved bound goes to the controller's change, which writes into the record that save later sends.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { RecordView } from '@/page_kit/record/RecordView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { BoundsView } from './BoundsView';
import { ReportSettingsController } from './ReportSettingsController';
import style from './ReportSettings.module.css';

export const ReportSettingsPage = page(ReportSettingsController, ({ controller }) => {
  const { bounds, save, settings } = controller;
  // The foot waits for the data, as save cannot run without them. Each pair finds its title and
  // colours by its place.
  return (
    <DvScaffold
      head={<DvHeadBar title={settings.title} />}
      foot={bounds.data && <DvTabView buttons={buttonsOf(controller, [save], undefined)} />}
    >
      <RecordView record={bounds}>
        {(all) => (
          <>
            {settings.hint && <p class={style.hint}>{settings.hint}</p>}
            {all.map((one, i) => (
              <BoundsView key={i} {...settings.sections[i]!} bounds={one} onChange={(changed) => controller.change(i, changed)} />
            ))}
          </>
        )}
      </RecordView>
    </DvScaffold>
  );
});
