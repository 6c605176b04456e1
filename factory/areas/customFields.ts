import { get } from '../area';

/** The fields that the plant has added to its forms, by the name of the form. */
export const customFields: Record<string, { key: string; type: string; [more: string]: unknown }[]> = {
  equipmentCustomColumn: [
    { key: 'custom1', name: '资产编号', type: '1', enabled: '1' },
    { key: 'custom2', name: '停机分钟', type: '2', enabled: '1' },
    { key: 'custom3', name: '现场照片', type: '4', enabled: '1' },
  ],
  machineInfoCustomColumn: [
    { key: 'custom1', name: '资产编号', type: '0', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: '额定功率', type: '2', enabled: '1' },
  ],
  equipmentInfoCustomColumn: [{ key: 'custom1', name: '资产编号', type: '0', enabled: '1' }],
  moldCustomColumn: [{ key: 'custom1', name: '模具资产编号', type: '1', enabled: '1' }],
  moldInfoCustomColumn: [
    { key: 'custom1', name: '资产编号', type: '0', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: '验收压力', type: '2', enabled: '1' },
  ],
  moldTestCustomColumn: [
    { key: 'custom1', name: '模具资产编号', type: '1', enabled: '1' },
    { key: 'custom2', name: '客户要求', type: '0', enabled: '1' },
  ],
  planCustomColumn: [
    { key: 'custom1', name: '客户等级', type: '3', enabled: '1', isRequired: '1', values: [{ '1': 'A' }, { '2': 'B' }] },
  ],
  defectiveCustomColumn: [{ key: 'custom1', name: '客户料号', type: '1', enabled: '1', isRequired: '1' }],
  reportCustomColumn: [{ key: 'custom1', name: '客户料号', type: '1', enabled: '1', isRequired: '1' }],
  machineStopCustomColumn: [
    { key: 'custom1', name: '资产编号', type: '1', enabled: '1' },
    { key: 'custom2', name: '影响产量', type: '2', enabled: '1' },
  ],
  productInfoCustomColumn: [
    { key: 'custom1', name: '客户料号', type: '0', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: '保质期天数', type: '2', enabled: '1' },
  ],
  techCustomColumn: [
    { key: 'custom1', name: '干燥温度', type: '2', enabled: '1', isRequired: '1' },
    { key: 'custom2', name: '原料牌号', type: '0', enabled: '1' },
    { key: 'custom3', name: '烘料方式', type: '3', enabled: '1', values: [{ value: '热风' }, { value: '除湿' }] },
  ],
  unqualifiedCustomColumn: [{ key: 'custom1', name: '责任班组', type: '0', enabled: '1' }],
};

export default [
  get('v3/GET/getCustomViewSettingsItemTitle', ({ need }) => customFields[need('codeClass')] ?? []),
  // Some forms have ten columns instead, of which the plant uses those that have a title.
  get(
    'v2/GET/getCustomViewSettingsItemTitle',
    ({ need }) => need('viewType') && { customTitle1: '图纸版本', customTitle3: '包装要求' },
  ),
  get('v1/GET/getCustomValueContent', ({ need, params }) => {
    const quoted = (customFields[need('codeClass')] ?? []).filter(({ type }) => type === '1');
    const about = params.machineId ?? params.moldId ?? params.productId ?? need('taskNo');
    return quoted.map(({ key, type }) => ({ key, type, value: `ZC-${about}` }));
  }),
];
