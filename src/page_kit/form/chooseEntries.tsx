import { Component } from 'preact';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '@/ui_kit/DvBottomSheet/DvBottomSheet';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';
import { DvItemRow } from '@/ui_kit/DvItemRow/DvItemRow';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import style from './chooseEntries.module.css';

/** How many may be chosen, and what is said when one wants more. */
export interface Limit {
  max: number;
  hint: string;
}
interface Options<T> {
  title: string;
  list: T[];
  /** The ids of those that are chosen already. */
  chosen: (string | null)[];
  limit?: Limit;
}
interface Props<T> extends Options<T> {
  onClose: (chosen?: T[]) => void;
}

class Entries<T extends Choice> extends Component<Props<T>> {
  private readonly ticked = new Set(this.props.list.filter(({ id }) => this.props.chosen.includes(id)));

  private toggle(entry: T) {
    const { limit } = this.props;
    if (!this.ticked.delete(entry)) {
      if (limit && this.ticked.size >= limit.max) return DvToast.showNormal(limit.hint);
      this.ticked.add(entry);
    }
    this.forceUpdate();
  }

  override render({ title, list, onClose }: Props<T>) {
    const { cancel, confirm } = S.loaded;
    return (
      <>
        <h2 class={style.title}>{title}</h2>
        <div class={style.list}>
          {list.map((entry) => (
            <DvItemRow
              key={entry.id}
              role="checkbox"
              aria-checked={this.ticked.has(entry)}
              title={entry.name ?? ''}
              onTap={() => this.toggle(entry)}
            >
              <DvCheckBox value={this.ticked.has(entry)} />
            </DvItemRow>
          ))}
        </div>
        <DvTabView
          buttons={[
            { text: cancel, color: 'lineGrey', onTap: () => onClose() },
            { text: confirm, onTap: () => onClose(list.filter((entry) => this.ticked.has(entry))) },
          ]}
        />
      </>
    );
  }
}

/** Lets the user tick entries of a list, which come in its order. Nothing when he has left it, or when there are none. */
export const chooseEntries = async <T extends Choice>(options: Options<T>) =>
  options.list.length
    ? showModalDvBottomSheet<T[]>((close) => <Entries {...options} onClose={close} />, { label: options.title })
    : undefined;
