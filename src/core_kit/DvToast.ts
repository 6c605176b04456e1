import style from './DvToast.module.css';

type Gravity = 'bottom' | 'center';
let shown: HTMLElement | undefined;
let showing: Animation | undefined;

/** As long as one needs to read it, in milliseconds. UTF-8 takes three bytes for a Chinese sign, which says as much as three letters. */
const readingTime = (text: string) => Math.min(7000, Math.max(2000, 1000 + 70 * new TextEncoder().encode(text).length));

/** Shows the toast from now on for as long as its text needs. */
function start(toast: HTMLElement) {
  const duration = readingTime(toast.textContent!);
  showing?.cancel();
  showing = toast.animate({ opacity: [0, 1, 1, 0], offset: [0, 160 / duration, 1 - 200 / duration] }, duration);
  showing.onfinish = () => toast.remove();
}

function show(text: string | null | undefined, gravity: Gravity = 'bottom', kind = '') {
  if (!text) return;
  shown?.remove();
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.className = [style.toast, style[gravity], kind].join(' ');
  toast.textContent = text;
  document.body.append(toast);
  start(toast);
  shown = toast;
}

/** What could not be read, or has come to nothing, stands below what the user is being told already: how his own work has ended, or why. */
function showBelow(text: string) {
  const told = shown?.isConnected ? shown : undefined;
  if (!told) return show(text);
  if (told.textContent!.split('\n').includes(text)) return;
  told.textContent += `\n${text}`;
  start(told);
}

/** A short message over everything that goes by itself; a newer one takes its place. */
export const DvToast = {
  showNormal: show,
  showError: (text: string | null | undefined) => show(text),
  showSuccess: (text: string | null | undefined) => show(text, 'bottom', style.success),
  showBelow,
};
