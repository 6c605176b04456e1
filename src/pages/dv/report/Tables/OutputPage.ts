import { OutputController } from './OutputController';
import { tablePage } from './tablePage';

export const OutputPage = tablePage(OutputController);
