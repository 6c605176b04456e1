/*
 * Samples of the single head picture, for a machine and for a person. `View` keeps the picture in
 * its state, so choosing or removing one shows at once.
 */
import machine from 'assets/images/common/injectionMachinePhoto.svg';
import man from 'assets/images/common/man.svg';
import { useState } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { S } from '@/resources/S';
import { DvHeadImageView } from './DvHeadImageView';

const View = ({
  from = null,
  ...rest
}: {
  from?: ImageUrl | null;
  noPicture: string;
  isPerson?: boolean;
  readOnly?: boolean;
}) => {
  // Starts from `from` and ignores later changes to it; null shows `noPicture`.
  const [picture, setPicture] = useState(from);
  return <DvHeadImageView {...rest} title={S.loaded.public_tap_upload_label} value={picture} onChange={setPicture} />;
};

export default {
  machine: () => <View noPicture={machine} />,
  'with a picture': () => <View noPicture={machine} from={{ type: 'assets', imgKey: machine }} />,
  // A person's picture has no remove button, unlike the machine's.
  person: () => <View isPerson noPicture={man} />,
  'read-only': () => <View isPerson readOnly noPicture={man} />,
};
