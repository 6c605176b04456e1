import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { ChosenOptions } from './ChosenOptions';
import type { Filter, FilterRules, Options } from './Filter';

interface Rules extends FilterRules {
  /** The names go out under this key, beside the ids. */
  nameKey?: string;
}

/** Any number of options, all of them unless the user has chosen; their ids go out with commas between. */
export class SomeOf implements Filter {
  private chosen: DropDownOption[];
  /** Chosen on an earlier visit: some of them may be gone. */
  private areRecalled = true;

  constructor(
    private readonly key: string,
    private readonly allTitle: string,
    private readonly options: Options,
    private readonly rules: Rules = {},
  ) {
    this.chosen = rules.saveKey ? ChosenOptions.get(rules.saveKey) : [];
  }

  /** None stands for all. Remembered ones count before the options have come, which then say what they are called. */
  get value() {
    const options = this.options();
    return this.chosen.map((one) => options.find(({ titleId }) => titleId === one.titleId) ?? one);
  }
  get query() {
    const { nameKey } = this.rules;
    return {
      [this.key]: this.value.map(({ titleId }) => titleId).join() || null,
      ...(nameKey && { [nameKey]: this.names || null }),
    };
  }
  private get names() {
    return this.value.map(({ title, name }) => name ?? title).join();
  }

  clear() {
    this.choose([]);
  }
  private choose(options: DropDownOption[]) {
    this.chosen = options;
    this.areRecalled = false;
    if (this.rules.saveKey) ChosenOptions.set(this.rules.saveKey, options);
  }

  /** The phone goes on remembering what is dropped: a template that this machine lacks, the next one may have. */
  dropGone() {
    if (!this.areRecalled || this.options.areComing?.()) return false;
    this.areRecalled = false;
    const { length } = this.chosen;
    const ids = new Set(this.options().map(({ titleId }) => titleId));
    this.chosen = this.chosen.filter(({ titleId }) => ids.has(titleId));
    return this.chosen.length < length;
  }

  column(changed: () => void) {
    const { locked, refusal, clears } = this.rules;
    return {
      title: this.names || this.allTitle,
      chosenIds: this.value.map(({ titleId }) => titleId),
      allTitle: this.allTitle,
      options: this.options(),
      areComing: this.options.areComing?.(),
      askAgain: this.options.arrival,
      disabled: locked?.(),
      refusal: refusal?.(),
      onChoose: (options: DropDownOption[]) => {
        this.choose(options);
        for (const other of clears?.() ?? []) other.clear();
        changed();
      },
    };
  }
}
