/*
 * Lets the user narrow the stops by duration and reason, and stores that choice on the server.
 * chooseScreening reads the saved screening and the reasons, then opens the dialog in a bottom
 * sheet. The dialog copies the screening into its state, changes only that copy and sends it whole
 * on confirming. NOT_FILLED is treated like any other reason on the screen, but travels separately
 * as part of isItNecessary.
 */
import close from 'assets/images/common/closeSmall.svg';
import { Component } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { oneAtATime } from '@/core_kit/oneAtATime';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import type { GetShutdownScreeningEntity } from '@/entity/stop/GetShutdownScreeningEntity';
import { StopApi } from '@/network/api/StopApi';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '@/ui_kit/DvBottomSheet/DvBottomSheet';
import { DvCheckedButton } from '@/ui_kit/DvCheckedButton/DvCheckedButton';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { ReasonGrid } from '../ReasonGrid';
import style from './ChooseStopDurationAndReasonDialog.module.css';

/** Stands among the reasons for the stops that have none. */
const NOT_FILLED = '-1';

interface Props {
  /**
   * Null counts as an empty screening: no limits and nothing chosen.
   */
  screening: GetShutdownScreeningEntity | null;
  reasons: GetAllTheReasonsForDowntimeEntity[];
  /** True once the server has the user's choice. */
  onClose: (isSaved?: boolean) => void;
}

interface State {
  /**
   * Both limits are kept as typed text, where empty means no limit.
   */
  lower: string;
  upper: string;
  /**
   * Holds ids, NOT_FILLED among them. A change puts a new set in its place instead of altering
   * this one.
   */
  chosen: ReadonlySet<string>;
}

/**
 * Reasons without an id all become '' and would be chosen and dropped together.
 */
const idOf = ({ stopReasonId }: GetAllTheReasonsForDowntimeEntity) => stopReasonId ?? '';

/** What the server wants to know of the chosen ones in short. */
const necessityOf = (hasNotFilled: boolean, hasReasons: boolean) =>
  hasNotFilled ? (hasReasons ? '2' : '1') : hasReasons ? '0' : '3';

class ChooseStopDurationAndReasonDialog extends Component<Props, State> {
  /**
   * Read once when the dialog is made, so later props do not overwrite what the user has changed.
   */
  override state: State = this.read(this.props);
  /**
   * Kept for the life of the dialog: made anew on each render, it could not know of a save that is
   * still running.
   */
  private readonly once = oneAtATime();

  private read({ screening, reasons }: Props): State {
    const { lowerStopTime, upperStopTime, isSelectAll, isItNecessary, stopReasonList } = screening ?? {};
    // With isSelectAll the ids come from the present list and not from the saved one, so reasons
    // added since are chosen too.
    const chosen = isSelectAll === '1' ? reasons.map(idOf) : (stopReasonList ?? []).map(({ stopReasonId }) => stopReasonId ?? '');
    // The counterpart of necessityOf: '1' means only stops without a reason, '2' those and some
    // reasons. If all are selected the id is there already, and the set below absorbs the second
    // one.
    if (isItNecessary === '1' || isItNecessary === '2') chosen.push(NOT_FILLED);
    return { lower: lowerStopTime ?? '', upper: upperStopTime ?? '', chosen: new Set(chosen) };
  }

  /**
   * NOT_FILLED is one of the reasons here, so choosing all the others without it is not yet all.
   */
  private get isAllChosen() {
    return this.props.reasons.every((reason) => this.state.chosen.has(idOf(reason)));
  }

  private readonly toggle = (reason: GetAllTheReasonsForDowntimeEntity) => {
    const chosen = new Set(this.state.chosen);
    // delete tells whether the id was there. From '5' alone, tapping '5' leaves nothing, and
    // tapping '6' gives '5' and '6'.
    if (!chosen.delete(idOf(reason))) chosen.add(idOf(reason));
    this.setState({ chosen });
  };

