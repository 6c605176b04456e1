import type { ComponentChild } from 'preact';
import { showOverlay } from '@/core_kit/overlay/overlay';
import style from './DvDrawer.module.css';

/** Slides a panel in from the right edge. The promise holds what it was closed with, or nothing when it was left. */
export const showDrawer = <T,>(view: (close: (result?: T) => void) => ComponentChild, options?: { label?: string }) =>
  showOverlay<T>((close) => <div class={style.drawer}>{view(close)}</div>, options);
