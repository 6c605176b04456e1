/*
 * Samples of the head bar, each a function under its own name that draws one state when called. No
 * `onBack` is given, so the back button keeps its default and calls `Navigator.leave()`.
 */
import more from 'assets/images/common/more.svg';
import records from 'assets/images/records/stops.svg';
import { DvHeadButton } from '../DvHeadButton/DvHeadButton';
import { DvHeadMenuButton } from '../DvHeadMenuButton/DvHeadMenuButton';
import { DvHeadBar } from './DvHeadBar';

/**
 * Shared by the menu sample; one entry is disabled, so both looks can be compared.
 */
const items = [{ title: '编辑' }, { title: '删除', enabled: false }];

export default {
  title: () => <DvHeadBar title="设备维修" />,
  text: () => <DvHeadBar title="设备维修" actions={<DvHeadButton>备件查询</DvHeadButton>} />,
  'icon and menu': () => (
    <DvHeadBar
      title="Downtime records of all machines of the workshop"
      actions={
        <>
          <DvHeadButton icon={records} tooltip="手动停机记录" />
          <DvHeadMenuButton icon={more} tooltip="更多" items={items} onSelected={() => {}} />
        </>
      }
    />
  ),
  'title with a menu': () => <DvHeadBar title="苏州一厂" showDropIcon onTapTitle={() => {}} />,
};
