import mould from 'assets/images/common/moju_pic_yuanjiao_v1.png';
import scan from 'assets/images/common/scanbtn.png';
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChoiceFace, picturesOf } from '@/page_kit/picker/ChoiceFace';
import { Confirm, pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { ChooseMoldController } from './ChooseMoldController';
import style from './ChooseMoldPage.module.css';

interface Props {
  controller: ChooseMoldController;
}

const stateColour = ({ underRepair, underProduce }: MoldEntity) => (underRepair ? '#ec403b' : underProduce ? '#73d13d' : '');

const MoldFace = ({ row: mold, controller }: Props & { row: MoldEntity }) => (
  <ChoiceFace
    pictures={picturesOf(mold.picUrl, mold.allMoldPic)}
    noPicture={mould}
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

const Head = ({ controller }: Props) =>
  controller.isFix ? (
    <DvHeadButton tooltip={S.loaded.scan_code} icon={scan} onTap={() => void controller.scan()} />
  ) : (
    <Confirm controller={controller} />
  );

export const ChooseMoldPage = pickerPage(ChooseMoldController, { Face: MoldFace, Head });
