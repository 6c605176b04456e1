import style from './Lines.module.css';

/** What is known of a record, each on a line of its own. */
export const Lines = ({ of }: { of: [title: string, value: string | null][] }) => (
  <dl class={style.lines}>
    {of.map(([title, value]) => (
      <div key={title}>
        <dt>{title}</dt>
        <dd>{value}</dd>
      </div>
    ))}
  </dl>
);
