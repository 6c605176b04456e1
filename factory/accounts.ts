import type { PlantType } from './store/Plant';

export interface FactoryEntry {
  id: string;
  /** The first part of its server's address. */
  path: string;
  name: string;
  types: PlantType[];
  /** Its records are in English. */
  isAbroad?: true;
}

export const factories: FactoryEntry[] = [
  { id: '1001', path: 'plant-a', name: '苏州一厂', types: ['IMM', 'CNC', 'ASSEMBLY'] },
  { id: '1002', path: 'plant-b', name: '昆山二厂', types: ['IMM'] },
  ...['宁波', '东莞', '青岛', '合肥', '长沙', '成都', '厦门', '天津', '无锡', '佛山'].map((city, n): FactoryEntry => {
    const types: PlantType[][] = [['CNC'], ['ASSEMBLY'], ['IMM', 'CNC']];
    return { id: String(1003 + n), path: `plant-${'cdefghijkl'[n]}`, name: `${city}工厂`, types: types[n % 3]! };
  }),
  { id: '1013', path: 'plant-m', name: 'Columbus plant', types: ['IMM', 'CNC', 'ASSEMBLY'], isAbroad: true },
];

export interface Account {
  phone: string;
  password: string;
  name: string;
  nameAbroad: string;
  gender: '0' | '1';
  /** Ids of the factories that it may enter. */
  factories: string[];
  /** What the phone's authorisation answers when its WeChat account is bound to this one. */
  wechat?: string;
}

/** Who can sign in. The first account is the one that `npm start` prints. */
export const accounts: Account[] = [
  {
    phone: '13800138000',
    password: '123456',
    name: '陈志远',
    nameAbroad: 'Alex Chen',
    gender: '1',
    factories: ['1001', '1002', '1013'],
    wechat: 'wechat-1',
  },
  { phone: '13800138001', password: '123456', name: '林晓燕', nameAbroad: 'Xiaoyan Lin', gender: '0', factories: ['1002'] },
  {
    phone: '13800138002',
    password: '123456',
    name: '赵国栋',
    nameAbroad: 'Guodong Zhao',
    gender: '1',
    factories: factories.map(({ id }) => id),
  },
  { phone: '13800138003', password: '123456', name: '周静', nameAbroad: 'Jing Zhou', gender: '0', factories: [] },
];
