/*
 * Shows the button with a short file name and with a long one that has no spaces.
 */
import { DvUnderlineButton } from './DvUnderlineButton';

export default {
  file: () => <DvUnderlineButton onTap={() => {}}>注塑机 A07 操作手册.pdf</DvUnderlineButton>,
  'long name': () => (
    <DvUnderlineButton onTap={() => {}}>
      Инструкция_по_техническому_обслуживанию_термопластавтомата_и_вспомогательного_оборудования_2024.docx
    </DvUnderlineButton>
  ),
};
