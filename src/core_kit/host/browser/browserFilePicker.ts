import type { DvFile } from '@/core_kit/host/FilePickerNativeUtil';

const picked = new Map<string, File>();

/** The file behind a `filePath` that the picker gave. */
export function pickedFile(filePath: string) {
  const file = picked.get(filePath);
  if (!file) throw new Error(`There is no file ${filePath}`);
  return file;
}

/** Asks for files. Browsers older than Chromium 113 don't say when the user picks none: then the promise stays open. */
export const chooseFiles = (options: { accept: string; multiple?: boolean; capture?: string }) =>
  new Promise<File[]>((done) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', ...options });
    input.onchange = () => done([...input.files!]);
    input.oncancel = () => done([]);
    input.click();
  });

/** Makes a picture smaller when its longest side has more pixels than `longest`. */
async function shrink(file: File, longest: number) {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
    const scale = longest / Math.max(image.naturalWidth, image.naturalHeight);
    if (scale >= 1) return file;
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(image.naturalWidth * scale);
    canvas.height = Math.round(image.naturalHeight * scale);
    canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
    const type = file.type === 'image/png' ? file.type : 'image/jpeg';
    const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, type, 0.85));
    const name = type === file.type ? file.name : file.name.replace(/(\.\w+)?$/, '.jpg');
    return blob ? new File([blob], name, { type }) : file;
  } catch {
    return file; // a kind that this browser can't show
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

async function take(chosen: File, longest: number): Promise<DvFile> {
  const file = /^image\/(?!gif|svg)/.test(chosen.type) ? await shrink(chosen, longest) : chosen;
  const filePath = URL.createObjectURL(file);
  picked.set(filePath, file);
  const suffix = /\.(\w+)$/.exec(file.name)?.[1];
  return { fileName: file.name, filePath, fileLength: file.size, suffix, mime: file.type };
}

interface Request {
  maxCount: number;
  compress: number;
}

async function pick(accept: string, { maxCount, compress }: Request) {
  const files = maxCount > 0 ? await chooseFiles({ accept, multiple: maxCount > 1 }) : [];
  return { code: 1, data: await Promise.all(files.slice(0, maxCount).map((file) => take(file, compress))) };
}

export const browserFilePicker = {
  pickFiles: ({ extensions, ...request }: Request & { extensions: string[] }) =>
    pick(extensions.map((extension) => `.${extension.replace('.', '')}`).join(), request),
  pickImages: (request: Request) => pick('image/*', request),
  async takePhoto({ compress }: Request) {
    const [photo] = await chooseFiles({ accept: 'image/*', capture: 'environment' });
    return photo ? { code: 1, data: await take(photo, compress) } : { code: 2 };
  },
};
