/** The app was opened by a link to another page, from which the user has come here: a reload is not to lead back there. */
export function forgetLink() {
  if (location.hash) history.replaceState(history.state, '', location.pathname + location.search);
}
