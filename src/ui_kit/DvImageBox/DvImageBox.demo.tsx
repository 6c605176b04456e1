/*
 * Samples of the form row for pictures. None passes `onChange`, so adding or removing leaves the
 * row as it is.
 */
import machine from 'assets/images/common/injectionMachinePhoto.svg';
import type { ImageUrl } from '@/core_kit/DvImage';
import { S } from '@/resources/S';
import { DvImageBoxItemView } from './DvImageBoxItemView';

/**
 * Shared by the samples; the failed one is a copy, so the others stay unmarked.
 */
const picture: ImageUrl = { type: 'assets', imgKey: machine };
const title = () => S.loaded.picture;

export default {
  empty: () => <DvImageBoxItemView required title={title()} value={[]} />,
  'one has not arrived in the store': () => (
    <DvImageBoxItemView title={title()} value={[picture, { ...picture, uploaded: false }, picture, picture]} />
  ),
  'to look at': () => <DvImageBoxItemView readOnly title={title()} value={[picture, picture]} />,
};
