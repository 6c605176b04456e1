import { options, type VNode } from 'preact';

/** As Preact names them in its build. */
interface Drawn extends VNode {
  __c?: { __v: Drawn };
  __k: unknown;
  __e?: { __e?: unknown } | null;
}

/**
 * Lets go of what nothing reads any more. When a component draws itself anew, what it has drawn first stays in memory with the page around
 * it, elements included: the parent's children still name it. And the elements of a page that slides out still name all that they did.
 */
export function forgetDrawn() {
  const before = { ...options };
  const forget = (drawn?: Drawn) => drawn && queueMicrotask(() => void (drawn.__k = null));
  options.vnode = (node) => {
    before.vnode?.(node);
    forget((node as Drawn).__c?.__v);
  };
  options.unmount = (node) => {
    before.unmount?.(node);
    const { type, __c: component, __e: element } = node as Drawn;
    forget(component?.__v);
    if (typeof type === 'string' && element?.__e) element.__e = undefined; // what it does when it is tapped
  };
}
