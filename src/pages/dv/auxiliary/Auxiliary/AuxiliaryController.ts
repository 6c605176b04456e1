import reset from 'assets/images/home/ic_fuwei.png';
import pressedReset from 'assets/images/home/ic_fuwei_xuanzhong.png';
import power from 'assets/images/home/ic_kaiguan_moren.png';
import pressedPower from 'assets/images/home/ic_kaiguan_xuanhzong.png';
import silence from 'assets/images/home/ic_xiaoyin.png';
import pressedSilence from 'assets/images/home/ic_xiaoyin_dianji.png';
import cooling from 'assets/images/home/ic_xuehua_moren.png';
import pressedCooling from 'assets/images/home/ic_xuehua_xuanzhong.png';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AuxiliaryMacApi, type RemoteCommand } from '@/network/api/AuxiliaryMacApi';
import { type Acting, type Action, perform } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import type { AuxiliaryArgs } from '@/router/MachineRoute';
import { decimal, integer, maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { type Figure, Kind } from '../auxiliaryKinds';

const looks = {
  power: { icon: power, pressedIcon: pressedPower },
  cooling: { icon: cooling, pressedIcon: pressedCooling },
  silence: { icon: silence, pressedIcon: pressedSilence },
  reset: { icon: reset, pressedIcon: pressedReset },
};
type Command = Action & (typeof looks)['power'];

/** One auxiliary machine, and what it can be told from afar. It shows what the machine says of itself, never what it was told. */
export class AuxiliaryController extends DvPageController<AuxiliaryArgs> implements Acting {
  auxiliary = this.getArg('auxiliary')!;
  private readonly questions = new Questions(this);

  override onInit() {
    this.every(15_000, () => void this.reload());
  }

  /** Holds false when the machine could not be read. */
  async reload() {
    const { auxiliaryId } = this.auxiliary;
    if (!auxiliaryId) return true; // the server would take that for the first one of the plant
    const request = AuxiliaryMacApi.getAuxiliaryMachineList({ auxiliaryMachineId: auxiliaryId });
    const take = ([auxiliary]: (typeof this.auxiliary)[]) => {
      this.auxiliary = auxiliary ?? this.auxiliary;
      this.update();
    };
    return (await this.questions.askOnce('auxiliary', request, take, { showErrorMsg: false })).code === '1';
  }
  /** A command means the same in every state; its question comes once the state shows. */
  stillOffers() {
    return true;
  }

  private tell(command: RemoteCommand) {
    const { command_sent, set_error: errorMsg } = S.loaded;
    DvToast.showNormal(command_sent);
    return AuxiliaryMacApi.setControlAuxiliaryMachine(this.auxiliary.auxiliaryId, command).send({ errorMsg });
  }

  /** The commands that its kind knows. */
  get commands(): Command[] {
    const t = S.loaded;
    const command = (look: keyof typeof looks, text: string, what: string, told: RemoteCommand): Command => ({
      ...looks[look],
      text,
      question: [t.be_sure_to, `"${this.auxiliary.name ?? ''}"`, what].join(S.language === 'zh' ? '' : ' '),
      run: () => this.tell(told),
      done: t.setting_success,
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
  readonly set = ({ name, setBy }: Figure) => {
    const { set_temperature, set_time, setting_success } = S.loaded;
    const isWhole = this.auxiliary.kind === Kind.hopperDryer;
    const formatters = { SetTemp: isWhole ? integer() : decimal(9, 1), AlarmTemp: maxInter(999), SetTime: maxInter(1440) };
    const paramsKey = setBy as keyof typeof formatters;
    const title = paramsKey === 'SetTime' ? set_time : set_temperature;
    const type = paramsKey === 'SetTemp' && !isWhole ? 'decimal' : 'numeric';
    const run = () =>
      sendText(title, { type, formatter: formatters[paramsKey] }, (paramsValue) => this.tell({ paramsKey, paramsValue }));
    perform(this, { text: name, run, done: setting_success }, undefined);
  };
}
