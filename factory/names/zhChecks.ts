/*
 * Holds the Chinese wording of the check lists, with the same keys, order, units and limits as the
 * English ones. itemsIn takes the Chinese words and returns the builders, a few constants and
 * small functions hold what recurs, and zhChecks arranges them by occasion and, for some, by plant
 * type. Both files write out their numbers for themselves, so a limit or an item changed here
 * needs the same change in enChecks.
 */
import type { Draft } from '../store/checkItems';
import { itemsIn } from './items';
import type { Checks } from './Names';

/**
 * 正常 and 异常 are the options of a judged item unless the call brings its own, as 最终结论 does with 合格
 * and 不合格. sampled uses its names twice, as the options and as the results to be counted.
 */
const { judged, measured, sampled, atPlaces } = itemsIn({
  good: '正常',
  wrong: '异常',
  // Limits of 20 and 80 with mm read 20～80 mm. The space before the unit is part of the template,
  // so trimEnd has to take it away when the unit is blank.
  within: (lower, upper, unit) => `${lower}～${upper} ${unit}`.trimEnd(),
  bySample: '按抽样数量逐件目检',
});

/**
 * First item for all four kinds of incoming goods; the caller passes what the label has to agree
 * with.
 */
const packing = (standard: string) => judged('包装与标识', { standard, needsPicture: true });

/**
 * Second item in each machine list, and the same object there. The entry 复位人 in customs comes on
 * top of the two usual options.
 */
const emergencyStop = judged('急停按钮', { needsPicture: true, customs: [{ title: '复位人', value: '', type: '0' }] });
/**
 * Follows the emergency stop for CNC and ASSEMBLY, with the standard 0.5～0.7 MPa.
 */
const airPressure = measured('气源压力', 'MPa', [0.5, 0.7]);
/**
 * Only the first entry of the group changes with the machine: 导柱油膜 for IMM, 导轨油膜 for CNC. ASSEMBLY
 * has a group for its stations instead.
 */
const lubrication = (film: string): Draft => ({
  content: '润滑',
  items: [judged(film), judged('油泵动作'), measured('油位', 'mm', [20, 80])],
});
/**
 * Ends each machine list, after the items with fixed answers or limits.
 */
const onSite: Draft = { content: '现场情况', kind: '1' };

/**
 * Read by commonCare as soon as that array is built, so it must be declared first. Through the
 * spread of commonCare it ends each maintenance list, and mouldCare names it directly.
 */
const openIssues: Draft = { content: '遗留问题', kind: '1' };
/** What ends the maintenance of every machine. */
const commonCare: Draft[] = [
  { content: '润滑脂状态', kind: '0', options: ['正常', '轻微变色', '发黑需更换', '含金属屑'], standard: '取样后对照色卡' },
  { content: '电气柜', items: [judged('紧固接线端子'), judged('清洁散热风扇'), measured('柜内温度', '℃', [10, 40])] },
  openIssues,
];

/**
 * Spares the three product lists from repeating the standard, the picture reference and the demand
 * for a picture.
 */
const appearance = (content: string) =>
  judged(content, { standard: '对照限度样件，在标准光源下目检', standardPic: '31,77', needsPicture: true });
/**
 * Serves both IMM products and resin, so a new option shows up in both.
 */
const colors: Draft = { content: '颜色', kind: '0', options: ['与色板一致', '轻微偏黄', '轻微偏红', '色差超标'] };
/**
 * The mould list does not use this one: its last field is called 备注, and so it has an object of
 * its own.
 */
const remarks: Draft = { content: '说明', kind: '1' };

/**
 * The preset 顺畅 must be spelled exactly like the option it selects. In whole, each fourth entry,
 * starting with the first, is a bearing to measure: numbers 1, 5, 9 and so on up to 317, and the
 * three numbers after each are fastening points to judge.
 */
