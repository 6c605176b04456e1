import type { ComponentProps } from 'preact';
import { ChoicePicture } from './ChoicePicture';
import { FaceRow } from './FaceRow';

interface Props extends ComponentProps<typeof ChoicePicture>, Pick<ComponentProps<typeof FaceRow>, 'name' | 'text' | 'children'> {
  onTap: () => void;
}

/** A thing in an archive. It looks as where it can be chosen; here a tap opens it. */
export const ArchiveRow = ({ name, text, children, onTap, ...picture }: Props) => (
  <FaceRow picture={<ChoicePicture {...picture} />} name={name} text={text} onTap={onTap}>
    {children}
  </FaceRow>
);
