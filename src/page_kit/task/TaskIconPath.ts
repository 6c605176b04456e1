import note from 'assets/images/task/ic_beizu_12_black.png';
import material from 'assets/images/task/ic_cailiao_12_black.png';
import materialNumber from 'assets/images/task/ic_cailiaobh_12_black.png';
import productionLine from 'assets/images/task/ic_card_chanxian.png';
import cncMachine from 'assets/images/task/ic_card_cnc.png';
import unassigned from 'assets/images/task/ic_card_weifenpei.png';
import weight from 'assets/images/task/ic_chanpingzhongliang_12_black.png';
import program from 'assets/images/task/ic_chenxu_12_black.png';
import cavities from 'assets/images/task/ic_danmocanliang_12_black.png';
import orderNumber from 'assets/images/task/ic_dindanhao_12_black.png';
import assigned from 'assets/images/task/ic_fenpei_12_black.png';
import process from 'assets/images/task/ic_gongxu_12_black.png';
import planNumber from 'assets/images/task/ic_jihuadh_12_black.png';
import mouldingMachine from 'assets/images/task/ic_jitai_12_black.png';
import customer from 'assets/images/task/ic_kehu_12_black.png';
import mould from 'assets/images/task/ic_moju_12_black.png';
import mouldNumber from 'assets/images/task/ic_mojubh_12_black.png';
import fifth from 'assets/images/task/ic_renwudan_five.png';
import fourth from 'assets/images/task/ic_renwudan_four.png';
import first from 'assets/images/task/ic_renwudan_one.png';
import sixth from 'assets/images/task/ic_renwudan_six.png';
import third from 'assets/images/task/ic_renwudan_three.png';
import second from 'assets/images/task/ic_renwudan_two.png';
import person from 'assets/images/task/ic_renyuan_12_black.png';
import amount from 'assets/images/task/ic_suliang_12_black.png';
import startTime from 'assets/images/task/ic_time_12_black.png';
import toner from 'assets/images/task/ic_wefeng_12_black.png';
import size from 'assets/images/task/ic_xinhaoguige_12_black.png';
import tonerNumber from 'assets/images/task/ic_yanse_12_black.png';
import { AccountUtils } from '@/account/AccountUtils';

const icons: Record<string, string> = {
  taskQty: amount,
  planNo: planNumber,
  moldName: mould,
  taskStartTime: startTime,
  matName: material,
  matNo: materialNumber,
  orderNo: orderNumber,
  moldNo: mouldNumber,
  output: cavities,
  rule: size,
  tonerNo: tonerNumber,
  tonerName: toner,
  weight,
  cutMan: person,
  customerName: customer,
  taskNote: note,
  workOrderType: process,
  programName: program,
  qty: unassigned,
  allot: assigned,
  icon1: first,
  icon2: second,
  icon3: third,
  icon4: fourth,
  icon5: fifth,
  icon6: sixth,
};
const machines = { IMM: mouldingMachine, CNC: cncMachine, ASSEMBLY: productionLine };

export const TaskIconPath = {
  /** The icon beside a piece of information about a task; empty for a type that has none. */
  getTaskIconPath: (iconType: string | null) =>
    iconType === 'macName' ? machines[AccountUtils.getSystemType()] : (icons[iconType ?? ''] ?? ''),
};
