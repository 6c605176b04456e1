import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChoiceFace, picturesOf } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { ScanOrConfirm } from '../ScanOrConfirm';
import { ChooseMoldController } from './ChooseMoldController';
import style from './ChooseMoldPage.module.css';

interface Props {
  controller: ChooseMoldController;
}

const stateColour = ({ underRepair, underProduce }: MoldEntity) => (underRepair ? '#ec403b' : underProduce ? '#73d13d' : '');

const MoldFace = ({ row: mould, controller }: Props & { row: MoldEntity }) => (
  <ChoiceFace
    pictures={picturesOf(mould.picUrl, mould.allMoldPic)}
    noPicture={DefaultPicUtil.getDefaultMoldPic()}
    name={mould.name}
    text={mould.no}
    dot={controller.isShowUnderRepair ? stateColour(mould) : undefined}
    isRelated={mould.associatedProduct}
  >
    {controller.isShowCustomStatus && mould.moldCustomizedStatus && (
      <span class={style.status}>{`[${mould.moldCustomizedStatus}]`}</span>
    )}
  </ChoiceFace>
);

export const ChooseMoldPage = pickerPage(ChooseMoldController, { Face: MoldFace, Head: ScanOrConfirm });
