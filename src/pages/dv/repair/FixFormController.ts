import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import type { Target } from '@/entity/Target';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { RepairApi } from '@/network/api/RepairApi';
import { RepairFormApi } from '@/network/api/RepairFormApi';
import { SparePartApi } from '@/network/api/SparePartApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { orNone } from '@/network/convert';
import { choose, numbered, partsOf, several } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { numberRow } from '@/page_kit/form/numberRow';
import { sparePartLine, sparePartLines } from '@/page_kit/form/sparePartLines';
import { getWorkshops } from '@/page_kit/list/workshops';
import { askForName } from '@/page_kit/machine/askForName';
import { getSystemTypeName } from '@/page_kit/record/getSystemTypeName';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { type FixFormArgs, goFixSelectPage } from '@/router/RepairRoute';
import {
  type Choice,
  choiceOf,
  clear,
  type DvFormEntity,
  type Line,
  type LinesRow,
  select,
  type SelectRow,
  storedChoice,
  suggest,
} from '@/ui_kit/DvForm/DvFormEntity';
import { followProcess } from './followProcess';

/** What differs between the repair of a machine and that of a mould, in all forms. */
const twins = {
  device: {
    object: 'fix_faulty_mac',
    staff: 'FIX_DEVICE',
    confirmers: 'FIX_DEVICE_CONFIRM',
    useType: '设备维修',
    customs: 'equipmentCustomColumn',
    quoted: 'machineId',
  },
  mold: {
    object: 'fix_fault_mold',
    staff: 'FIX_MOLD',
    confirmers: 'FIX_MOLD_CONFIRM',
    useType: '模具维修',
    customs: 'moldCustomColumn',
    quoted: 'mouldId',
  },
} as const;

/** A row whose value is being chosen. */
type Chooser = { title: string; value: Choice | null };

/** What an application and a record both say of what is repaired, and of the product that it is about. */
type Subject = Record<'objId' | 'objName' | 'emergencyDegreeId' | 'emergencyDegree' | 'productId' | 'productNum', string | null>;

/** Several people of a record as one value. */
export const peopleOf = (people: Choice[] | null | undefined) => (people?.length ? several(people) : null);

/** What the forms of a repair have in common: what their rows are chosen from, and the fields that the plant has added. */
export abstract class FixFormController extends FormController<FixFormArgs> {
  /** Only moulds' repairs are parts of other pages. */
  protected readonly target: Target = this.route.name.startsWith('/FixMac') ? 'device' : 'mold';
  protected readonly twin = twins[this.target];
  protected readonly recordId: string | null = this.getArgOrParams('recordId') ?? null;
  protected processType: string | null = this.getArgOrParams('processType') ?? null;
  /** Of the workshop that the machine stands in. */
  protected sysType: string = (this.target === 'device' && this.getArgOrParams('sysType')) || AccountUtils.getSystemType();
  protected readonly customs = new CustomFields(this, this.twin.customs);
  private readonly entries = new Map<string, ApiResponse<Choice[]>>();

  /** Only moulds and the machines of moulding workshops have fields of their own, some of them required. */
  protected get hasCustoms() {
    return this.target === 'mold' || this.sysType === 'IMM';
  }

  protected override isComplete(rows = this.rows) {
    return super.isComplete(this.hasCustoms ? rows : rows.filter((row) => row !== this.customs));
  }

  /** What the server has given once for a workshop is not asked for again. */
  private async readEntries(dataType: '2' | '3', options?: RequestOptions) {
    const { target, processType, sysType } = this;
    const question = dataType + sysType;
    const response =
      this.entries.get(question) ??
      (await this.send(RepairApi.getDictionaryData(target, { processType, sysType, dataType }), options));
    if (response.data?.length) this.entries.set(question, response);
    return response;
  }
  protected readonly chooseUrgency = choose.entry(() => this.readEntries('2'));
  protected readonly chooseResult = choose.entry(() => this.readEntries('3'));
  /** What is broken, and what is wrong with it: that depends on the parts. */
  protected readonly chooseParts = (row: Chooser) => this.chooseSeveral(row, 'part');
  protected readonly chooseProblems = (part: () => Choice | null) => (row: Chooser) =>
    this.chooseSeveral(row, 'problem', part()?.id);
  private async chooseSeveral({ title, value }: Chooser, selectType: 'part' | 'problem', fixObjId?: string | null) {
    const { target: type, processType, sysType } = this;
    const chosenData = partsOf(value);
    const chosen = await goFixSelectPage({ type, title, selectType, processType, sysType, fixObjId, chosenData });
    return chosen && several(chosen);
  }

  protected readonly chooseObject = async (): Promise<ChosenDevice | undefined> => {
    if (this.target === 'device') return choose.numberedMachine({ forWho: 'fix', systemType: this.sysType as SystemType })();
    const mould = await choose.archivedMould(() => ({ title: S.loaded.choose_mold, isScan: true }))();
    return mould && { id: mould.id, name: numbered(mould.name, mould.no) };
  };

