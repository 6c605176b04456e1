/*
 * Loads the setting for the moulds' spot checks, shows it as one radio row and sends the choice
 * when the user saves.
 */
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { radio, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** Which spot checks the lists of moulds show. */
export class MoldSpotCheckSettingController extends FormController {
  readonly title = S.loaded.routine_check_settings;
  /**
   * Undefined until the setting has come; if the load gives nothing, no row is built.
   */
  form?: Rows;
  readonly actions: Action[] = [
    {
      text: S.loaded.save_label,
      closes: true,
      run: () => this.submit((values) => this.send(SpotCheckApi.setMoldShowSet(values))),
    },
  ];

  override async onInit() {
    const setting = await this.load(SpotCheckApi.getMoldShowSet());
    if (!setting) return;
    const { prenatal_spot_check_display, task_of_the_day, all_tasks } = S.loaded;
    const options = [
      { id: '0', name: task_of_the_day },
      { id: '1', name: all_tasks },
    ];
    // A setting without a value counts as '0', the tasks of the day. The row's key has the same
    // name as the loaded field.
    this.form = { shown: radio(prenatal_spot_check_display, options, { key: 'showValue', value: setting.showValue ?? '0' }) };
    this.update();
  }
}
