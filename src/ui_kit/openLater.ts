import { untilBack } from '@/core_kit/overlay/untilBack';

let isLoading = false;

/**
 * Opens a dialog or a sheet whose file is loaded when it is first needed. Back gives it up as long as it has not come; meanwhile, a second tap
 * opens nothing.
 */
export async function openLater<File, Result>(
  load: () => Promise<File>,
  open: (file: File) => Promise<Result>,
): Promise<Result | undefined> {
  if (isLoading) return undefined;
  isLoading = true;
  const file = await untilBack(load()).finally(() => (isLoading = false));
  return file && open(file);
}
