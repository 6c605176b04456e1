import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin, Rolldown } from 'vite';

const text = (name: string) => readFileSync(new URL(`licenses/${name}.txt`, import.meta.url), 'utf8').trimEnd();

/** What `dist/` holds beside npm packages with a licence file of their own: the pictures' sources, and what the barcode reader is compiled from. */
const parts: [license: string, holders: string[]][] = [
  ['MIT', ['Tabler Icons: Copyright (c) 2020-2026 Paweł Kuna']],
  [
    'Apache-2.0',
    [
      'Material Design Icons: Pictogrammers',
      'IconPark: Copyright 2019-present ByteDance Inc.',
      'ZXing-C++, in the barcode reader: the ZXing authors, Nu-book Inc., Axel Waggershauser and others',
      'ZXingWasm.cpp, in the barcode reader: Ze-Zheng Wu',
    ],
  ],
  ['BSD-3-Clause', ['Zint, in the barcode reader: Copyright (c) 2008-2026 Robin Stuart <rstuart114@gmail.com>']],
];

/** Beside its own licence, the PDF reader has one for each of the parts that it decodes and draws a file with. */
const ofPdfReader = ['cmaps', 'wasm'].flatMap((folder) => {
  const path = new URL(`../node_modules/pdfjs-dist/${folder}/`, import.meta.url);
  const files = readdirSync(path).filter((name) => name.startsWith('LICENSE'));
  return files.map((name) => {
    const notice = readFileSync(new URL(name, path), 'utf8').trim();
    return `## In the PDF reader: ${folder}/${name}\n\n\`\`\`\n${notice}\n\`\`\`\n`;
  });
});

/** Adds their notices to `licenses.md`, which Vite writes of the packages. */
export const licenses = (): Plugin => ({
  name: 'licenses',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const file = bundle['licenses.md'] as Rolldown.OutputAsset;
      const sections = parts.map(([license, holders]) => {
        const list = holders.map((holder) => `- ${holder}`).join('\n');
        return `## Pictures and compiled parts (${license})\n\n${list}\n\n${text(license)}\n`;
      });
      file.source = [file.source.toString().trimEnd(), ...sections, ...ofPdfReader].join('\n\n');
    },
  },
});
