import power from 'assets/images/home/ic_kaiguan_moren.png';
import pressedPower from 'assets/images/home/ic_kaiguan_xuanhzong.png';
import { S } from '@/resources/S';
import { DvTapStatusButton } from './DvTapStatusButton';

export default {
  'turns blue while it is pressed': () => (
    <DvTapStatusButton text={S.loaded.on_mac} icon={power} pressedIcon={pressedPower} onTap={() => {}} />
  ),
};
