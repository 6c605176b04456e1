/*
 * Builds the form that starts a spot check by hand, for machines or moulds depending on the route.
 * The object row drives the template row: a change of object clears the template and looks up
 * those of the new object, and a lone template is filled in. On opening, a passed-in object starts
 * that lookup at once; otherwise, if a machine is given, its active mould is looked up first.
 * Starting submits the form's values and then shows the new check.
 */
import { toDay } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import type { Target } from '@/entity/Target';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { currentUser } from '@/page_kit/form/currentUser';
import { FormController } from '@/page_kit/form/FormController';
import { marks } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { type AddSpotCheckArgs, goChooseCheckTemplatePage, showNewSpotCheck } from '@/router/MacSpotCheckRoute';
import { clear, edit, select, suggest, type Choice } from '@/ui_kit/DvForm/DvFormEntity';

/** Starts a check of machines or moulds beside those that the plant's calendar starts. */
export class AddSpotCheckController extends FormController<AddSpotCheckArgs> {
  /**
   * A route name without the prefix '/AddMold' counts as one for machines, so a route for moulds
   * has to keep it.
   */
  private readonly target: Target = this.route.name.startsWith('/AddMold') ? 'mold' : 'device';
  private readonly machineId = this.getArg('machineId');
  readonly title = S.loaded.temporary_spot_check;

  /**
   * The row is built while the fields are being set, and objectRow reads target and machineId, so
   * these two must stay declared above it.
   */
  private readonly objects = select<Choice>(...this.objectRow());
  private readonly template = select<Choice>(S.loaded.spot_check_templates, () => this.chooseTemplate(), {
    key: 'templateId',
    required: true,
    missing: S.loaded.no_template_selected_exception,
  });
  readonly form = {
    objects: this.objects,
    template: this.template,
    time: edit(S.loaded.spot_check_time, { key: 'time', value: toDay(new Date()), readOnly: true }),
    person: select(S.loaded.spot_check_member, null, {
      key: 'person',
      value: currentUser(),
    }),
  };
  readonly actions: Action[] = [{ text: S.loaded.start_spot_check, run: () => this.start() }];

  private objectRow(): Parameters<typeof select<Choice>> {
    const t = S.loaded;
    const common = {
      required: true,
      value: this.getArg('chosen') ?? null,
      readOnly: this.getArg('isLocked'),
      // A template belongs to the object it was looked up for. Without the clear, the former one
      // would stay in the form while the new lookup runs.
      onChange: () => {
        clear(this.template);
        this.findTemplate();
      },
    };
    if (this.target === 'device') {
      const machines = choose.machines(
        { title: t.choose_device, isOnlyChooseMonitor: false, isShowUnderRepair: true },
        marks().and,
      );
      return [t.spot_check_device, machines, { ...common, key: 'deviceId', missing: t.no_device_selected_exception }];
    }
    const title = t.spot_check_mold;
    const { machineId } = this;
    const moulds = machineId
      ? choose.activeMould(() => ({ title, machineId }))
      : choose.moulds({ title: t.choose_mold, isShowAllSelectBtn: true }, marks().and);
    return [title, moulds, { ...common, key: 'moldId', missing: t.no_mold_selected_exception }];
  }

  override onInit() {
    if (this.objects.value) this.findTemplate();
    else if (this.machineId) this.findMould(this.machineId);
  }

  /** What the machine works with now. */
  private findMould(machineId: string) {
    void this.questions.ask(this.objects, ChooseMoldApi.getMoldListForDevice(machineId), (moulds) => {
      const mould = moulds.find(({ status }) => status === '1');
      // The user may have filled in the row while the request was under way; that choice is kept.
      if (!mould || this.objects.touched) return;
      suggest(this.objects, mould);
      // Comes after suggest, because findTemplate reads the id from the row.
      this.findTemplate();
      this.update();
    });
  }

  /** Where there is but one template, nobody has to choose it. */
  private findTemplate() {
    const id = this.objects.value?.id;
    if (!id) return this.questions.drop(this.template);
    void this.questions.ask(this.template, SpotCheckApi.getTemplates(this.target, id), ({ templateList }) => {
      // Two entries are enough to tell one template from several: [A] leaves other undefined, so A
      // is suggested, while [A, B] and an empty list suggest nothing.
      const [only, other] = templateList ?? [];
      if (only && !other) suggest(this.template, only);
      this.update();
    });
  }

  private async chooseTemplate() {
    const { please_select_device_first, please_select_mold_first } = S.loaded;
    const id = this.objects.value?.id;
    if (id) return goChooseCheckTemplatePage({ target: this.target, id });
    DvToast.showNormal(this.target === 'device' ? please_select_device_first : please_select_mold_first);
    return undefined;
  }

  private async start() {
    this.form.time.value = toDay(new Date()); // the form may have been open since yesterday
    const response = await this.submit((values) => this.send(SpotCheckApi.add(this.target, values)));
    // Anything but code '1' with data goes back to the action as it came, and the form stays where
    // it is.
    if (response?.code !== '1' || !response.data) return response;
    // Status 1 is what the lists pass for checks in progress, so the new one opens for work and
    // not as ended.
    this.goOn(response, ({ pointCheckId }) => showNewSpotCheck(this.target, { spotCheckId: pointCheckId, checkStatus: 1 }));
    return undefined;
  }
}
