import { Navigator } from '@/core_kit/pages/Navigator';
import type { FixFormArgs } from './DeviceFixRoute';

/** Reports a mould's repair, which needs no further step. */
export const goFixMoldSimplePage = (args: FixFormArgs, readOnly = false) =>
  Navigator.push('/FixMoldSimplePage', { ...args, readOnly });
/** Asks for a mould's repair. */
export const goFixMoldComplexAddPage = (args: FixFormArgs) => Navigator.push('/FixMoldComplexAddPage', args);
