/*
 * Shows two attachments, one with a long name in mixed scripts, whose addresses are built when
 * tapped.
 */
import { S } from '@/resources/S';
import { DvAttachmentView } from './DvAttachmentView';

const files = ['模具验收报告.pdf', '2024-03 保养计划_Kế hoạch bảo dưỡng khuôn ép phun.xlsx'];

export default {
  files: () => (
    <DvAttachmentView title={S.loaded.link_file} files={files.map((fileName) => ({ fileName, address: () => `/${fileName}` }))} />
  ),
};