  /**
   * A partial choice is first completed; only a full one is emptied.
   */
  private readonly toggleAll = () => this.setState({ chosen: new Set(this.isAllChosen ? [] : this.props.reasons.map(idOf)) });

  private async save() {
    const { lower, upper, chosen } = this.state;
    // Compared as numbers, since as text '100' would come before '20'. One empty limit skips the
    // check, and equal limits pass.
    if (lower && upper && Number(upper) < Number(lower)) {
      return DvToast.showNormal(S.loaded.lower_must_be_less_than_the_upper_value);
    }
    // Going through the present reasons drops saved ids that no longer exist. If '-1' and '5' are
    // chosen, ids is '5' alone and isItNecessary becomes '2'; only '-1' gives '1', only '5' gives
    // '0', and nothing gives '3'.
    const ids = this.props.reasons.map(idOf).filter((id) => id !== NOT_FILLED && chosen.has(id));
    const { code } = await StopApi.shutdownScreening({
      isItNecessary: necessityOf(chosen.has(NOT_FILLED), ids.length > 0),
      stopReasonIds: ids.join(),
      lowerStopTime: lower,
      upperStopTime: upper,
      isSelectAll: this.isAllChosen ? '1' : '0',
    }).send();
    // With any other code the dialog stays open and keeps the user's input.
    if (code === '1') this.props.onClose(true);
  }

  override render({ reasons, onClose }: Props, { lower, upper, chosen }: State) {
    const text = S.loaded;
    // The name is also the key in the state, so one helper serves both fields. TypeScript widens
    // such a computed key, which is why the new state needs a cast.
    const limit = (name: 'lower' | 'upper', value: string, hint: string) => (
      <DvTextFiled
        class={style.limit}
        type="numeric"
        maxLength={9}
        formatter={TextInputFormatUtils.numbers}
        hint={hint}
        value={value}
        onChange={(typed) => this.setState({ [name]: typed } as unknown as State)}
      />
    );
    return (
      <>
        <header class={style.title}>
          <h2>{text.filter_condition}</h2>
          <DvInkWell class={style.close} aria-label={text.cancel} onTap={() => onClose()}>
            <DvIcon src={close} class={style.cross} />
          </DvInkWell>
        </header>
        <section class={style.part}>
          {text.shutdown_time_min}
          <div class={style.limits}>
            {limit('lower', lower, text.please_enter_a_lower_limit_value)}–
            {limit('upper', upper, text.please_enter_an_upper_limit_value)}
          </div>
        </section>
        <section class={`${style.part} ${style.reasons}`}>
          {text.stop_reason}
          <DvCheckedButton class={style.all} value={this.isAllChosen} onChange={this.toggleAll}>
            {this.isAllChosen ? text.chosen_none : text.chosen_all}
          </DvCheckedButton>
        </section>
        <ReasonGrid class={style.grid} reasons={reasons} isChosen={(reason) => chosen.has(idOf(reason))} onTap={this.toggle} />
        <DvTabView buttons={[{ text: text.confirm, onTap: () => void this.once(() => this.save()) }]} />
      </>
    );
  }
}

/** Lets the user say which stops he wants to see. True once the server has it. */
export async function chooseScreening(page: DvPageController) {
  // Neither request needs the other's answer, so they run side by side.
  const answers = await untilBack(
    Promise.all([page.send(StopApi.getShutdownScreening()), page.send(StopApi.getAllTheReasonsForDowntime())]),
  );
  // The sheet needs both answers; if either fails it is not opened and the caller gets undefined.
  if (!answers || answers.some(({ code }) => code !== '1')) return;
  const [screening, reasons] = answers;
  // The entry for stops without a reason comes first, and is the only one if the plant has no
  // reasons.
  const all = [{ stopReason: S.loaded.not_fill_text, stopReasonId: NOT_FILLED }, ...(reasons.data ?? [])];
  return showModalDvBottomSheet<boolean>(
    (onClose) => <ChooseStopDurationAndReasonDialog screening={screening.data} reasons={all} onClose={onClose} />,
    { label: S.loaded.filter_condition },
  );
}
