import { DvToast } from '@/core_kit/DvToast';
import type { DvFile } from '@/core_kit/host/FilePickerNativeUtil';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { browserTexts } from './browserTexts';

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

/** The picture, made smaller when its longest side has more pixels than `longest`; nothing when this browser can't show it. */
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
    return image.naturalWidth ? file : undefined; // it may only be too large for this phone
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

function describe(file: File): DvFile {
  const filePath = URL.createObjectURL(file);
  picked.set(filePath, file);
  const suffix = /\.(\w+)$/.exec(file.name)?.[1];
  return { fileName: file.name, filePath, fileLength: file.size, suffix, mime: file.type };
}

/** One after the other: several large photos at once fill a phone's memory. */
async function readAll(files: File[], longest: number, arePictures: boolean) {
  const taken: DvFile[] = [];
  for (const chosen of files) {
    const isPhoto = (arePictures || chosen.type.startsWith('image/')) && !/gif|svg/.test(chosen.type);
    const file = isPhoto ? await shrink(chosen, longest) : chosen;
    if (file || !arePictures) taken.push(describe(file ?? chosen));
  }
  if (taken.length < files.length) DvToast.showNormal(browserTexts().unreadable);
  return taken;
}

/** Lets nothing else be tapped meanwhile: a slow phone needs seconds for a photo, and a form that is sent before goes without it. */
async function take(files: File[], longest: number, arePictures: boolean): Promise<DvFile[]> {
  if (!files.length) return [];
  return (await untilBack(readAll(files, longest, arePictures), { delay: 0 })) ?? [];
}

interface Request {
  maxCount: number;
  compress: number;
}

async function pick(accept: string, { maxCount, compress }: Request, arePictures: boolean) {
  const files = maxCount > 0 ? await chooseFiles({ accept, multiple: maxCount > 1 }) : [];
  const data = await take(files.slice(0, maxCount), compress, arePictures);
  if (files.length > maxCount) DvToast.showNormal(browserTexts().tooMany.replace('%s', String(maxCount)));
  return { code: 1, data };
}

export const browserFilePicker = {
  pickFiles: ({ extensions, ...request }: Request & { extensions: string[] }) =>
    pick(extensions.map((extension) => `.${extension.replace('.', '')}`).join(), request, false),
  pickImages: (request: Request) => pick('image/*', request, true),
  async takePhoto({ compress }: Request) {
    const [photo] = await take(await chooseFiles({ accept: 'image/*', capture: 'environment' }), compress, true);
    return photo ? { code: 1, data: photo } : { code: 2 };
  },
};