  protected readonly chooseStaff =
    (options: { isSingleChoose?: boolean; addNoneOption?: boolean } = {}) =>
    (row: Chooser) => {
      const { twin, sysType, processType } = this;
      const staff = { chooseMode: twin.staff, businessType: sysType, progressType: processType ?? '' };
      return choose.user({ ...staff, ...options })(row);
    };

  /** What is repaired, how urgent that is, and the product that it is about: the plant's fields quote them. */
  protected subjectRows(objectKey: string, from?: Subject) {
    const t = S.loaded;
    const quote = () => this.quote(object.value?.id, product.value?.id);
    const product = this.customs.productRow(quote, from);
    const object: SelectRow<ChosenDevice> = select(t[this.twin.object], this.chooseObject, {
      key: objectKey,
      required: true,
      value: from ? storedChoice(from.objName, from.objId) : choiceOf(this.getArg('objName'), this.getArg('objId')),
      onChange: quote,
    });
    const urgency = select(t.fix_urgency, this.chooseUrgency, {
      key: 'emergencyDegreeId',
      required: true,
      value: storedChoice(from?.emergencyDegree, from?.emergencyDegreeId),
    });
    return { object, urgency, product };
  }

  /** Where a factory has moulding and CNC machines, the workshop comes first. Another one clears what was chosen for the last. */
  protected workshopRow({ object, urgency, product }: ReturnType<typeof this.subjectRows>, ...others: DvFormEntity[]) {
    const mayChoose = !AccountUtils.isAssembleMode() && AccountUtils.hasMoreBusinessExcludeAssembly();
    return select(
      S.loaded.workshop_properties,
      choose.entry(() => this.send(getWorkshops(), { showLoading: true })),
      {
        key: 'sysType',
        required: true,
        absent: this.target === 'mold' || !mayChoose,
        value: choiceOf(getSystemTypeName(this.sysType), this.sysType),
        onChange: (workshop) => {
          if (workshop?.id === this.sysType) return;
          this.sysType = workshop?.id ?? '';
          clear(object, urgency, ...others);
          this.quote(null, product.value?.id);
          this.suggestUrgency(urgency);
        },
      },
    );
  }

  /** What the server knows for a new form; it spares what the user has filled in by then. */
  protected readDefaults({ object, urgency }: { object: SelectRow<ChosenDevice>; urgency: SelectRow }): void {
    if (this.hasCustoms) void this.customs.load();
    const id = this.getArgOrParams('objId');
    this.quote(id, null);
    if (id && !object.value) {
      void this.questions.ask(object, askForName(this.target, id), (name) => {
        suggest(object, choiceOf(name, id));
        this.update();
      });
    }
    this.suggestUrgency(urgency);
  }

  private suggestUrgency(row: SelectRow): void {
    const request: ApiRequest<Choice[]> = { send: (options) => this.readEntries('2', options) };
    const take = ([first]: Choice[]) => {
      if (first) suggest(row, first);
      this.update();
    };
    void this.questions.ask('urgency', request, take, { isNeeded: () => !row.touched });
  }

  protected numberRow(value?: string | null) {
    return numberRow(this, S.loaded.fix_order, {
      key: 'fixNum',
      value,
      required: false,
      clearable: true,
      request: () => RepairFormApi.generateRepairNo(this.target),
      numberOf: (number) => number,
      buttonText: S.loaded.auto_generate_label,
    });
  }

  /**
   * The spare parts that a repair has used; those that the store has booked stay as they are. They join the form once they have been read: what
   * could not be read must not be saved as none.
   */
  protected usedParts(object: () => Choice | null, hidden?: () => boolean) {
    const about = () => ({ macOrMoldId: object()?.id ?? null, systemType: this.sysType });
    const row = sparePartLines<Line>(about, {
      absent: Boolean(this.recordId),
      hidden,
      send: (parts) => ({
        sparePartJson: parts.map(({ id, quantity, readOnly }) => ({
          spareId: id,
          quantity,
          objectState: readOnly ? 'committed' : 'uncommitted',
        })),
      }),
    });
    if (this.recordId) void this.readUsedParts(row);
    return row;
  }
  private readUsedParts(row: LinesRow<Line>) {
    const { twin, recordId: objectId, sysType } = this;
    const request = orNone(SparePartApi.getUsed({ objectId, sysType, useType: twin.useType }));
    return this.questions.propose('spareParts', request, (used) => {
      row.value = used.map((part) => ({ ...sparePartLine(part), readOnly: part.objectState === 'committed' }));
      row.absent = false;
      this.update();
    });
  }

  /** Fills the plant's fields that quote what is repaired, or the product that it is about. What they said of another one goes. */
  protected quote(objectId: string | null | undefined, productId: string | null | undefined): void {
    const isQuoted = productId || (objectId && this.hasCustoms);
    void this.customs.quote(isQuoted ? { [this.twin.quoted]: objectId || null, productId: productId || null } : null);
  }

  /** What was sent is of no use where the plant has begun to repair in another way: the page closes, and its opener reads anew. */
  protected async tell(sending: Promise<ApiResponse<unknown> | undefined>) {
    const response = await sending;
    return response && followProcess(response, () => this.route.close(false));
  }
}
