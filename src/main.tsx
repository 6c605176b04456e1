import { render } from 'preact';
import { useState } from 'preact/hooks';
import style from './x.module.css';
function A() {
  const [n, set] = useState(0);
  return (
    <button class={style.aB} onClick={() => set(n + 1)}>
      {n}
    </button>
  );
}
render(<A />, document.body);
