import cooling from 'assets/images/home/cooling.svg';
import pressedCooling from 'assets/images/home/coolingPressed.svg';
import silence from 'assets/images/home/mute.svg';
import pressedSilence from 'assets/images/home/mutePressed.svg';
import power from 'assets/images/home/power.svg';
import pressedPower from 'assets/images/home/powerPressed.svg';
import reset from 'assets/images/home/reset.svg';
import pressedReset from 'assets/images/home/resetPressed.svg';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AuxiliaryMacApi, type RemoteCommand } from '@/network/api/AuxiliaryMacApi';
import { mayBeDone } from '@/network/ApiResponse';
import { Questions } from '@/page_kit/Questions';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { AuxiliaryArgs } from '@/router/MachineRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { decimal, integer, maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { type Figure, Kind } from '../auxiliaryKinds';

type Look = Record<'icon' | 'pressedIcon', string>;
const looks = {
  power: { icon: power, pressedIcon: pressedPower },
  cooling: { icon: cooling, pressedIcon: pressedCooling },
  silence: { icon: silence, pressedIcon: pressedSilence },
  reset: { icon: reset, pressedIcon: pressedReset },
};
interface Command extends Look {
  text: string;
  question: string;
  command: RemoteCommand;
}

/**
 * One auxiliary machine, and what it can be told from afar. It shows what the machine says of itself, never what it was told. A remote control
 * never waits: while one command is on its way, the next can follow.
 */
export class AuxiliaryController extends DvPageController<AuxiliaryArgs> {
  auxiliary = this.getArg('auxiliary')!;
  private readonly questions = new Questions(this);
  /** A command may have arrived, and nobody has heard of the machine since. */
  private isUnsure = false;

  override onInit() {
    this.every(15_000, () => this.read());
  }

  private read() {
    const { auxiliaryId } = this.auxiliary;
    if (!auxiliaryId) return; // the server would take that for the first one of the plant
    const request = AuxiliaryMacApi.getAuxiliaryMachineList({ auxiliaryMachineId: auxiliaryId });
    void this.questions.askOnce('auxiliary', request, ([auxiliary]) => {
      this.auxiliary = auxiliary ?? this.auxiliary;
      this.isUnsure = false;
      this.update();
    });
  }

  private async tell(command: RemoteCommand) {
    const { command_sent, setting_success, set_error: errorMsg } = S.loaded;
    DvToast.showNormal(command_sent);
    // It must arrive, whatever the user does next.
    const answer = await AuxiliaryMacApi.setControlAuxiliaryMachine(this.auxiliary.auxiliaryId, command).send({ errorMsg });
    if (answer.code === '1') DvToast.showSuccess(setting_success);
    if (answer.mayHaveArrived) this.isUnsure = true;
    if (mayBeDone(answer) && !this.cancelToken.aborted) this.read();
  }

  readonly give = async ({ question, command }: Command) => {
    if (!(await DvDialog.showConfirmDialog(question))) return;
    if (this.isUnsure && !(await DvDialog.showConfirmDialog(S.loaded.may_have_arrived_question))) return;
    await this.tell(command);
  };

  /** The commands that its kind knows. */
  get commands(): Command[] {
    const t = S.loaded;
    const command = (look: keyof typeof looks, text: string, what: string, told: RemoteCommand): Command => ({
      ...looks[look],
      text,
      question: phrase(t.be_sure_to, `"${this.auxiliary.name ?? ''}"`, what),
      command: told,
    });
    const on = command('power', t.on_mac, t.on_mac + t.doubt, { paramsKey: 'WorkSta', paramsValue: '1' });
    const off = command('power', t.off_mac, t.off_mac + t.doubt, { paramsKey: 'WorkSta', paramsValue: '0' });
    const cool = command('cooling', t.cooling_on, t.on_cooling + t.doubt, { paramsKey: 'LQSta', paramsValue: '1' });
    const stopCooling = command('cooling', t.cooling_off, t.off_cooling + t.doubt, { paramsKey: 'LQSta', paramsValue: '0' });
    const mark = S.language === 'zh' ? '？' : t.doubt;
    const silenced = t.silence_sound.replace(/\??$/, mark); // some languages ask already
    const mute = command('silence', t.silencing, silenced, { paramsKey: 'Silencers', paramsValue: '1' });
    const restart = command('reset', t.resetting, t.is_it_reset, { paramsKey: 'Reposition', paramsValue: '1' });
    switch (this.auxiliary.kind) {
      case Kind.hopperDryer: // one command switches it over
        return [{ ...on, text: `${t.on_mac}/${t.off_mac}`, question: t.are_you_sure_you_want_to_send_the_command }];
      case Kind.heater:
        return [on, off, cool, stopCooling, mute, restart];
      case Kind.dryer:
        return [on, off];
      default:
        return [on, off, mute, restart];
    }
  }

  /** Asks for another value of a figure. */
  readonly set = async ({ setBy }: Figure) => {
    const { set_temperature, set_time, public_input_hint } = S.loaded;
    const isWhole = this.auxiliary.kind === Kind.hopperDryer;
    const formatters = { SetTemp: isWhole ? integer() : decimal(9, 1), AlarmTemp: maxInter(999), SetTime: maxInter(1440) };
    const paramsKey = setBy as keyof typeof formatters;
    const title = paramsKey === 'SetTime' ? set_time : set_temperature;
    const type = paramsKey === 'SetTemp' && !isWhole ? 'decimal' : 'numeric';
    const emptyHint = public_input_hint(title); // what a machine makes of no value, nobody knows
    const paramsValue = await DvDialog.showInputDialog(title, { type, formatter: formatters[paramsKey], emptyHint });
    if (paramsValue !== undefined) await this.tell({ paramsKey, paramsValue });
  };
}
