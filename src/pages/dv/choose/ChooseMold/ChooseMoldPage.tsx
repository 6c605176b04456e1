/*
 * Gives the mould picker its rows: pickerPage joins the controller with a picture and a face, and
 * the face asks the controller whether to show the dot and the customised status.
 */
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { MouldPicture } from '../MouldPicture';
import { ChooseMoldController } from './ChooseMoldController';
import style from './ChooseMoldPage.module.css';

interface Props {
  controller: ChooseMoldController;
}

/**
 * Repair wins: a mould with both flags gets '#ec403b'. With neither flag the colour is an empty
 * string, not the undefined that Face passes when the dot is switched off.
 */
const stateColor = ({ underRepair, underProduce }: MoldEntity) => (underRepair ? '#ec403b' : underProduce ? '#73d13d' : '');

const Face = ({ row: mould, controller }: Props & { row: MoldEntity }) => (
  <ChoiceFace
    name={mould.name}
    text={mould.no}
    dot={controller.isShowUnderRepair ? stateColor(mould) : undefined}
    isRelated={mould.associatedProduct}
  >
    {controller.isShowCustomStatus && mould.moldCustomizedStatus && (
      <span class={style.status}>{`[${mould.moldCustomizedStatus}]`}</span>
    )}
  </ChoiceFace>
);

export const ChooseMoldPage = pickerPage(ChooseMoldController, { Picture: MouldPicture, Face });
