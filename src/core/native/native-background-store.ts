/*
 * Keeps the colours that the visible view wants above and below the page, paints them onto the
 * safe area elements and passes the top one to the status bar. Setting a colour has these effects
 * at once, while the observable fields let observers of the two style getters follow along.
 */
import { actionBound, observableRef } from 'mobx';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell, $ScreenService } from '#core/service-ids.ts';
import type { ScreenService } from '../screen/screen-service.ts';

export type BackgroundType = 'light' | 'dark';

interface TopBackground {
  readonly color: string;
  readonly type: BackgroundType;
}

const defaultTop: TopBackground = { color: 'rgb(0, 0, 0)', type: 'dark' };
const defaultBottom = { color: 'rgb(25, 25, 25)' };

/** Delay before the first colour is sent again, in ms. The status bar may not be ready when the client starts. */
const REPEAT_DELAY = 500;

/** Sets the colours above and below the page to match the visible view. The last caller wins. */
export class NativeBackgroundStore {
  static readonly inject = [$ScreenService, $NativeShell] as const;

  @observableRef private accessor top: TopBackground | undefined;
  @observableRef private accessor bottom: { readonly color: string } | undefined;

  private lastStatusBarColor: string | undefined;
  private wasApplied = false;

  constructor(
    private readonly screen: ScreenService,
    private readonly shell: NativeShell,
  ) {}

  get topBackgroundStyle(): TopBackground {
    // The defaults apply outside the stacked layout, but the view's colour is kept and returns
    // with that layout.
    return (this.screen.isStackedLayout && this.top) || defaultTop;
  }

  get bottomBackgroundStyle(): { readonly color: string } {
    return (this.screen.isStackedLayout && this.bottom) || defaultBottom;
  }

  @actionBound setTopBackground(color: string, type: BackgroundType): void {
    this.top = { color, type };
    this.applyTop(this.top);
    // Only the first call schedules a repeat.
    if (this.wasApplied) return;
    this.wasApplied = true;
    // Reads the colour when the timer fires, so a later one isn't overwritten by the first.
    // Nothing is sent if it has been unset by then.
    setTimeout(() => this.top && this.applyTop(this.top, true), REPEAT_DELAY);
  }

  @actionBound setBottomBackground(color: string): void {
    this.bottom = { color };
    paint('safe-area-inset-bottom', color);
  }

  /**
   * Affects only the getter. The page and the status bar keep their colour until the next one is
   * set.
   */
  @actionBound unsetTopBackgroundStyle(): void {
    this.top = undefined;
  }

  @actionBound unsetBottomBackgroundStyle(): void {
    this.bottom = undefined;
  }

  private applyTop({ color, type }: TopBackground, isForced = false): void {
    paint('safe-area-inset-top', color);
    this.shell.statusBar.setStyle(type);
    // Repeated colours are skipped on Android, except for the forced repeat, which exists because
    // the first call may have been lost.
    if (this.shell.platform === 'android' && (isForced || color !== this.lastStatusBarColor)) {
      this.lastStatusBarColor = color;
      this.shell.statusBar.setBackgroundColor(toHexColor(color));
    }
  }
}

function paint(elementId: string, color: string): void {
  const element = document.getElementById(elementId);
  if (element) element.style.backgroundColor = color;
}

/** Converts a CSS colour such as rgb(34, 34, 34) to #222222. Drops the alpha value. */
export function toHexColor(color: string): string {
  if (color.startsWith('#')) return color;
  // Expects whole numbers from 0 to 255. "rgba(34, 34, 34, 0.5)" gives 34, 34, 34, 0 and 5, of
  // which the first three are kept, and 34 becomes "22".
  const channels = color.match(/\d+/g)?.slice(0, 3) ?? [];
  return `#${channels.map(channel => Number(channel).toString(16).padStart(2, '0')).join('')}`;
}
