/** How far a requisition has come, as the server says it. Nothing has the value "3". */
export const MaterialReceive = {
  WAIT_SUBMIT: '0',
  WAIT_CHECK: '1',
  WAIT_PREPARE: '2',
  /** The material waits to be fetched. */
  WAIT_USE: '4',
  END: '5',
} as const;
export type MaterialReceive = (typeof MaterialReceive)[keyof typeof MaterialReceive];

/** The same of a return. */
export const MaterialReturn = {
  WAIT_SUBMIT: '0',
  WAIT_CHECK: '1',
  /** It waits to be inspected, … */
  WAIT_TEST: '2',
  /** … and to be put into the store. */
  WAIT_STORAGE: '3',
  END: '4',
} as const;
export type MaterialReturn = (typeof MaterialReturn)[keyof typeof MaterialReturn];
