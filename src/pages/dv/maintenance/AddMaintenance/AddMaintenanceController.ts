/*
 * Holds the form that starts a maintenance of a machine or a mould. Its choices build on one
 * another: the workshop sets `type`, which limits the machines, the machine or mould decides the
 * plans, and the plan decides `nodeId`. A change of workshop clears the machine and the plan, and
 * a change of machine or mould clears the plan and asks for new ones. `start` sends the rows
 * together with `nodeId` and opens the maintenance that was made.
 */
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { MaintenancePlanEntity } from '@/entity/maintenance/MaintenancePlanEntity';
import type { Target } from '@/entity/Target';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { allNamed } from '@/page_kit/form/collect';
import { currentUser } from '@/page_kit/form/currentUser';
import { FormController } from '@/page_kit/form/FormController';
import { proposeNow } from '@/page_kit/form/proposeNow';
import { getWorkshops, seesAllWorkshops } from '@/page_kit/list/workshops';
import { getSystemTypeName } from '@/page_kit/record/getSystemTypeName';
import { S } from '@/resources/S';
import { type AddMaintenanceArgs, goChoosePlanPage, showNewMaintenance } from '@/router/DeviceMaintainRoute';
import { choiceOf, clear, edit, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { chooseStaff } from '../chooseStaff';
import { addMaintenanceTwins } from './addMaintenanceTwins';

/** Starts a maintenance of a machine or a mould beside those that are planned. */
export class AddMaintenanceController extends FormController<AddMaintenanceArgs> {
  /**
   * The route's name decides which of the two forms this is. The field stands first because
   * `twin`, `title` and several rows read it while they are being set.
   */
  private readonly target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  private readonly twin = addMaintenanceTwins[this.target];
  readonly title = S.loaded[this.twin.title];
  /** The plans that the machine or mould can be maintained by; missing until the server has said so. */
  private plans?: MaintenancePlanEntity[];
  /** None was made for it: all are offered. */
  private hasNoPlan = false;
  /** The step of the plan whose turn it is. */
  private nodeId: string | null = null;

  /** The plant type of the machine. */
  private type: string = this.getArgOrParams('workshopId') ?? AccountUtils.getSystemType();

  /**
   * A mould's form has no such row, and for a machine it is hidden from users who don't see all
   * workshops; `type` then keeps the value it started with.
   */
  private readonly workshop = select(
    S.loaded.macAttribute,
    choose.entry(() => this.send(getWorkshops(), { showLoading: true })),
    {
      key: 'sysType',
      required: true,
      hidden: this.target === 'device' && !seesAllWorkshops(),
      absent: this.target === 'mold',
      value: choiceOf(getSystemTypeName(this.type), this.type),
      onChange: (workshop) => this.turnTo(workshop?.id ?? ''),
    },
  );
  /**
   * The staff options are given as a function, so they can be worked out with the current `type`
   * instead of the one the form opened with.
   */
  private readonly people = select(
    S.loaded.maintenance_person,
    chooseStaff(() => ({ chooseMode: this.twin.staff, businessType: this.type })),
    {
      key: 'protectPersonId',
      required: true,
      value: currentUser(),
    },
  );
  private readonly object: SelectRow = select(S.loaded[this.twin.object], () => this.chooseObject(), {
    key: this.twin.key,
    required: true,
    value: this.getArg('chosen') ?? null,
    onChange: () => void this.findPlans(),
  });
  private readonly plan: SelectRow<MaintenancePlanEntity> = select(S.loaded.maintenance_plan, () => this.choosePlan(), {
    key: 'protectPlanId',
    required: true,
    // An emptied row has no step to look for.
    onChange: (plan) => void (plan && this.findNode(plan)),
  });
  readonly form = {
    workshop: this.workshop,
    people: this.people,
    object: this.object,
    plan: this.plan,
    start: select(S.loaded.maintain_start_time, choose.time(), {
      key: 'protectStartTime',
      required: true,
    }),
    note: edit(S.loaded.maintain_remark, { key: 'protectNote', multiline: true, maxLength: 200 }),
  };
  readonly actions: Action[] = [{ text: S.loaded.save_label, run: () => this.start() }];

  override onInit() {
    proposeNow(this, this.form.start);
    // A machine or mould that came with the route was set without a choice by the user, so its
    // plans are asked for here.
    if (this.object.value) void this.findPlans();
  }

  private turnTo(type: string) {
    // Choosing the same workshop again keeps the machine and the plan.
    if (type === this.type) return;
    this.type = type;
    // Both depend on the type: the machines are chosen within it, and the plans are asked for with
    // it.
    clear(this.object, this.plan);
  }

  private chooseObject() {
    return this.target === 'device'
      ? choose.machine({ title: S.loaded[this.twin.object], systemType: this.type as SystemType })()
      : choose.archivedMould()();
  }

  private askForPlans() {
    const { id = null } = this.object.value ?? {};
    return this.questions.askOnce('plans', MaintenanceApi.getPlansFor(this.target, id, this.type), (offer) => {
      // An answer without a list counts as an empty one. So `plans` is undefined only while there
      // is no answer, which `choosePlan` relies on to tell a failure from a machine without plans.
      this.plans = offer.templateList ?? [];
      this.hasNoPlan = offer.hasTemplate === '0';
      if (!this.plans.length) DvToast.showNormal(S.loaded.mac_null_maintenance_plan);
    });
  }

  /** Where there is but one plan, nobody has to choose it; of several the user is asked at once. */
  private async findPlans() {
    const id = this.object.value?.id;
    // Forgotten before the request, so that a failure can't leave the plans of the previous
    // machine on offer.
    this.plans = undefined;
    clear(this.plan);
    await this.askForPlans();
    if (id !== this.object.value?.id) return; // these are the plans of another one
    // `other` exists only from two plans on: one plan is taken as it is, two or more open the
    // choice, and none leaves `plan` undefined.
    const [only, other] = this.plans ?? [];
    const plan = other ? await this.once(() => this.choosePlan()) : only;
    if (!plan) return;
    // The row stays empty, since its value is set only after this test.
    if (!plan.hasItems) return this.refuse(plan);
    this.plan.value = plan;
    this.update();
    // A plan chosen by hand in its row reaches `findNode` through `onChange`; one that is set by
    // this method is passed on here.
    void this.findNode(plan);
  }

  private async choosePlan() {
    if (!this.object.value) {
      DvToast.showNormal(S.loaded[this.twin.objectFirst]);
      return undefined;
    }
    // A missing or empty list is asked for again at each tap, so a failed request or a plan added
    // since can still be made up for.
    if (!this.plans?.length && !(await untilBack(this.askForPlans()))) return undefined;
    // Only a missing list means that the request failed. For an empty one `askForPlans` has
    // already shown its own message.
    if (!this.plans) DvToast.showNormal(S.loaded.maintenance_plan_get_failed_try_again_hint);
    if (!this.plans?.length) return undefined;
    return goChoosePlanPage({ data: this.plans, openHint: this.hasNoPlan ? S.loaded[this.twin.noPlan] : null });
  }

  /** A plan of which nothing is to be done now can't be chosen. */
  private async findNode(plan: MaintenancePlanEntity) {
    // Cleared before the request, so that the step of an earlier plan is never sent with this one.
    this.nodeId = null;
    await this.questions.askOnce('node', MaintenanceApi.getNodes(this.target, plan.id, this.type), ([node]) => {
      this.nodeId = node?.nodeId || null;
      if (!this.nodeId) this.refuse(plan);
    });
    // Without an answer `nodeId` is null as well, so the plan is cleared then too. If another plan
    // has been chosen meanwhile, that one is left alone.
    if (this.nodeId || this.plan.value !== plan) return;
    clear(this.plan);
    this.update();
  }
  private refuse({ name }: MaintenancePlanEntity) {
    DvToast.showNormal(`${name ?? ''} ${S.loaded.no_add_maintain_items_please_add}`);
  }

  private async start() {
    // `nodeId` is no row of the form, so it has to be added to the named values by hand.
    const response = await this.submit((values) =>
      this.send(MaintenanceApi.add(this.target, { ...allNamed(values), protectNodeId: this.nodeId })),
    );
    // Without data there is no `recordId` to open, so such a response goes back to the action like
    // a failed one.
    if (response?.code !== '1' || !response.data) return response;
    this.goOn(response, ({ recordId }) => showNewMaintenance(this.target, { maintenanceId: recordId, checkStatus: 0 }));
    return undefined;
  }
}
