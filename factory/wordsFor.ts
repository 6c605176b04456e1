import { en } from '../src/resources/l10n/en';
import { ko } from '../src/resources/l10n/ko';
import { vi } from '../src/resources/l10n/vi';
import { zh } from '../src/resources/l10n/zh';
import type { Call } from './area';

const tables: Record<string, Partial<typeof zh>> = { en, vi, ko };

/** What the server calls things, in the language of whoever asks: the same as the app. */
export const wordsFor = ({ params }: Pick<Call, 'params'>): typeof zh => ({ ...zh, ...tables[params.language ?? ''] });
