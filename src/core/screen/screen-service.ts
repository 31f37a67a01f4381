import { action, actionBound, computed, observable } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenHeight, ScreenWidth } from '#core/modules/view-config.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { isStackedWidth } from './screen-classes.ts';

/** The kind of window the client is in. Narrow until the root has looked. */
export class ScreenService {
  static readonly inject = [$NativeShell] as const;

  readonly dispose = Disposable.fn();

  @observable accessor screenWidth: ScreenWidth = 'S';
  @observable accessor screenHeight: ScreenHeight = 'S';
  /** How a phone is held; a desktop window always stands upright. */
  @observable accessor orientation: 'portrait' | 'landscape' = 'portrait';

  constructor(shell: NativeShell) {
    this.dispose.track(shell.screenOrientation.onChange.sub(type => this.setOrientation(type)));
  }

  @computed get isLandscape(): boolean {
    return this.orientation === 'landscape';
  }

  /** One column: a single view fills the window. */
  @computed get isStackedLayout(): boolean {
    return isStackedWidth(this.screenWidth);
  }

  @computed get isMediumSize(): boolean {
    return this.screenWidth === 'M';
  }

  /** Takes types such as "landscape-primary". */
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
