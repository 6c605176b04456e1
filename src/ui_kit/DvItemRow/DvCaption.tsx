import style from './DvCaption.module.css';

interface Props {
  title: string | null | undefined;
  required?: boolean;
  /** Takes all the room that is left, where no value stands beside it. */
  wide?: boolean;
}

/** What a row is about. All captions begin at one line, since the star hangs in the margin. */
export const DvCaption = ({ title, required, wide }: Props) => (
  <span class={`${style.caption} ${wide ? style.wide : ''} ${required ? style.required : ''}`}>{title}</span>
);
