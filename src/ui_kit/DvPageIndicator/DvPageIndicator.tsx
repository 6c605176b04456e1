import style from './DvPageIndicator.module.css';

interface Props {
  currentIndex: number;
  count: number;
}

/** A dot for each page of a view that is swiped through; a single page needs none. */
export const DvPageIndicator = ({ currentIndex, count }: Props) => (
  <div class={style.dots}>
    {count > 1 &&
      Array.from({ length: count }, (_, index) => <i key={index} class={index === currentIndex ? style.current : ''} />)}
  </div>
);
