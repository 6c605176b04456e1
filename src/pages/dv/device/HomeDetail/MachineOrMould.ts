import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import type { Filter } from '@/page_kit/list/Filter';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import type { DeviceHome } from './DeviceHome';

type Kind = 'device' | 'mold';
type ObjectOf = Record<'id' | 'name', string | null>;

interface Rules {
  /** The function of the workbench that grants the records, and what they are called. */
  twins: Record<Kind, { workId: string; title: () => string }>;
  onChange: (of: Kind) => void;
}

/** A list on a machine's page shows what belongs to it; in moulding plants also what belongs to the mould that it works with. */
export class MachineOrMould implements Filter {
  readonly query = {};
  /** What the user may see. */
  readonly kinds: Kind[];
  private of: Kind;
  private mould?: Promise<ObjectOf | null>;

  constructor(
    private readonly page: DvPageController,
    private readonly home: DeviceHome,
    private readonly rules: Rules,
  ) {
    const all: Kind[] = AccountUtils.isImmMode() ? ['device', 'mold'] : ['device'];
    this.kinds = all.filter((of) => UserChoices.getWorkFunctionEnable(rules.twins[of].workId));
    this.of = this.kinds[0] ?? 'device';
  }

  get value() {
    return this.of;
  }

  column(changed: () => void) {
    const { of, kinds, rules } = this;
    const options = kinds.map((kind): DropDownOption => ({ titleId: kind, title: rules.twins[kind].title() }));
    return {
      title: rules.twins[of].title(),
      chosenId: of,
      options,
      onChange: ({ titleId }: DropDownOption) => {
        this.of = titleId as Kind;
        rules.onChange(this.of);
        changed();
      },
    };
  }

  /** The machine or its mould; null when it has none. */
  async find(): Promise<ObjectOf | null> {
    if (this.of === 'device') return { id: this.home.macId, name: this.home.macName };
    this.mould ??= this.findMould();
    return this.mould;
  }
  private async findMould() {
    const { code, data } = await this.page.send(ChooseMoldApi.getMoldListForDevice(this.home.macId ?? ''));
    if (code !== '1') this.mould = undefined; // the next list asks again
    return data?.find(({ status }) => status === '1') ?? data?.[0] ?? null;
  }
}
