/*
 * Checks which text faultOf gives for single rows, both where something is missing and where
 * nothing is wrong. The rows come from the same builders the forms use, and the expected texts are
 * put together from the phrases set up first.
 */
import { beforeAll, expect, test } from 'vitest';
import { S } from '@/resources/S';
import { choiceOf, edit, lines, number, pictures, range, select, switcher } from './DvFormEntity';
import { faultOf } from './DvFormUtil';

// The rows of the table are built before this runs, but faultOf looks up its phrases when called,
// so setting them here is early enough.
beforeAll(() => {
  const range_left_must_be_less_than_or_equal_to_right = '范围左侧必须小于等于右侧';
  S.loaded.public_input_hint = (title) => `请输入${title}`;
  S.loaded.public_choose_hint = (title) => `请选择${title}`;
  Object.assign(S.loaded, { please_add: '请添加', range_left_must_be_less_than_or_equal_to_right });
});

const required = true;
const nothing = async () => undefined;
/**
 * The rest is spread last, so a case can replace any of these defaults.
 */
const parts = (rest: object) => lines('备件', { required, choose: nothing, ...rest });

// The range from 10 to 9 needs a comparison as numbers: as texts, '10' sorts before '9' and would
// pass.
test.each([
  ['a text', edit('备注', { required }), '请输入备注'],
  ['a text that is not required', edit('备注'), undefined],
  ['a choice', select('设备', nothing, { required }), '请选择设备'],
  ['nobody, though somebody was asked for', select('设备', nothing, { required, value: choiceOf('-', '') }), '请选择设备'],
  ['a picture', pictures('图片', '', { required, missing: '请拍照' }), '请拍照'],
  ['no line', parts({ value: [] }), '请添加备件'],
  ['a line without its thing', parts({}), '请选择备件'],
  ['half a range', range('时长', { required, value: ['5', ''] }), '请输入时长'],
  ['a range from more to less', range('时长', { required, value: ['10', '9'] }), '时长范围左侧必须小于等于右侧'],
  ['a range of one value', range('时长', { required, value: ['9', '9'] }), undefined],
  ['what always has a value', number('数量', { required }), undefined],
  ['a switch that is off', switcher('紧急', { required }), undefined],
])('%s', (_, row, fault) => {
  expect(faultOf(row)).toBe(fault);
});
