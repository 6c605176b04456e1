/*
 * Describes the form for calling help to a machine and fills it step by step. The kinds of call
 * depend on the machine, so choosing one, or arriving with an id, runs readKinds, which empties
 * the old choice and asks the server for new options. Submitting gathers the values and sends them
 * as one request. An id given without a name is enough: the kinds are requested at once and the
 * name is looked up separately.
 */
import { CallApi } from '@/network/api/CallApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { askForName } from '@/page_kit/machine/askForName';
import { S } from '@/resources/S';
import type { AddCallArgs } from '@/router/CallRoute';
import { choiceOf, clear, edit, radio, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';

/** Calls for help to a machine. */
export class AddCallController extends FormController<AddCallArgs> {
  readonly title = S.loaded.add_call;
  readonly form = {
    machine: select(S.loaded.mac_name, choose.machine({ isSingleChoose: true, isShowUnderRepair: false }), {
      key: 'machineId',
      required: true,
      missing: S.loaded.please_choose_device,
      onChange: (machine) => this.readKinds(machine?.id),
      // With no options the machine counts as unsettled, which lasts until the kinds arrive. The
      // written return type is needed: form refers to itself here, and TypeScript could not infer
      // its type.
      isUnsettled: (): boolean => !this.form.kind.options.length,
    }),
    kind: radio(S.loaded.call_type, [], {
      key: 'callTypeId',
      tiles: true,
      hint: S.loaded.please_select_device_first,
      required: true,
      missing: S.loaded.please_choose_call_type,
    }),
    remarks: edit(S.loaded.call_remarks, { key: 'remarks', multiline: true }),
  };
  readonly actions: Action[] = [
    {
      text: S.loaded.renovate_submit,
      closes: true,
      run: () => this.submit((values) => this.send(CallApi.callMaintenance(filled(values)))),
    },
  ];

  override onInit() {
    const id = this.getArgOrParams('id');
    if (!id) return;
    this.readKinds(id);
    const { machine } = this.form;
    machine.value = choiceOf(this.getArg('name'), id);
    // A name passed along makes the lookup below needless.
    if (machine.value) return;
    void this.questions.ask(machine, askForName('device', id), (name) => {
      suggest(machine, choiceOf(name, id));
      this.update();
    });
  }

  /** Each machine has its own kinds of calls; one that has been made already cannot be made again. */
  private readKinds(machineId: string | null = null): void {
    // The old kind goes before the request is sent, so a choice made for the previous machine
    // cannot linger beside the new one. A cleared machine gives an undefined id, which the default
    // turns into null.
    const { kind } = this.form;
    clear(kind);
    kind.options = [];
    kind.hint = undefined;
    void this.questions.ask('kinds', CallApi.getDeviceCallStatus(machineId), (kinds) => {
      // The server takes the name of a kind for its id.
      kind.options = kinds.map(({ callTypeName: name, macStatus }) => ({ id: name, name, disabled: macStatus === '2' }));
      this.update();
    });
  }
}
