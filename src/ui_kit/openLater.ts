import { Loading } from '@/core_kit/overlay/Loading';

let isLoading = false;

/** Opens a dialog or a sheet whose file is loaded when it is first needed. Meanwhile, a second tap opens nothing. */
export async function openLater<File, Result>(
  load: () => Promise<File>,
  open: (file: File) => Promise<Result>,
): Promise<Result | undefined> {
  if (isLoading) return undefined;
  isLoading = true;
  const release = Loading.hold();
  try {
    const file = await load();
    return open(file);
  } finally {
    isLoading = false;
    release();
  }
}
