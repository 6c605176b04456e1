/*
 * Holds the made-up but fixed vocabulary of a Chinese factory as plain constants: people,
 * departments, customers, machines, products, tools and work centres. Nothing is computed from
 * elsewhere, and the one import is of types, which vanish at run time. Rows are mostly tuples, so
 * a value's meaning hangs on its position: 28 and 4 in the first product mean 4 pieces every 28
 * seconds, or one every 7. Tables keyed by PlantType must have an entry for each type, even an
 * empty one, or they no longer compile. Defect ids come from position too, from DR1 to DR6, so a
 * reason inserted in the middle renumbers those after it.
 */
import type { MouldTool, PlantType } from './Plant';

/**
 * Spreading the string gives one entry for each character, 30 in all. A surname of two characters
 * cannot simply be typed into it, as it would fall apart into two surnames; it needs an element of
 * its own in the array.
 */
export const surnames = [...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧'];
/**
 * Given names alone, to be put after a surname. With 30 surnames, these 14 allow 420 full names,
 * so nothing here rules out that two people are called the same.
 */
export const women = ['敏', '静', '丽', '秀英', '桂兰', '晓燕', '雪梅', '婷婷', '玉珍', '海霞', '春花', '慧', '佳怡', '红梅'];
export const men = ['伟', '强', '磊', '建国', '志强', '海涛', '国栋', '永康', '大勇', '俊杰', '文斌', '小龙', '振华', '鹏飞'];

/** Department, its jobs, and how many people work there. */
export const departments: [name: string, jobs: string[], people: number][] = [
  ['生产一部', ['操作员', '操作员', '操作员', '调机员', '班组长'], 18],
  ['生产二部', ['操作员', '操作员', '编程员', '班组长'], 12],
  ['装配车间', ['装配工', '装配工', '装配工', '线长'], 12],
  ['品质部', ['检验员', '检验员', '品质工程师'], 8],
  ['模具部', ['模具工', '模具工程师'], 6],
  ['设备部', ['维修工', '设备工程师'], 6],
  ['计划部', ['计划员'], 3],
  ['仓储部', ['仓管员', '物料员'], 5],
];

/**
 * Bare names without ids, unlike the defect reasons below: whoever needs to refer to a customer
 * has only the text or its place in the list.
 */
export const customers = ['澄湖电器', '青岚汽配', '望江电子', '云岭日用', '白石医疗', '南溪玩具', '长汀照明'];
/** What can be wrong with a product. */
export const defectReasons = ['飞边', '缩水', '缺料', '划伤', '色差', '变形'].map((name, n) => ({ id: `DR${n + 1}`, name }));

/**
 * Words only, with no colour value beside them. 透明 and 本色 are ordinary entries, so not each of
 * them could be turned into a paint colour.
 */
export const colors = ['黑色', '白色', '灰色', '透明', '深蓝', '米白', '红色', '本色'];

/** Groups with the letter of their machines, how many there are, and their models. */
export const groups: Record<PlantType, [name: string, letter: string, machines: number, models: string[]][]> = {
  IMM: [
    ['一车间', 'A', 24, ['120T', '160T', '200T']],
    ['二车间', 'B', 20, ['250T', '320T', '450T']],
    ['精密注塑区', 'C', 16, ['50T', '80T', '120T']],
  ],
  CNC: [
    ['加工中心', 'M', 22, ['V850', 'V1060', 'H630']],
    ['数控车床', 'L', 12, ['T200', 'T300']],
    ['五轴加工区', 'F', 6, ['U500']],
  ],
  ASSEMBLY: [
    ['一楼产线', '装配', 7, ['流水线']],
    ['二楼产线', '包装', 5, ['自动线']],
  ],
};

/** What the archive knows beside them: name, model, the icon of its picture, and in moulding plants what kind of device it is. */
export const otherMachines: Record<PlantType, [name: string, model: string, icon: string, kind?: string][]> = {
  IMM: [
    ['螺杆式空压机', 'GA37', 'gauge', '2'],
    ['桥式起重机', 'LD-5T', 'hook', '2'],
    ['1号料筒', 'HD-100', 'silo', '0'],
    ['2号料筒', 'HD-100', 'silo', '0'],
    ['水式模温机', 'TW-9', 'thermometer-lines', '4'],
    ['油式模温机', 'TO-12', 'thermometer-lines', '4'],
    ['风冷冷水机', 'LC-10A', 'snowflake-thermometer', '5'],
    ['除湿干燥机', 'DH-80', 'air-filter', '6'],
  ],
  CNC: [
    ['螺杆式空压机', 'GA22', 'gauge'],
    ['三坐标测量机', 'CM-7106', 'axis-arrow'],
    ['超声波清洗机', 'UC-300', 'washing-machine'],
    ['龙门行车', 'LM-3T', 'hook'],
  ],
  ASSEMBLY: [
    ['扫码枪 01', 'S-2200', 'barcode-scan'],
    ['扫码枪 02', 'S-2200', 'barcode-scan'],
    ['气密检测仪', 'AL-50', 'gauge'],
    ['自动锁螺丝机', 'ZS-441', 'screwdriver'],
    ['标签打印机', 'BP-300', 'printer-pos'],
  ],
};

/** Products with the icon of their picture, material, standard cycle in seconds and pieces a cycle. */
export const products: Record<PlantType, [name: string, icon: string, material: string, cycle: number, pieces: number][]> = {
  IMM: [
    ['遥控器上盖', 'remote', 'ABS 757', 28, 4],
    ['电源适配器外壳', 'power-plug', 'PC/ABS', 22, 8],
    ['车灯支架', 'car-light-high', 'PA66+GF30', 46, 2],
    ['冷却风扇叶', 'fan', 'PBT+GF15', 24, 4],
    ['齿轮 M1.5-32T', 'cog', 'POM M90', 16, 16],
    ['水杯内胆', 'cup', 'PP K8003', 32, 4],
    ['键盘底座', 'keyboard', 'ABS 757', 52, 1],
    ['鼠标上壳', 'mouse', 'ABS 757', 26, 4],
    ['洗发水瓶盖', 'bottle-tonic', 'PP K8003', 12, 16],
    ['积木 2×4', 'toy-brick', 'ABS 757', 14, 24],
    ['耳机头梁', 'headphones', 'TR90', 38, 2],
    ['路由器底壳', 'router-wireless', 'PC/ABS', 42, 1],
    ['收纳箱盖', 'package-variant-closed', 'PP K8003', 58, 1],
    ['手表表壳', 'watch', 'PC 2805', 30, 4],
    ['台灯灯罩', 'desk-lamp', 'PC 2805', 36, 2],
    ['USB 连接器胶芯', 'usb-port', 'LCP E471i', 9, 32],
  ],
  CNC: [
    ['起重吊钩', 'hook', '40Cr', 420, 1],
    ['轴承座', 'tire', 'HT250', 610, 1],
    ['法兰盘 DN80', 'disc', '304 不锈钢', 380, 1],
    ['散热片', 'radiator', '6063-T5', 240, 2],
    ['阀体', 'pipe-valve', '316L 不锈钢', 960, 1],
    ['传动齿轮', 'cog', '20CrMnTi', 540, 1],
    ['定位螺栓', 'screw-machine-flat-top', '45 号钢', 90, 4],
    ['相机前框', 'camera', '6061-T6', 330, 1],
    ['电机端盖', 'engine', 'ADC12', 275, 1],
  ],
  ASSEMBLY: [
    ['落地风扇 FS40', 'fan', '整机', 42, 1],
    ['无线耳机 H2', 'headphones', '整机', 18, 1],
    ['蓝牙音箱 S5', 'speaker', '整机', 26, 1],
    ['吹风机 D1', 'hair-dryer', '整机', 30, 1],
    ['无线鼠标 M3', 'mouse', '整机', 12, 1],
    ['护眼台灯 L2', 'desk-lamp', '整机', 36, 1],
  ],
};

/**
 * One list for all, not keyed by type of plant like its neighbours, and made of objects, so here
 * the order of fields doesn't matter. Amount and unit stand apart, 8 and 块, while sizes and the
 * torque of 120 N·m are just text within spec or remark.
 */
export const mouldTools: MouldTool[] = [
  { name: '吊环', spec: 'M20', num: 2, unit: '个', remark: '起吊前检查螺纹，旋入不少于 30 mm' },
  { name: '压板', spec: '120×60×16', num: 8, unit: '块', remark: '' },
  { name: '压板螺栓', spec: 'M16×80', num: 8, unit: '根', remark: '对角锁紧，扭矩 120 N·m' },
  { name: '水管快插接头', spec: 'G1/4', num: 6, unit: '个', remark: '' },
  { name: '顶出接杆', spec: 'M16×150', num: 2, unit: '根', remark: '装好后慢速试顶一次' },
];

/** The work centres of CNC and assembly plants, with the steps that each does and what kind they are. */
export const workCentres: Record<PlantType, [name: string, kind: string, procedures: string[]][]> = {
  IMM: [],
  CNC: [
    ['下料', '备料', ['锯切下料']],
    ['粗加工', '车削', ['粗车外圆']],
    ['精加工', '铣削', ['精铣型面']],
    ['钻攻', '钻孔', ['钻孔攻丝']],
    ['去毛刺', '钳工', ['去毛刺倒角']],
  ],
  ASSEMBLY: [
    ['前段装配', '装配', ['锁底壳螺丝', '装电机', '焊接线束']],
    ['整机测试', '测试', ['通电测试', '老化']],
    ['包装', '包装', ['贴标', '装箱']],
  ],
};
