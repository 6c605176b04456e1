/*
 * Samples of the rows that settings, details and forms are made of, drawn together so that their
 * captions can be compared. They hold no state: each row shows fixed values, whatever is tapped.
 */
import { S } from '@/resources/S';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvSelectItemView } from '../DvSelectItemView/DvSelectItemView';
import { DvSwitcherItemView } from '../DvSwitcherItemView/DvSwitcherItemView';

/**
 * Long enough to need several lines beside its caption.
 */
const note = '机台换模后首件尺寸偏大，已通知模具房处理；重新调整保压时间与冷却时间，连续观察二十模后恢复正常生产。';
/**
 * Also serves as the switch's `onChange`, so that row stays on.
 */
const onTap = () => {};

/** The rows of settings, details and forms: their captions stand in one line. */
export default {
  'leads on': () => <DvSelectItemView title={S.loaded.change_password_text} onTap={onTap} />,
  'shows what was chosen': () => <DvSelectItemView required title={S.loaded.mac_name} value="注塑机 A07" onTap={onTap} />,
  'nothing chosen yet': () => <DvSelectItemView required title={S.loaded.mac_name} hint={S.loaded.please_choose} onTap={onTap} />,
  'on or off': () => <DvSwitcherItemView value title={S.loaded.is_purge_label} onChange={onTap} />,
  'to read': () => <DvDetailsItemView title={S.loaded.remarks} value={note} />,
  'a link': () => <DvDetailsItemView title={S.loaded.mac_name} value="注塑机 A07" onTap={onTap} />,
  'not as it should be': () => <DvDetailsItemView red title={S.loaded.remarks} value="20" />,
};
