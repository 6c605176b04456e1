/*
 * Shows an empty view; the base controller is enough for it.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';

export const MePage = page(DvPageController, () => <DvEmptyView />);
