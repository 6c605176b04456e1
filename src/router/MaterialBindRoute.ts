import { Navigator } from '@/core_kit/pages/Navigator';
import type { PrintedLabel } from '@/entity/material/MaterialTagEntity';

export const goMaterialBindingHomePage = () => Navigator.push('/MaterialBindingHomePage');
export const goMaterialBindingTaskPage = () => Navigator.push('/MaterialBindingTaskPage');
/** Shows a label as it was printed. */
export const goMaterialTagCodePage = (model: PrintedLabel) => Navigator.push('/MaterialTagCodePage', { model });
