import dots from 'assets/images/common/moreDark.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { held } from '@/core_kit/held';
import { S } from '@/resources/S';
import { DvCheckBox } from '../DvCheckBox/DvCheckBox';
import { DvIconTagView } from '../DvIconTagView/DvIconTagView';
import { DvImagePreviewPic } from '../DvImagePreviewPic/DvImagePreviewPic';
import { DvOutlineButton } from '../DvOutlineButton/DvOutlineButton';
import { showButtons } from '../DvPopupMenu/DvPopupMenu';
import type { DvTabButton } from '../DvTabView/DvTabView';
import { inWholes } from '../inWholes';
import { textWidth } from '../textWidth';
import style from './DvCard.module.css';

type Fact = [icon: string, text: string | number | null | undefined, color?: string];

interface Props {
  title: string | null;
  /** Below the title. */
  number?: Fact;
  picture?: string | null;
  /** In place of a missing one. */
  noPicture?: string;
  /** What a tap on the picture shows, if not only this one: keys with commas between. */
  pictures?: string | null;
  /** At the end of the title's line. */
  tags?: ComponentChildren;
  /** Lines of facts, which share the width. One whose text is null is left out. */
  facts?: Fact[][];
  /** At the right of the facts, which leave it room. */
  stamp?: ComponentChildren;
  /** Below the facts: a progress bar, the parts of the record. */
  children?: ComponentChildren;
  /** At the left of the buttons. */
  foot?: ComponentChildren;
  buttons?: DvTabButton[];
  /** What there is no room for beside the buttons: a button with dots opens it as a menu. */
  more?: DvTabButton[];
  /** Whether the card is ticked, where several can be chosen. */
  ticked?: boolean;
  onTap?: () => unknown;
  /** The card was held for a while: where several records can be chosen, that begins with this one. */
  onHold?: () => unknown;
}

/** Beside tags it would be cut off. */
const isLong = (title: string) => textWidth(title, 15) > 300;

const Facts = ({ facts }: { facts: Fact[] }) => (
  <div class={style.facts}>
    {facts.map(
      ([icon, text, color], i) =>
        text !== null && (
          <DvIconTagView key={i} icon={icon} text={typeof text === 'string' ? inWholes(text.trim()) : text} color={color} />
        ),
    )}
  </div>
);

/** The card of a record in a list. A tap anywhere but on its picture and its buttons is a tap on the card. */
export function DvCard({ title, number, picture, noPicture, pictures, facts = [], buttons = [], more = [], ...props }: Props) {
  const { tags, stamp, children, foot, ticked, onTap, onHold } = props;
  return (
    <article class={style.card}>
      <div class={style.body}>
        {onTap && (
          <DvInkWell
            class={style.whole}
            aria-label={title ?? ''}
            role={ticked === undefined ? undefined : 'checkbox'}
            aria-checked={ticked}
            onTap={() => void onTap()}
            {...(onHold && held(onHold))}
          />
        )}
        <div class={style.head}>
          {ticked !== undefined && <DvCheckBox shape="square" value={ticked} />}
          {noPicture && <DvImagePreviewPic imgKey={picture} pictures={pictures} noPicture={noPicture} class={style.picture} />}
          <div class={style.names}>
            <div class={style.line}>
              <strong class={`${style.title} ${isLong(title ?? '') ? style.long : ''}`}>{inWholes(title)}</strong>
              {tags}
            </div>
            {number && (
              <div class={`${style.line} ${style.number}`}>
                <DvIcon src={number[0]} class={style.icon} />
                <span class={style.title}>{inWholes(String(number[1] ?? ''))}</span>
              </div>
            )}
          </div>
        </div>
        {(facts.length > 0 || stamp) && (
          <div class={`${style.lines} ${stamp ? style.stamped : ''}`}>
            <div>
              {facts.map((line, i) => (
                <Facts key={i} facts={line} />
              ))}
            </div>
            {stamp}
          </div>
        )}
        {children}
      </div>
      {(foot || buttons.length + more.length > 0) && (
        <footer class={style.foot}>
          {foot && <div>{foot}</div>}
          <div class={style.buttons}>
            {more.length > 0 && (
              <DvOutlineButton
                aria-label={S.loaded.more}
                aria-haspopup="menu"
                class={`${style.grey} ${style.more}`}
                onTap={({ currentTarget }) => void showButtons(currentTarget, more)}
              >
                <DvIcon src={dots} />
              </DvOutlineButton>
            )}
            {buttons.map(({ text, color, disabled, onTap: tap }) => (
              <DvOutlineButton
                key={text}
                aria-disabled={disabled}
                class={`${color === 'lineGrey' ? style.grey : ''} ${disabled ? style.pale : ''}`}
                onTap={tap}
              >
                {text}
              </DvOutlineButton>
            ))}
          </div>
        </footer>
      )}
    </article>
  );
}
