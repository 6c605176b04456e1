/** Under which keys the phone keeps what a user has made of the workbench in one factory and plant type. */
export const WorkConfig = {
  keyOf: (section: string, owner: string) => `work_${section}_${owner}`,
  /** The version of the app whose functions the kept sections hold. */
  keyOfSaveVersion: (owner: string) => `work_version_${owner}`,
};
