import type { Plugin } from 'postcss';

/** Puts the kits' styles under those of the pages: a class that a page gives to a control then wins, whichever file was loaded first. */
export const kitLayers: Plugin = {
  postcssPlugin: 'kit-layers',
  Once(root, { atRule }) {
    const [, kit] = /src\/(core|ui)_kit\//.exec(root.source?.input.file ?? '') ?? [];
    if (!kit) return;
    const layer = atRule({ name: 'layer', params: kit });
    layer.append(root.nodes.slice());
    root.removeAll().append(layer);
  },
};
