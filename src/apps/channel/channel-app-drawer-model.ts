/*
 * Turns the chat's room, the active app, the keyboard and the member's drags into a drawer state,
 * a position and a page height. The animation service holds the state, and the motion object moves
 * the element. A change of state sets isMoving and starts a slide; shortly after the arrival
 * isMoving is cleared, and the watcher of the room then calls settle to measure again. A drag
 * holds the edge until finishDrag picks the next state. The watchers need the mounted component
 * and stop with dispose.
 */
import { action, computed, computedStruct, observable } from 'mobx';
import { $ActiveChannelService } from '#channel/service-ids.ts';
import { props } from '#core/container/dependencies.ts';
import { watchTruthy, watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import type { NavBarService } from '#shell/navigation/nav-bar-service.ts';
import { $NavBarService } from '#shell/navigation/service-ids.ts';
import { bottomNavBarHeight } from '#shell/navigation/sizes.ts';
import type { DragEnd } from '#ui/gestures/drag-gesture.ts';
import { titleBarHeight } from '#ui/router/title-bar.tsx';
import type { ColorRecord } from '#ui/theme/color.ts';
import { $ChannelAppViewer, $ChannelAppViewerAnimationService } from '../service-ids.ts';
import type { ChannelAppViewer } from '../viewers/channel-app-viewer.ts';
import type { ChannelAppViewerAnimationService } from './channel-app-viewer-animation-service.ts';
import { appDrawerBarHeight, type DrawerArea, drawerHeightFraction } from './drawer-geometry.ts';
import { DrawerMotion } from './drawer-motion.ts';
import { type AppDrawerState, chatHeightAfterStep, stateAfterDrag, stateAfterToggle } from './drawer-steps.ts';

export interface ChannelAppDrawerProps extends DrawerArea {
  backgroundColor: ColorRecord;
  highlightColor: ColorRecord;
}

interface OpenDrawerProps extends ChannelAppDrawerProps {
  startMinimized: boolean;
}

const MIN_PAGE_HEIGHT = 64;

/** The bottom bar needs as long as the drawer for its transition, and the chat is measured shortly afterwards. */
const SETTLE_DELAY_MS = 100;

/** Decides the size of the drawer, and starts its transitions. */
export class ChannelAppDrawerModel {
  static readonly inject = [
    props,
    $ChannelAppViewer,
    $ChannelAppViewerAnimationService,
    $ActiveChannelService,
    $NavBarService,
    $KeyboardService,
  ] as const;

  readonly dispose = Disposable.fn();
  readonly motion = new DrawerMotion();

  /**
   * The height of the apps' pages, in px. It changes once per resize and never during a transition, because games lay
   * themselves out again each time.
   */
  @observable accessor pageHeight = 0;
  @observable accessor previousState: AppDrawerState = 'minimized';

  @observable private accessor isMoving = false;
  private heldAt: number | undefined;
  private settling = Disposable.empty;

  constructor(
    private readonly props: OpenDrawerProps,
    private readonly viewer: ChannelAppViewer,
    private readonly animation: ChannelAppViewerAnimationService,
    private readonly channels: Pick<ServiceOf<typeof $ActiveChannelService>, 'activeChannel'>,
    private readonly navBar: NavBarService,
    private readonly keyboard: KeyboardService,
  ) {}

  componentDidMount(): void {
    this.dispose.track(
      watchValue(
        { name: 'Open the drawer of a channel', fireImmediately: true },
        () => this.channels.activeChannel?.id,
        () => this.start(),
      ),
    );
    // The two sides are equal in two cases: an app exists while the drawer is hidden, or none
    // exists while it is open. Toggling leads to 'split' or 'hidden', which makes them differ
    // again.
    this.dispose.track(
      watchTruthy(
        { name: 'Open the drawer for the first app, and close it after the last one', fireImmediately: true },
        () => this.hasApp === (this.state === 'hidden'),
        () => this.toggle(),
      ),
    );
    this.dispose.track(
      watchValue(
        { name: 'Resize the drawer to the height of the app' },
        () => this.viewer.activeApp?.displayHeight,
        () => {
          // A slide would pull the drawer away from the finger. finishDrag later slides to a
          // height computed from the app that is active then.
          if (this.heldAt === undefined) this.slide();
        },
      ),
    );
    this.dispose.track(
      watchValue(
        { name: 'Resize the drawer with the chat' },
        () => this.room,
        ({ isMoving }) => {
          // The room includes isMoving, so the end of a transition also arrives here, even if the
          // chat kept its size.
          if (!isMoving) this.settle();
        },
      ),
    );
    this.dispose.track(() => {
      this.settling.dispose();
      this.animation.setState('hidden');
    });
  }

  get state(): AppDrawerState {
    return this.animation.state;
  }

  /** Identifies the drawer's current position and size. Undefined during a transition. */
  @computed get restingPlace(): string | undefined {
    const { maxWidth, maxHeight } = this.props;
    return this.isMoving ? undefined : [this.state, this.page.height, maxWidth, maxHeight].join();
  }

  @computed get isGone(): boolean {
    return this.state === 'hidden' && !this.isMoving;
  }

  /** True when the full drawer has replaced the title bar. Presses there then go to the game. */
  @computed get hasReplacedTitleBar(): boolean {
    return this.state === 'full' && !this.isMoving;
  }

  /** The space available for apps. The keyboard covers a part of it in full size. */
  get page(): { width: number; height: number } {
    return { width: this.props.maxWidth, height: this.pageHeight - this.coveredHeight };
  }

  toggle(): void {
    this.setState(this.hasApp ? stateAfterToggle(this.state, this.previousState) : 'hidden');
  }

  startDrag(): void {
    this.startMoving();
    this.heldAt = this.motion.catch();
  }

  /**
   * Offsets count from the start of the drag. With heldAt 300 in a chat of 600 px, -290 gives 10
   * and is raised to 32, while 400 gives 700 and is lowered to 600.
   */
  drag(offset: number): void {
    if (this.heldAt === undefined) return;
    this.motion.put(Math.min(Math.max(appDrawerBarHeight, this.heldAt + offset), this.props.maxHeight));
  }

  finishDrag({ dy: distance, duration, isCancel }: DragEnd): void {
    this.heldAt = undefined;
    const height = this.motion.catch();
    const heightOf = (state: AppDrawerState) => this.getHeight(state);
    const next = isCancel ? this.state : stateAfterDrag(this.state, { distance, duration, height }, heightOf);
    if (next === this.state) this.slide();
    else this.setState(next);
  }

  /**
   * One action, so that observers don't see the new state while isMoving is still false. Otherwise
   * 'full' would count as having replaced the title bar before the slide.
   */
  @action('Set the size of the drawer') setState(state: AppDrawerState, previousState = this.state): void {
    const { isBottom } = this.navBar;
    // Must run before animation.setState, because this.state is the starting point here. The props
    // still hold the old height: going from 'split' to 'full' in a chat of 600 px above a bottom
    // bar of 50 px aims at 650.
    const chatHeight = chatHeightAfterStep(this.state, state, this.props.maxHeight, isBottom ? bottomNavBarHeight : 0);
    this.previousState = previousState;
    this.animation.setState(state);
    this.slide(chatHeight);
    if (state === 'minimized') blurActiveElement(); // otherwise the game would still receive key presses
  }

  @computed private get coveredHeight(): number {
    const { coveredHeight } = this.keyboard;
    // The drawer's bar and the space below the chat take up part of the keyboard's height: 300 px
    // covered, with 50 px below the chat, leaves 300 - 32 - 50 = 218 px to subtract from the page.
    if (coveredHeight === 0 || !this.hasReplacedTitleBar) return 0;
    return Math.max(0, coveredHeight - appDrawerBarHeight - this.motion.getRoomBelow());
  }

  @computed private get hasApp(): boolean {
    return this.viewer.activeApp !== undefined;
  }

  @computedStruct private get room() {
    const { maxWidth, maxHeight, maxSplitViewPercentage } = this.props;
    return { maxWidth, maxHeight, maxSplitViewPercentage, isMoving: this.isMoving };
  }

  /**
   * With 'minimized' as the previous state, the next toggle from 'split' goes up to 'full',
   * whatever size the drawer had in the last channel.
   */
  private start(): void {
    const firstState = this.props.startMinimized ? 'minimized' : 'split';
    this.setState(this.hasApp ? firstState : 'hidden', 'minimized');
  }

  @action private startMoving(): void {
    // A pending timeout of the previous slide would otherwise clear isMoving in the middle of the
    // new movement.
    this.settling.dispose();
    this.isMoving = true;
  }

  @action private slide(chatHeight?: number): void {
    this.startMoving();
    // Growing pages get their new height before the slide, and shrinking ones keep the old height
    // until settle, so the pages fill the drawer on the way.
    this.pageHeight = Math.max(this.pageHeight, this.getPageHeight(chatHeight));
    this.motion.slideTo(this.getHeight(this.state, chatHeight), () => {
      this.settling = disposableTimeout(SETTLE_DELAY_MS, () => this.stopMoving());
    });
  }

  @action private stopMoving(): void {
    this.isMoving = false;
  }

  @action private settle(): void {
    this.pageHeight = this.getPageHeight();
    this.motion.put(this.getHeight(this.state));
  }

  /**
   * The factor and the area need the same height. A minimized drawer in a chat of 720 px is 32 /
   * 720 * 720 = 32 px high; dividing by an old height of 600 would give 38.
   */
  private getHeight(state: AppDrawerState, maxHeight = this.props.maxHeight): number {
    // rounded, because a fraction of a pixel would leave a visible line between the bar and the title bar
    return Math.round(maxHeight * drawerHeightFraction(state, { ...this.props, maxHeight }, this.viewer.activeApp));
  }

  /** A minimized drawer keeps the height of its pages. A full drawer also covers the title bar. */
  private getPageHeight(chatHeight?: number): number {
    // A drawer that is minimized before it had any pages gets those of the split size: with a
    // share of 0.55 and no app height, 600 px give 330, and 298 without the bar.
    const { state, pageHeight } = this;
    if (state === 'hidden') return 0;
    if (state === 'minimized' && pageHeight > 0) return pageHeight;
    const [size, roomAbove] = state === 'full' ? (['full', titleBarHeight] as const) : (['split', 0] as const);
    return Math.max(MIN_PAGE_HEIGHT, this.getHeight(size, chatHeight) + roomAbove - appDrawerBarHeight);
  }
}
