import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { ScanOrConfirm } from '../ScanOrConfirm';
import { ChooseMoldController } from './ChooseMoldController';
import style from './ChooseMoldPage.module.css';

interface Props {
  controller: ChooseMoldController;
}

const stateColor = ({ underRepair, underProduce }: MoldEntity) => (underRepair ? '#ec403b' : underProduce ? '#73d13d' : '');

const Picture = ({ row: { picUrl, allMoldPic } }: { row: MoldEntity }) => (
  <ChoicePicture imgKey={picUrl} pictures={allMoldPic} noPicture={DefaultPicUtil.getDefaultMoldPic()} />
);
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

export const ChooseMoldPage = pickerPage(ChooseMoldController, { Picture, Face, Head: ScanOrConfirm });
