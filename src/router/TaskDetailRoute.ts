import { Navigator } from '@/core_kit/pages/Navigator';

// Where the page of a task leads.

export interface CraftDataArgs {
  /** Whose documents: "Task" for those of a task. */
  moduleCode: string;
  taskNo?: string | null;
  machineId?: string | null;
  mouldId?: string | null;
  productId?: string | null;
}
/** Documents about how something is made. Closed with one of them, if the user has chosen it. */
export const goCraftDataPage = (args: CraftDataArgs) =>
  Navigator.push('/CraftDataPage', args) as Promise<{ fileName: string; url: string } | undefined>;
/** The program that a CNC task runs. */
export const goProduceProgramPage = (taskNo: string | null) => Navigator.push('/ProduceProgramPage', { taskNo });
/** What has gone wrong before with a product and its mould. */
export const goHistoryIssuesPage = (productId: string | null, mouldId: string | null) =>
  Navigator.push('/HistoryIssuesPage', { productId, mouldId });
/** The material that was handed out for a task. */
export const goMaterialReceiveRecordPage = (taskNo: string | null, materialId: string | null) =>
  Navigator.push('/MaterialReceiveRecord', { taskNo, materialId });
