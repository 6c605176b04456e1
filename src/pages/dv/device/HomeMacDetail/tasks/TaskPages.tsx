import { Component, createRef } from 'preact';
import { scrollerOf } from '@/core_kit/scrollerOf';
import { DvTabBarView } from '@/ui_kit/DvTabBar/DvTabBarView';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { TaskPage } from './TaskPage';
import { TaskStrip } from './TaskStrip';
import style from './TaskPages.module.css';

/** The tasks in production, a page each: a tap on a tab or a swipe leads from one to the other. It scrolls with what is around it. */
export class TaskPages extends Component<{ controller: HomeMacDetailController }> {
  private readonly whole = createRef<HTMLDivElement>();
  private index = 0;
  /** How far down the user was on each page. */
  private readonly depths: number[] = [];

  /** What scrolls, and how far it does until the tabs have reached the top. */
  private get scroller() {
    const whole = this.whole.current!;
    const scroller = scrollerOf(whole);
    return { scroller, top: whole.getBoundingClientRect().top - scroller.getBoundingClientRect().top + scroller.scrollTop };
  }

  private readonly choose = (index: number) => {
    const { scroller, top } = this.scroller;
    this.depths[this.index] = scroller.scrollTop - top;
    this.props.controller.onPageChange(index);
  };

  override componentDidUpdate() {
    const { currentIndex } = this.props.controller;
    if (currentIndex === this.index) return;
    this.index = currentIndex;
    const { scroller, top } = this.scroller;
    const depth = Math.max(0, this.depths[currentIndex] ?? 0);
    if (depth || scroller.scrollTop > top) scroller.scrollTop = top + depth;
  }

  override render({ controller }: this['props']) {
    const { tasks, currentIndex, isNoWorkTask } = controller;
    return (
      <div ref={this.whole} class={style.whole}>
        {!isNoWorkTask && <TaskStrip controller={controller} onChoose={this.choose} />}
        {tasks.length > 1 ? (
          <DvTabBarView value={currentIndex} onChange={this.choose}>
            {tasks.map((task, i) => (
              <div key={i} hidden={i !== currentIndex}>
                <TaskPage controller={controller} task={task} />
              </div>
            ))}
          </DvTabBarView>
        ) : (
          tasks.map((task) => <TaskPage controller={controller} task={task} />)
        )}
      </div>
    );
  }
}
