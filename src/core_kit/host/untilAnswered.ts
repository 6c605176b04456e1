import { untilBack } from '../overlay/untilBack';

/**
 * Waits for what the user does in a page that the phone has opened over the app. Should the phone never answer, Back ends the wait, which then
 * holds nothing. What the browser opens in its place, Back closes by itself.
 */
export const untilAnswered = <T>(answer: Promise<T>) => (window.hostShell ? untilBack(answer, { isMasked: false }) : answer);
