import { Component, createRef } from 'preact';
import type { ImageUrl } from '@/core_kit/DvImage';
import { ZoomPicture } from './ZoomPicture';
import style from './Gallery.module.css';

interface Props {
  pictures: ImageUrl[];
  position: number;
  onChange: (position: number) => void;
  onTap: () => void;
}

/** Pictures side by side, to swipe through. */
export class Gallery extends Component<Props> {
  private readonly strip = createRef<HTMLDivElement>();

  override componentDidMount() {
    const strip = this.strip.current!;
    strip.scrollLeft = this.props.position * strip.clientWidth;
    strip.focus({ preventScroll: true }); // for the arrow keys
  }

  override render({ pictures, position, onChange, onTap }: Props) {
    return (
      <div
        ref={this.strip}
        class={style.strip}
        tabIndex={-1}
        onScroll={({ currentTarget }) => onChange(Math.round(currentTarget.scrollLeft / currentTarget.clientWidth))}
      >
        {pictures.map((picture, index) => (
          <div key={index} class={style.place}>
            {/* The neighbours are fetched ahead; large pictures further away would fill the phone's memory. */}
            {Math.abs(index - position) < 2 && <ZoomPicture picture={picture} isCurrent={index === position} onTap={onTap} />}
          </div>
        ))}
      </div>
    );
  }
}
