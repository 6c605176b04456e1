/*
 * Checks which amounts a task's share starts with when they are entered by hand: those asked for,
 * those already prepared, or none.
 */
import { expect, test } from 'vitest';
import { TaskInfoForMaterialVOSEntity } from '@/entity/material/RequisitionEntities';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { allottedShare } from './shareRows';

/**
 * Each case is laid over these values, so the empty one must give back 25 and 2.5, and the last,
 * with `receiveWay` '1', must not.
 */
const asked = { applyReceiveNum: '25', recycleStat: '1', recycleNum: '2.5' };

test.each([
  ['what it has asked for, as long as nobody has prepared anything', {}, ['25', '2.5']],
  ['what was prepared', { receiveWay: '0', actualReceiveNum: '20' }, ['20', null]],
  ['what somebody is to say', { receiveWay: '1' }, [null, null]],
])('a task gets %s', (_, share, amounts) => {
  S.loaded = zh;
  const { prepared, preparedRecycled } = allottedShare(TaskInfoForMaterialVOSEntity.read({ ...asked, ...share }), 'kg').now();
  expect([prepared, preparedRecycled]).toEqual(amounts);
});
