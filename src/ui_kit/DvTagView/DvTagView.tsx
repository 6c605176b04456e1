import style from './DvTagView.module.css';

interface Props {
  text: string | null | undefined;
  /** Of the text and the border, or of the whole tag when it is filled. */
  color: string;
  filled?: boolean;
  dashed?: boolean;
}

/** A small coloured label, of a state for instance. */
export const DvTagView = ({ text, color, filled, dashed }: Props) => {
  const colors = filled ? { color: '#fff', borderColor: color, background: color } : { color };
  return (
    <span class={style.tag} style={{ ...colors, borderStyle: dashed ? 'dashed' : '' }}>
      {text}
    </span>
  );
};
