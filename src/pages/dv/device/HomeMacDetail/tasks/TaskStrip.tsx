/*
 * Draws a numbered tab for each task, with ProcessLink beside them. A tap just reports its index
 * through onChoose; the selected tab is read from the controller, and once that has changed,
 * componentDidUpdate scrolls the strip.
 */
import { Component, createRef } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { ProcessLink } from './ProcessLink';
import style from './TaskStrip.module.css';

interface Props {
  controller: HomeMacDetailController;
  onChoose: (index: number) => void;
}

/** The tabs of the tasks, which overlap a little. */
export class TaskStrip extends Component<Props> {
  private readonly tabs = createRef<HTMLDivElement>();
  private index = 0;

  /** Brings the tab of the current task into view, with two of its neighbours before it. */
  override componentDidUpdate() {
    const { currentIndex, tasks } = this.props.controller;
    // Redraws that leave the index alone stop here, or each of them would undo the user's own
    // scrolling of the strip.
    if (currentIndex === this.index) return;
    this.index = currentIndex;
    const tabs = this.tabs.current!;
    const [first, second] = tabs.children as unknown as HTMLElement[];
    // Counts the tabs to scroll past. With 10 tasks, index 1 gives 0, index 5 gives 3, and index 9
    // is held at 5.5.
    const before = Math.max(0, Math.min(currentIndex - 2, tasks.length - 4.5));
    if (tasks.length > 4) tabs.scrollLeft = before * (second!.offsetLeft - first!.offsetLeft);
  }

  /**
   * Earlier tabs lie over later ones, and the current one over all: with the third of four
   * selected, the z-indexes are 3, 2, 4 and 0.
   */
  override render({ controller, onChoose }: Props) {
    const { tasks, currentIndex } = controller;
    return (
      <div class={style.strip}>
        <div ref={this.tabs} role="tablist" class={style.tabs}>
          {tasks.map((_, i) => (
            <DvInkWell
              key={i}
              role="tab"
              aria-selected={i === currentIndex}
              class={style.tab}
              style={{ zIndex: i === currentIndex ? tasks.length : tasks.length - 1 - i }}
              onTap={() => onChoose(i)}
            >
              {phrase(S.loaded.task_label, String(i + 1))}
            </DvInkWell>
          ))}
        </div>
        <ProcessLink controller={controller} />
      </div>
    );
  }
}
