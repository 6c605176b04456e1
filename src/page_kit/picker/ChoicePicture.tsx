import type { ComponentProps } from 'preact';
import { DvImagePreviewPic } from '@/ui_kit/DvImagePreviewPic/DvImagePreviewPic';
import style from './picker.module.css';

/** The picture of a thing in a list to choose from. */
export const ChoicePicture = (props: ComponentProps<typeof DvImagePreviewPic>) => (
  <DvImagePreviewPic {...props} class={style.picture} />
);
