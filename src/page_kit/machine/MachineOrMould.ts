import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { Target } from '@/entity/Target';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { S } from '@/resources/S';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import type { Filter } from '../list/Filter';
import type { MachinePage } from './MachinePage';

type ObjectOf = Record<'id' | 'name', string | null>;

/** The function of the workbench that grants the records, and what they are called. */
type Twins = Record<Target, { workId: string; title: keyof typeof S.loaded }>;

/**
 * A list on a machine's page shows what belongs to it, in moulding plants also what belongs to the mould that it works with: a column of the
 * menu above the list.
 */
export class MachineOrMould implements Filter {
  readonly query = {};
  /** What the user may see. */
  readonly targets: Target[];
  private target: Target;
  private mould?: Promise<ObjectOf | null | undefined>;

  constructor(
    private readonly page: DvPageController,
    private readonly outer: MachinePage,
    private readonly twins: Twins,
    private readonly onTurn: (target: Target) => void,
  ) {
    const all: Target[] = AccountUtils.isImmMode() ? ['device', 'mold'] : ['device'];
    this.targets = all.filter((target) => UserChoices.getWorkFunctionEnable(twins[target].workId));
    this.target = this.targets[0] ?? 'device';
  }

  private titleOf(target: Target) {
    return S.loaded[this.twins[target].title] as string;
  }
  get value() {
    return this.target;
  }

  column(changed: () => void) {
    const { target, targets } = this;
    const options = targets.map((each): DropDownOption => ({ titleId: each, title: this.titleOf(each) }));
    return {
      title: this.titleOf(target),
      chosenId: target,
      options,
      onChange: ({ titleId }: DropDownOption) => {
        if (titleId === this.target) return;
        this.target = titleId as Target;
        this.onTurn(this.target);
        changed();
      },
    };
  }

  /** The machine or its mould; null when it has none, undefined when the server could not say. */
  async find(): Promise<ObjectOf | null | undefined> {
    if (this.target === 'device') return { id: this.outer.machineId, name: this.outer.machineName };
    this.mould ??= this.findMould();
    return this.mould;
  }
  private async findMould() {
    const { code, data } = await this.page.send(ChooseMoldApi.getMoldListForDevice(this.outer.machineId ?? ''));
    if (code !== '1') {
      this.mould = undefined; // the next list asks again
      return undefined;
    }
    return data?.find(({ status }) => status === '1') ?? data?.[0] ?? null;
  }
}
