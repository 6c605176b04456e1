import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { ChosenOptions } from './ChosenOptions';
import type { Filter, FilterRules, Options } from './Filter';

/** One of several options; the first until the user has chosen. */
export class OneOf implements Filter {
  private chosen?: DropDownOption;
  /** Chosen on an earlier visit: there may be no such option any more. */
  private isRecalled = false;

  constructor(
    private readonly key: string,
    private readonly options: Options,
    private readonly rules: FilterRules = {},
  ) {
    if (rules.saveKey) this.recall(ChosenOptions.get(rules.saveKey)[0]);
  }

  /** A remembered choice counts before the options have come, which then say what it is called. */
  get value(): DropDownOption | undefined {
    const { chosen } = this;
    const options = this.options();
    return options.find(({ titleId }) => chosen && titleId === chosen.titleId) ?? chosen ?? options[0];
  }
  get query() {
    return { [this.key]: this.value?.titleId };
  }

  choose(option: DropDownOption) {
    const { saveKey, clears } = this.rules;
    this.chosen = option;
    this.isRecalled = false;
    if (saveKey) ChosenOptions.set(saveKey, [option]);
    for (const other of clears?.() ?? []) other.clear();
  }
  clear() {
    this.chosen = undefined;
  }

  recall(option: DropDownOption | undefined) {
    this.chosen = option;
    this.isRecalled = true;
  }
  dropGone() {
    const { chosen } = this;
    if (!chosen || !this.isRecalled || this.options.areComing?.()) return false;
    this.isRecalled = false;
    const isGone = !this.options().some(({ titleId }) => titleId === chosen.titleId);
    if (isGone) this.clear();
    return isGone;
  }

  column(changed: () => void) {
    const { title, locked, refusal } = this.rules;
    return {
      title: this.value?.name ?? this.value?.title ?? title,
      chosenId: this.value?.titleId,
      options: this.options(),
      areComing: this.options.areComing?.(),
      askAgain: this.options.arrival,
      disabled: locked?.(),
      refusal: refusal?.(),
      onChange: (option: DropDownOption) => {
        this.choose(option);
        changed();
      },
    };
  }
}