export const zhChecks: Checks = {
  machineCare: {
    IMM: [
      judged('更换液压油滤芯', { standard: '关闭电源并泄压后拆卸，检查密封圈', needsPicture: true }),
      judged('清洁冷却器水垢'),
      measured('哥林柱受力偏差', '%', [0, 5]),
      ...commonCare,
    ],
    CNC: [
      judged('清洗切削液箱', { standard: '排空旧液，清除切屑后加入新液', needsPicture: true }),
      judged('清洁切削液泵滤网'),
      measured('主轴径向跳动', 'mm', [0, 0.01]),
      ...commonCare,
    ],
    ASSEMBLY: [
      judged('张紧输送带', { standard: '断电挂牌后调整，空载运行不跑偏', needsPicture: true }),
      judged('更换气源滤芯'),
      measured('线速偏差', '%', [0, 5]),
      ...commonCare,
    ],
  },
  product: {
    IMM: [
      appearance('外观无飞边'),
      measured('浇口残留', 'mm', [0, 0.3]),
      sampled('外观抽检', ['合格', '划伤', '缩水']),
      atPlaces(measured('三点壁厚偏差', 'mm', [0, 0.1]), ['上', '中', '下']),
      { content: '试装', items: [judged('与配合件试装'), measured('配合间隙', 'mm', [0, 0.3])] },
      colors,
      remarks,
    ],
    CNC: [
      appearance('无毛刺，棱边已倒角'),
      measured('表面粗糙度 Ra', 'μm', [0, 3.2]),
      sampled('外观抽检', ['合格', '划伤', '刀纹']),
      atPlaces(measured('三处尺寸偏差', 'mm', [0, 0.02]), ['前端', '中间', '末端']),
      { content: '孔', items: [judged('通止规检验'), measured('孔位偏差', 'mm', [0, 0.1])] },
      { content: '清洁度', kind: '0', options: ['干净', '有油污', '有切屑', '有锈点'] },
      remarks,
    ],
    ASSEMBLY: [
      appearance('外壳无划痕，接缝均匀'),
      measured('外壳间隙', 'mm', [0, 0.5]),
      sampled('功能抽检', ['合格', '无法通电', '异响']),
      atPlaces(measured('三颗螺丝扭矩', 'N·m', [0.4, 0.6]), ['第一颗', '第二颗', '第三颗']),
      { content: '通电测试', items: [judged('开关与按键'), measured('待机功率', 'W', [0, 0.5])] },
      { content: '标签', kind: '0', options: ['清晰端正', '轻微歪斜', '模糊', '型号不符'] },
      remarks,
    ],
  },
  craft: [{ content: '工艺参数', kind: '100', standard: '与推荐参数一致' }],
  mouldCare: [
    judged('拆模清洗型腔'),
    judged('更换顶针与弹簧', { needsPicture: true }),
    measured('导柱配合间隙', 'mm', [0, 0.05]),
    { content: '水路除垢', kind: '0', options: ['通畅', '轻微堵塞', '严重堵塞需返修'] },
    openIssues,
  ],
  machine: {
    IMM: [
      judged('安全门联锁', { standard: '开门后合模立即停止，复位后方可继续' }),
      emergencyStop,
      measured('液压油温', '℃', [30, 55]),
      { content: '液压油外观', kind: '0', options: ['清澈', '轻微浑浊', '浑浊', '有杂质'], standard: '对照样品瓶' },
      lubrication('导柱油膜'),
      onSite,
    ],
    CNC: [
      judged('防护门联锁', { standard: '开门后主轴立即停止，关门复位后方可启动' }),
      emergencyStop,
      airPressure,
      { content: '切削液', kind: '0', options: ['乳白均匀', '浮油较多', '分层', '发黑有异味'], standard: '取样静置后目检' },
      lubrication('导轨油膜'),
      onSite,
    ],
    ASSEMBLY: [
      judged('安全光栅', { standard: '遮挡后产线立即停止，复位后方可继续' }),
      emergencyStop,
      airPressure,
      { content: '输送带', kind: '0', options: ['运行平稳', '轻微跑偏', '打滑', '边缘破损'], standard: '空载运行一圈' },
      { content: '工位', items: [judged('静电接地'), judged('扫码枪读码'), measured('台面照度', 'lx', [500, 1000])] },
      onSite,
    ],
  },
  mould: [
    judged('分型面清洁'),
    judged('顶针与滑块动作', { needsPicture: true }),
    measured('冷却水流量', 'L/min', [6, 12]),
    { content: '水路接头', kind: '0', options: ['无渗漏', '轻微渗漏', '漏水需停机'] },
    { content: '备注', kind: '1' },
  ],
  trial: [
    judged('最终结论', { options: ['合格', '不合格'] }),
    judged('产品外观', { options: ['合格', '飞边', '缩水'] }),
    judged('脱模', { options: ['顺畅', '困难'], preset: '顺畅' }),
    measured('产品重量', 'g', [10, 80]),
    { content: '浇口残留', kind: '0', options: ['无残留', '轻微可修', '需加工浇口', '需返修模具'] },
    { content: '工艺参数', kind: '100', standard: '记录试模时的设备参数' },
    { content: '改善建议', kind: '1' },
  ],
  resin: [
    packing('包装无破损，标签与送货单一致'),
    measured('含水率', '%', [0, 0.2]),
    sampled('外观抽检', ['合格', '色差', '杂质']),
    atPlaces(measured('三包熔融指数', 'g/10min', [18, 24]), ['首包', '中包', '末包']),
    { content: '随货资料', items: [judged('材质证明'), judged('环保检测报告'), measured('单包净重', 'kg', [24.9, 25.1])] },
    colors,
    remarks,
  ],
  pigment: [
    packing('包装密封，色号与送货单一致'),
    measured('打板色差 ΔE', '', [0, 1]),
    sampled('色板抽检', ['合格', '偏色', '色点']),
    { content: '随货资料', items: [judged('出厂检验报告'), judged('环保检测报告'), measured('单包净重', 'kg', [0.99, 1.01])] },
    remarks,
  ],
  metal: [
    packing('无磕碰，炉号与材质证明一致'),
    measured('硬度', 'HB', [160, 230]),
    sampled('外观抽检', ['合格', '锈蚀', '裂纹']),
    atPlaces(measured('三处尺寸偏差', 'mm', [0, 0.4]), ['前端', '中间', '末端']),
    { content: '随货资料', items: [judged('材质证明'), judged('探伤报告'), measured('重量偏差', '%', [0, 2])] },
    remarks,
  ],
  part: [
    packing('包装无破损，料号与送货单一致'),
    judged('功能测试', { standard: '按样品测试，功能正常' }),
    sampled('外观抽检', ['合格', '划伤', '变形']),
    atPlaces(measured('三件尺寸偏差', 'mm', [0, 0.1]), ['首件', '中件', '末件']),
    { content: '随货资料', items: [judged('出厂检验报告'), judged('环保检测报告'), judged('每箱数量与标签一致')] },
    judged('试装', { standard: '与配合件试装，无干涉、无松动' }),
    remarks,
  ],
  deliverySheet: [measured('仓库温度', '℃', [5, 35]), { content: '复检日期', kind: '7' }, { content: '送货单', kind: '6' }],
  sheet: [measured('车间湿度', '%', [40, 70]), judged('包装方式', { options: ['纸箱', '胶框'], required: false })],
  whole: Array.from({ length: 320 }, (_, n): Draft =>
    n % 4 ? judged(`${n + 1} 号紧固点`) : measured(`${n + 1} 号轴承温度`, '℃', [20, 70]),
  ),
};
