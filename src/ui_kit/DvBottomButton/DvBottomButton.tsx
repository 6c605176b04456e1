import { DvTabView, type DvTabButton } from '../DvTabView/DvTabView';

/** The one button at the lower edge of a page: `foot` of a `DvScaffold`. Several stand in a `DvTabView`. */
export const DvBottomButton = (button: DvTabButton) => <DvTabView buttons={[button]} />;
