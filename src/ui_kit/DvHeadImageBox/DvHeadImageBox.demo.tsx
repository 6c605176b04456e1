/*
 * Samples of the picture box for forms. `Box` keeps the list in its own state, so adding, removing
 * and choosing a main picture work as they would in a form.
 */
import machine from 'assets/images/common/injectionMachinePhoto.svg';
import mould from 'assets/images/home/mould.svg';
import { useState } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvHeadImageBox } from './DvHeadImageBox';

const Box = ({ from, uploaded }: { from: string[]; uploaded?: boolean }) => {
  // `uploaded` stays undefined unless given; only an explicit false marks a thumbnail as failed.
  const [pictures, setPictures] = useState(from.map((imgKey): ImageUrl => ({ type: 'assets', imgKey, uploaded })));
  return <DvHeadImageBox value={pictures} onChange={setPictures} noPicture={mould} />;
};

export default {
  several: () => <Box from={[mould, machine, mould]} />,
  'have not arrived in the store': () => <Box uploaded={false} from={[mould, machine]} />,
  none: () => <Box from={[]} />,
};
