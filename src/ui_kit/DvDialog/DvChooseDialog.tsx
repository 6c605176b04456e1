/*
 * Shows entries as tiles in an overlay, to pick one or several. For one, the tap itself closes the
 * overlay with that entry. For several, taps only change the dialog's own state, and the confirm
 * button hands over the whole selection.
 */
import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { S } from '@/resources/S';
import { titleOf } from '../DvSearchListView/titleOf';
import { DvDialogCard } from './DvDialogCard';
import style from './DvChooseDialog.module.css';

export interface ChooseOptions<T> {
  /** The text of an entry; without it, the entry itself or its title. */
  nameConvert?: (item: T) => string;
  /**
   * The choice of several asks this once, for the tiles that start out chosen; the choice of one
   * asks it whenever the tiles are drawn.
   */
  isChosen?: (item: T) => boolean;
}

export interface ReasonOptions<T> extends ChooseOptions<T> {
  /** Takes the entry that was tapped. The dialog stays until this holds true. */
  accept?: (item: T) => Promise<boolean>;
}

interface TilesProps<T> extends ChooseOptions<T> {
  list: T[];
  onTap: (item: T) => void;
}

const Tiles = <T,>({ list, nameConvert = titleOf, isChosen, onTap }: TilesProps<T>) => (
  <div class={style.tiles}>
    {list.map((item, i) => (
      <DvInkWell key={i} class={style.tile} aria-pressed={isChosen?.(item)} onTap={() => onTap(item)}>
        {nameConvert(item)}
      </DvInkWell>
    ))}
  </div>
);

interface DialogProps<T> extends ChooseOptions<T> {
  title: string;
  list: T[];
  /**
   * No argument means cancelled; an empty array means confirmed with nothing chosen.
   */
  onClose: (chosen?: T[]) => void;
}

/** What was tapped counts only once it is confirmed: the caller's entries stay as they are. */
function ChooseDialog<T>({ title, list, nameConvert, isChosen = () => false, onClose }: DialogProps<T>) {
  const [chosen, setChosen] = useState(() => list.filter(isChosen));
  const { cancel, confirm2 } = S.loaded;
  // Filtering `list`, not appending to `chosen`, keeps the order of the list: with c chosen out of
  // a, b, c, a tap on a gives a, c, and a tap on c then leaves a. Entries are compared by
  // identity.
  const toggle = (item: T) => setChosen(list.filter((other) => chosen.includes(other) !== (other === item)));
  return (
    <DvDialogCard
      title={title}
      buttons={[
        { text: cancel, onTap: () => onClose() },
        { text: confirm2, onTap: () => onClose(chosen) },
      ]}
    >
      <Tiles list={list} nameConvert={nameConvert} isChosen={(item) => chosen.includes(item)} onTap={toggle} />
    </DvDialogCard>
  );
}

/**
 * `accept` is taken out of the options because the overlay needs it, not the tiles.
 */
export const showReasonDialog = <T,>(title: string, list: T[], { accept, ...options }: ReasonOptions<T> = {}) =>
  showOverlay<T>(
    (close) => (
      <DvDialogCard title={title}>
        <Tiles {...options} list={list} onTap={close} />
      </DvDialogCard>
    ),
    { label: title, accept },
  );

export const showChooseDialog = <T,>(title: string, list: T[], options?: ChooseOptions<T>) =>
  showOverlay<T[]>((close) => <ChooseDialog {...options} title={title} list={list} onClose={close} />, { label: title });
