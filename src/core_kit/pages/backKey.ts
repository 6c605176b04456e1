// The browser's back button and the phone's back key close one layer each: for every open layer (a page, a dialog, a menu) lies one
// entry in the browser's history. Code that opens and closes layers says only how many there are; settle() brings the history in line.
let wanted = 0;
/** At which entry the browser is, or will be once it has travelled there. */
let stands = 0;
/** Where the app's own way back ends, as long as it is under way. */
let goal: number | undefined;

function settle() {
  if (goal !== undefined) return;
  if (stands > wanted) {
    goal = wanted;
    history.go(wanted - stands);
    stands = wanted;
  }
  while (stands < wanted) history.pushState({ layers: ++stands }, '');
}

/** `onBack` closes the uppermost layer, or keeps it. `onLink` opens the page that the address names now. */
export function listenToBackKey(onBack: () => void, onLink: () => void) {
  if (!history.state) history.replaceState({ layers: 0 }, '');
  stands = history.state.layers; // after a reload: the layers that were open before it
  let isReplaced = false;
  // Chromium 100 and 101 don't have it.
  window.navigation?.addEventListener('currententrychange', (change) => (isReplaced = change.navigationType === 'replace'));
  addEventListener('popstate', ({ state }) => {
    if (!state) {
      // A link was opened in this tab. Its entry is not one of ours, and becomes that of its page. The same one again replaces its entry.
      if (!isReplaced) stands++;
      wanted = stands;
      history.replaceState({ layers: stands }, '');
      onLink();
      return;
    }
    // Two quick ones can arrive as one, also together with the app's own way, on which a link may have been opened.
    const presses = (goal ?? stands) - state.layers;
    stands = state.layers;
    goal = undefined;
    for (let i = 0; i < presses; i++) onBack();
    settle();
  });
}

export function setLayerCount(count: number) {
  wanted = count;
  setTimeout(settle); // a layer closed and another opened in one go leave the history as it is: Back is never lost between them
}

/** How long the page that the browser was at before may take to come, in milliseconds. */
const ARRIVAL = 1500;

/** Goes to where the browser was before the app. In a tab that began with the app, that is nowhere: the next press then closes the tab. */
export function leaveApp() {
  setTimeout(() => history.go(-1 - stands));
  setTimeout(() => {
    if (wanted === 1) setLayerCount(0); // else he has opened something meanwhile
  }, ARRIVAL);
}
