import { expect, test } from 'vitest';
import { compareNames, pinyinOf } from './pinyin';

test.each([
  ['张伟', 'zhang'],
  ['阿强', 'a'],
  ['吕布', 'lv'],
  ['女工', 'nv'],
  ['略', 'lve'],
  ['邹凯', 'zou'],
  ['左明', 'zuo'],
  ['曾强', 'zeng'],
  ['长轴', 'chang'],
  ['重庆市', 'chong'],
  ['重型支架', 'zhong'],
  ['Emma', 'e'],
  ['7号', '7'],
  ['', ''],
  [null, ''],
])('reads the first character of %j as %j', (name, pinyin) => expect(pinyinOf(name)).toBe(pinyin));

test('orders names as they are read, and others last', () => {
  const names = ['7号', '张伟', '李娜', 'Emma', null, '陈晨', '安平', '李安'];
  expect(names.sort(compareNames)).toEqual(['安平', '陈晨', 'Emma', '李安', '李娜', '张伟', null, '7号']);
});
