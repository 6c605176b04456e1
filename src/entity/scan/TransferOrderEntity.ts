/** What the code on a task's transfer order says: which task it is, and of which factory. */
export interface TransferOrderEntity {
  /** Whether `objectId` is a task's number or the id of a production record. */
  objectType: 'taskNo' | 'recordId';
  objectId: string | null;
  companyId: string | null;
}
