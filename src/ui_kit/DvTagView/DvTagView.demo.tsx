/*
 * Shows the tag in three looks: outlined, filled and dashed.
 */
import { DvTagView } from './DvTagView';

export default {
  outlined: () => <DvTagView text="生产中" color="#65c351" />,
  filled: () => <DvTagView filled text="已挂起" color="#faad14" />,
  dashed: () => <DvTagView dashed text="待审核" color="#faad14" />,
};
