/** Other pages ask the machine list to read its machines again; where none is open, nobody hears it. */
export const HomeRefresh = {
  reloadHomeRefresh: () => dispatchEvent(new Event('reloadHomeRefresh')),
};
