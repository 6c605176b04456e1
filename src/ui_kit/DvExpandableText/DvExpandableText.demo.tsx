/*
 * Shows the folding text at two lines, once with a long text and once with its first twenty
 * characters, on a padded card.
 */
import { DvExpandableText } from './DvExpandableText';

const text =
  '合模时机器发出异响，压力表指针在 12 到 14 兆帕之间摆动。停机检查后发现二号液压缸密封圈磨损，更换后试机三十模，声音正常，' +
  '压力稳定。建议下次保养时一并检查一号液压缸，并把密封圈列入备件清单。';

const Card = (props: DvExpandableText['props']) => (
  <div style={{ padding: '12px 16px', background: 'var(--bg)' }}>
    <DvExpandableText {...props} />
  </div>
);

export default {
  long: () => <Card text={text} maxLines={2} />,
  short: () => <Card text={text.slice(0, 20)} maxLines={2} />,
};
