/*
 * Plays one line through successive edits; each step starts from what the last one left in
 * `before`, so their order matters.
 */
import { expect, test } from 'vitest';
import { newLine } from '@/ui_kit/DvForm/DvFormEntity';
import { weighAnew, weighLine, type WeighedLine } from './weighLine';

test('weight and pieces follow one another, and an emptied field stays empty', () => {
  const line: WeighedLine = newLine({ content: 'weight' });
  const type = (typed: Partial<WeighedLine>) => {
    Object.assign(line, typed);
    weighLine(line, '12.5');
    return [line.weight, line.quantity];
  };
  expect(type({ weight: '1.5' })).toEqual(['1.5', '120']);
  expect(type({ weight: '' })).toEqual(['', '120']);
  expect(type({ weight: '3' })).toEqual(['3', '240']);
  expect(type({ quantity: '' })).toEqual(['3', '']);
  // 7 pieces of 12.5 g are 87.5 g.
  expect(type({ quantity: '7' })).toEqual(['0.0875', '7']);
  // 0.0875 kg at 25 g makes 3.5 pieces, rounded up to 4.
  weighAnew(line, '25');
  expect([line.weight, line.quantity]).toEqual(['0.0875', '4']);
});
