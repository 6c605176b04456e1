import { options, type VNode } from 'preact';

/** As Preact names them in its build. */
interface Drawn extends VNode {
  __c?: { __v: Drawn };
  __k: unknown;
}

/**
 * When a component draws itself anew, what it has drawn first stays in memory with the page around it, elements included: the parent's
 * children still name it. Nothing reads it any more.
 */
export function forgetDrawn() {
  const before = options.vnode;
  options.vnode = (node) => {
    before?.(node);
    const drawn = (node as Drawn).__c?.__v;
    if (drawn) queueMicrotask(() => void (drawn.__k = null));
  };
}
