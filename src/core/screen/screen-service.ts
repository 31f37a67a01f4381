import { action, actionBound, computed, observable } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenHeight, ScreenWidth } from '#core/modules/view-config.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { isStackedWidth } from './screen-classes.ts';

/** The size class and orientation of the window. It counts as narrow until it has been measured. */
export class ScreenService {
  static readonly inject = [$NativeShell] as const;

  readonly dispose = Disposable.fn();

  @observable accessor screenWidth: ScreenWidth = 'S';
  @observable accessor screenHeight: ScreenHeight = 'S';
  /** The orientation of a phone. Always "portrait" on desktops. */
  @observable accessor orientation: 'portrait' | 'landscape' = 'portrait';

  constructor(shell: NativeShell) {
    this.dispose.track(shell.screenOrientation.onChange.sub(type => this.setOrientation(type)));
  }

  @computed get isLandscape(): boolean {
    return this.orientation === 'landscape';
  }

  /** Whether the window only has room for a single view. */
  @computed get isStackedLayout(): boolean {
    return isStackedWidth(this.screenWidth);
  }

  @computed get isMediumSize(): boolean {
    return this.screenWidth === 'M';
  }

  /** Accepts types such as "landscape-primary". */
  @action('set orientation') setOrientation(type: string): void {
    this.orientation = type.includes('landscape') ? 'landscape' : 'portrait';
  }

  @actionBound setScreenWidth(width: ScreenWidth): void {
    this.screenWidth = width;
  }

  @actionBound setScreenHeight(height: ScreenHeight): void {
    this.screenHeight = height;
  }
}
