/*
 * Samples of FileRow as a file and as a folder, with and without a tick box; tapping them does
 * nothing.
 */
import { FileRow } from './FileRow';

const onTap = () => {};
const time = <span>2024-03-05 08:30</span>;

export default {
  'a file': () => (
    <FileRow name="遥控器上盖 A01-200T 第2次调机" aside="李海霞" onTap={onTap}>
      {time}
    </FileRow>
  ),
  'a folder': () => <FileRow isFolder name="标准工艺" aside="12" onTap={onTap} />,
  // `ticked` draws a box even when false; only leaving it out draws none.
  ticked: () => (
    <FileRow
      ticked
      name="Thông số ép phun cho nắp điều khiển từ xa, sau khi thay khuôn và chỉnh lại áp suất"
      aside="陈志远"
      onTap={onTap}
    >
      {time}
    </FileRow>
  ),
  'not ticked': () => <FileRow ticked={false} isFolder name="试模记录" onTap={onTap} />,
};
