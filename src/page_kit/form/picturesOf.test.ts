/*
 * Checks how `picturesOf` shares the room of a picture box between pictures and other files, and
 * what its `send` gives back.
 */
import { expect, test } from 'vitest';
import { LinkFileEntity } from '@/entity/LinkFileEntity';
import { picturesOf } from './picturesOf';

const file = (fileType: string, imgKey: string) => LinkFileEntity.read({ fileType, imgKey, fileName: imgKey, fileSize: 9 });
const drawing = { objectKey: 'a.pdf', ossKey: 'a.pdf', fileName: 'a.pdf', fileSize: 9 };

test('the other files of a record take room beside its pictures, and stay when those go', () => {
  const row = picturesOf([file('0', 'b.png'), file('1', 'a.pdf')], '', '', 'images');
  // One other file takes one of 8 places, which leaves 7.
  expect(row).toMatchObject({ value: [{ imgKey: 'b.png' }], maxCount: 7, readOnly: false });
  expect(row.send!('[{"ossKey":"b.png"}]')).toEqual({ images: [{ ossKey: 'b.png' }, drawing] });
  // With no pictures left, null is read as an empty list and the drawing still goes out.
  expect(row.send!(null)).toEqual({ images: [drawing] });
  // For the box of pictures, 0 means as many as one likes.
  const full = picturesOf(
    Array.from({ length: 8 }, () => file('1', 'a.pdf')),
    '',
    '',
    'images',
  );
  expect(full.readOnly).toBe(true);
});
