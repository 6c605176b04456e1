/** What the user may start on a scanned thing. */
export interface OperationEntity {
  name: string;
  icon: string;
  onTap: () => void;
}
