import { flushSync } from 'react-dom';
import type { DragEnd } from '#ui/gestures/drag-gesture.ts';
import { animate } from '#ui/transitions/animate.ts';
import { findPanelAfterSwipe, findSettleMs, limitPanelDrag } from './panel-swipe.ts';
import type { TabsManager } from './tabs-manager.ts';

/** Moves the row of panels: with a CSS transition when a tab is pressed, directly while the finger swipes. */
export class PanelSlide {
  private readonly unsubscribe: () => void;
  private endSettling: (() => void) | undefined;

  constructor(
    private readonly manager: TabsManager,
    private readonly row: HTMLElement,
  ) {
    this.unsubscribe = manager.subscribeForActiveIndexChange(index =>
      row.style.setProperty('--translateX', `${index * -100}%`),
    );
  }

  dispose(): void {
    this.unsubscribe();
  }

  /** Whether moving the row by `dx` px would reveal another panel. */
  hasNeighbour(dx: number): boolean {
    const { activeIndex, panelCount } = this.manager;
    return limitPanelDrag(dx, activeIndex, panelCount) !== 0;
  }

  startDrag(): void {
    this.endSettling?.();
    this.row.classList.add('dragging');
  }

  drag(offset: number): void {
    const { activeIndex, panelCount } = this.manager;
    const distance = limitPanelDrag(offset, activeIndex, panelCount);
    if (distance !== 0) this.manager.willBecomeActive(activeIndex - Math.sign(distance));
    this.row.style.transform = translate(activeIndex, distance);
  }

  release({ dx, offset, speed, isCancel }: DragEnd): void {
    const { activeIndex, panelCount } = this.manager;
    const target = isCancel ? activeIndex : findPanelAfterSwipe(activeIndex, panelCount, dx);
    this.manager.willBecomeActive(target);

    const duration = findSettleMs(target !== activeIndex, offset, this.row.offsetWidth, speed);
    const from = this.row.style.transform;
    this.row.style.transform = translate(target);
    const animation = animate(this.row, { transform: [from, translate(target)] }, { duration, easing: 'ease-out' });
    this.endSettling = () => {
      this.endSettling = undefined;
      animation.cancel();
      this.settleAt(target);
    };
    animation.onfinish = this.endSettling;
  }

  /** Animates the row to the target panel. If the owner of the tabs refuses the change, the row slides back. */
  private settleAt(target: number): void {
    flushSync(() => this.manager.setTabActive(target));
    // Forces a style recalculation, so that the transition starts at the current position.
    void getComputedStyle(this.row).transform;
    this.row.classList.remove('dragging');
    this.row.style.transform = '';
    if (this.manager.isActive(target)) this.manager.animationDone();
  }
}

const translate = (index: number, distance = 0) => `translateX(calc(${index * -100}% + ${distance}px))`;
