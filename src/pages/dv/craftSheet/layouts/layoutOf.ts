import { dv } from './dv';
import { dynamic } from './dynamic';
import { normal } from './normal';
import { qztr } from './qztr';
import type { SheetLayout } from './SheetLayout';
import { vko } from './vko';

const layouts: Record<string, SheetLayout> = {
  '/NormalProcessPage': normal,
  '/VKOProcessPage': vko,
  '/DVProcessPage': dv,
  '/QZTRProcessPage': qztr,
  '/DynamicProcessPage': dynamic,
};

/** The layout of the sheets on a page, by the page's name. */
export const layoutOf = (pageName: string) => layouts[pageName.split('?')[0]!]!;
