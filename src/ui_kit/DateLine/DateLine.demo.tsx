/*
 * Shows the time line filled and empty, with a refresh that resolves at once and changes nothing.
 */
import { DateLine } from './DateLine';

/**
 * Newest first, as DateLine keeps the order given. The colour ffec403b reaches the style as
 * #ec403bff, and the null day falls back to the text for unknown.
 */
const entries = [
  { day: '2026-12-31', timePoint: '14:20', event: '维修完成，待验收', operator: '陈志明' },
  { day: '2026-12-31', timePoint: '10:05', event: '开始维修', operator: '陈志明' },
  { day: '2026-12-30', timePoint: '16:42', event: '寿命剩余 ', subEvent: '12%', subEventColor: 'ffec403b', operator: '' },
  {
    day: null,
    timePoint: null,
    event: 'Đã gửi yêu cầu sửa chữa máy ép phun A01-200T vì rò rỉ dầu thủy lực',
    operator: 'Nguyễn Văn An',
  },
];

export default {
  entries: () => <DateLine entries={entries} onRefresh={async () => {}} />,
  nothing: () => <DateLine entries={[]} onRefresh={async () => {}} />,
};
