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

const MoldFace = ({ row: mold, controller }: Props & { row: MoldEntity }) => (
  <ChoiceFace
    pictures={picturesOf(mold.picUrl, mold.allMoldPic)}
    noPicture={DefaultPicUtil.getDefaultMoldPic()}
    name={mold.name}
    text={mold.no}
    dot={controller.isShowUnderRepair ? stateColour(mold) : undefined}
    isRelated={mold.associatedProduct}
  >
    {controller.isShowCustomStatus && mold.moldCustomizedStatus && (
      <span class={style.status}>{`[${mold.moldCustomizedStatus}]`}</span>
    )}
  </ChoiceFace>
);

export const ChooseMoldPage = pickerPage(ChooseMoldController, { Face: MoldFace, Head: ScanOrConfirm });
