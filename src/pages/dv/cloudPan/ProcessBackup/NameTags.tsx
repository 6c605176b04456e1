import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import style from './NameTags.module.css';

interface Props {
  tags: [title: string, text: string][];
  onChoose: (text: string) => void;
}

/** Buttons that put together a name. One whose text is not known does nothing. */
export const NameTags = ({ tags, onChoose }: Props) => (
  <div class={style.tags}>
    {tags.map(([title, text]) => (
      <DvSmallButton key={title} guarded={false} class={style.tag} onTap={() => text && onChoose(text)}>
        {title}
      </DvSmallButton>
    ))}
  </div>
);
