import { Component, type TargetedPointerEvent } from 'preact';
import style from './DvPieChart.module.css';

interface Slice {
  label: string;
  color: string;
  value: number;
}

interface Props {
  /** What the whole is, for those who cannot see it. */
  label: string;
  slices: Slice[];
  radius?: number;
  innerRadius?: number;
}

interface State {
  selected?: number;
  /** In degrees, from where the first slice begins at the top. */
  turned: number;
  /** A finger holds it. */
  isHeld: boolean;
}

/** Between two slices, in design pixels. */
const gap = 2;
/** So long goes a ring on that was let go while it turned, in milliseconds. */
const swing = 300;

/** A ring in which each slice has its share. A tap makes one stand out; a drag to the side turns the ring. */
export class DvPieChart extends Component<Props, State> {
  override state: State = { turned: 0, isHeld: false };
  private last?: { angle: number; time: number; speed: number };
  /** The end of a drag is no tap. */
  private hasTurned = false;

  private readonly turn = (event: TargetedPointerEvent<SVGSVGElement>) => {
    const { currentTarget: ring, clientX, clientY, timeStamp: time, type, buttons } = event;
    const { left, top, width, height } = ring.getBoundingClientRect();
    const angle = (Math.atan2(clientY - top - height / 2, clientX - left - width / 2) * 180) / Math.PI;
    const { last } = this;
    if (type === 'pointerdown' || !last || !buttons) {
      this.hasTurned = false;
      this.last = { angle, time, speed: 0 };
      return;
    }
    const way = ((angle - last.angle + 540) % 360) - 180; // the short way round
    if (!this.state.isHeld && Math.abs(way) < 4) return; // a tap trembles
    this.hasTurned = true;
    this.last = { angle, time, speed: way / Math.max(1, time - last.time) };
    this.setState(({ turned }) => ({ turned: turned + way, isHeld: true }));
  };

  private readonly letGo = () => {
    const speed = this.last?.speed ?? 0;
    this.last = undefined;
    if (this.state.isHeld) this.setState(({ turned }) => ({ turned: turned + speed * swing, isHeld: false }));
  };

  override render({ label, slices, radius = 42, innerRadius = 28 }: Props, { selected, turned, isHeld }: State) {
    const sum = slices.reduce((total, { value }) => total + value, 0);
    const size = 2 * radius;
    const middle = (radius + innerRadius) / 2;
    const length = 2 * Math.PI * middle;
    let end = 0;
    return (
      <svg
        role="group"
        aria-label={label}
        class={style.ring}
        viewBox={`0 0 ${size} ${size}`}
        style={{ width: `${size / 100}rem`, transform: `rotate(${turned}deg)`, transition: isHeld ? 'none' : '' }}
        onPointerDown={this.turn}
        onPointerMove={this.turn}
        onPointerUp={this.letGo}
        onPointerLeave={this.letGo}
        onPointerCancel={this.letGo}
      >
        {slices.map(({ label: name, color, value }, i) => {
          if (!value) return null;
          const share = value / sum;
          const start = end;
          end += share;
          const visible = share === 1 ? length : Math.max(0.5, share * length - gap);
          const select = () => this.setState({ selected: selected === i ? undefined : i });
          return (
            <circle
              key={i}
              role="button"
              tabindex={0} // in SVG, capitals count
              aria-label={`${name} ${Math.round(share * 1000) / 10}%`}
              aria-pressed={selected === i}
              class={style.slice}
              cx={radius}
              cy={radius}
              r={middle}
              stroke={color}
              stroke-width={radius - innerRadius + (selected === i ? 6 : 0)}
              stroke-dasharray={`${visible} ${length}`}
              transform={`rotate(${start * 360 - 90} ${radius} ${radius})`}
              onClick={() => this.hasTurned || select()}
              onKeyDown={(event) => {
                if (event.key !== 'Enter' && event.key !== ' ') return;
                event.preventDefault(); // the page does not scroll
                select();
              }}
            />
          );
        })}
      </svg>
    );
  }
}
