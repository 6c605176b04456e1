/*
 * Lays out a mould trial as a DvCard. The caller gives the state, which decides together with the
 * flags and the result of the trial which tag and which stamp appear. Foot, buttons, further
 * content and the tap go through to the card untouched.
 */
import mould from 'assets/images/common/mouldPhoto.svg';
import quantity from 'assets/images/marks/amount.svg';
import mouldNo from 'assets/images/marks/mouldNumber.svg';
import number from 'assets/images/marks/number.svg';
import person from 'assets/images/marks/person.svg';
import product from 'assets/images/marks/product.svg';
import time from 'assets/images/marks/time.svg';
import type { ComponentProps } from 'preact';
import type { MoldTrialEntity } from '@/entity/trial/MoldTrialEntity';
import { TrialState } from '@/entity/trial/trialStates';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage, type DvPrintType } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';

interface Props extends Pick<ComponentProps<typeof DvCard>, 'foot' | 'buttons' | 'more' | 'onTap'> {
  trial: MoldTrialEntity;
  state: TrialState;
}

/**
 * Keyed by the result of the trial; any other result has no stamp.
 */
const stamps: Record<string, DvPrintType | undefined> = { '0': 'unqualified', '1': 'qualified' };

/** What is to be known before anything is done with it. */
function Tag({ trial: { isReturned, isSuspended, isCancelled }, state }: Props) {
  const { trial_return, suspended, order_cancel } = S.loaded;
  // Each flag counts in one state only: a trial that is suspended but still to be submitted gets
  // no tag from here.
  if (state === TrialState.toSubmit && isReturned) return <DvTagView filled text={trial_return} color="#bfbfbf" />;
  if (state === TrialState.inTrial && isSuspended) return <DvTagView filled text={suspended} color="#faad14" />;
  return state === TrialState.ended && isCancelled ? <DvTagView text={order_cancel} color="#8c8c8c" /> : null;
}

/** The trial of a mould, in the lists of trials and in the history of the mould. */
export function TrialCard(props: Props) {
  const { trial, state, ...rest } = props;
  // Before the end this is false even if a result is there already; a missing result looks up ''
  // and finds nothing. Either way no stamp is drawn.
  const stamp = state === TrialState.ended && stamps[trial.result ?? ''];
  // Without a picture of its own the card takes the first of the list, so 'a.png,b.png' gives
  // 'a.png'.
  return (
    <DvCard
      {...rest}
      title={trial.mouldName}
      number={[mouldNo, trial.mouldNo]}
      picture={trial.picture || trial.pictures?.split(',')[0]}
      pictures={trial.pictures}
      noPicture={mould}
      tags={<Tag {...props} />}
      stamp={stamp && <DvPrintImage type={stamp} />}
      facts={[
        [[product, trial.productName ?? '']],
        [
          [number, trial.trialNo ?? ''],
          [quantity, trial.trialNum ?? ''],
        ],
        [
          [person, trial.trialPerson ?? ''],
          [time, trial.trialTime || null],
        ],
      ]}
    />
  );
}
