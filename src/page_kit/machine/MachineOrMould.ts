import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { S } from '@/resources/S';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import type { Filter } from '../list/Filter';
import type { MachinePage } from './MachinePage';

type Kind = 'device' | 'mold';
type ObjectOf = Record<'id' | 'name', string | null>;

/** The function of the workbench that grants the records, and what they are called. */
type Twins = Record<Kind, { workId: string; title: keyof typeof S.loaded }>;

/**
 * A list on a machine's page shows what belongs to it, in moulding plants also what belongs to the mould that it works with: a column of the
 * menu above the list.
 */
export class MachineOrMould implements Filter {
  readonly query = {};
  /** What the user may see. */
  readonly kinds: Kind[];
  private target: Kind;
  private mould?: Promise<ObjectOf | null>;

  constructor(
    private readonly page: DvPageController,
    private readonly outer: MachinePage,
    private readonly twins: Twins,
    private readonly onTurn: (target: Kind) => void,
  ) {
    const all: Kind[] = AccountUtils.isImmMode() ? ['device', 'mold'] : ['device'];
    this.kinds = all.filter((target) => UserChoices.getWorkFunctionEnable(twins[target].workId));
    this.target = this.kinds[0] ?? 'device';
  }

  private titleOf(target: Kind) {
    return S.loaded[this.twins[target].title] as string;
  }
  get value() {
    return this.target;
  }

  column(changed: () => void) {
    const { target, kinds } = this;
    const options = kinds.map((kind): DropDownOption => ({ titleId: kind, title: this.titleOf(kind) }));
    return {
      title: this.titleOf(target),
      chosenId: target,
      options,
      onChange: ({ titleId }: DropDownOption) => {
        if (titleId === this.target) return;
        this.target = titleId as Kind;
        this.onTurn(this.target);
        changed();
      },
    };
  }

  /** The machine or its mould; null when it has none. */
  async find(): Promise<ObjectOf | null> {
    if (this.target === 'device') return { id: this.outer.machineId, name: this.outer.machineName };
    this.mould ??= this.findMould();
    return this.mould;
  }
  private async findMould() {
    const { code, data } = await this.page.send(ChooseMoldApi.getMoldListForDevice(this.outer.machineId ?? ''));
    if (code !== '1') this.mould = undefined; // the next list asks again
    return data?.find(({ status }) => status === '1') ?? data?.[0] ?? null;
  }
}
