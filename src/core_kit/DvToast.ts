import style from './DvToast.module.css';

type Gravity = 'bottom' | 'center';
let shown: HTMLElement | undefined;

function show(text: string | null | undefined, gravity: Gravity = 'bottom', kind = '') {
  if (!text) return;
  shown?.remove();
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.className = [style.toast, style[gravity], kind].join(' ');
  toast.textContent = text;
  toast.onanimationend = () => toast.remove();
  document.body.append(toast);
  shown = toast;
}

/** What could not be read stands below what the user is being told already, which may be how his own work has ended. */
function showUnread(text: string) {
  const told = shown?.isConnected ? shown : undefined;
  if (!told) return show(text);
  if (told.textContent!.split('\n').includes(text)) return;
  told.textContent += `\n${text}`;
  for (const animation of told.getAnimations()) animation.currentTime = 0;
}

/** A short message over everything that goes by itself; a newer one takes its place. */
export const DvToast = {
  showNormal: show,
  showError: (text: string | null | undefined) => show(text),
  showSuccess: (text: string | null | undefined) => show(text, 'bottom', style.success),
  showUnread,
};
