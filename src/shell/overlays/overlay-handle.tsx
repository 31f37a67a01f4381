import type { ReactNode } from 'react';
import type { BindingScope } from '#core/container/binding-scope.ts';
import { ServiceInjector } from '#core/container/service-injector.tsx';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { makeRandomId } from '#core/foundation/make-random-id.ts';
import { $ThisVisibleOverlay } from '../service-ids.ts';
import { readOverlayClock } from './overlay-clock.ts';

/** How an overlay covers the app frames that the native app draws below the page. */
export type OverlayBackgroundType = 'transparent' | 'opaque';

/** A layer above the views. */
export interface OverlayEntry {
  readonly id: string;
  readonly view: ReactNode;
  /** Identifies the overlay for `findOverlay`. */
  readonly tag?: unknown;
  readonly addedAt: number;
  readonly backgroundType: OverlayBackgroundType;
  /** Sets a fixed order. By default the latest overlay is on top. */
  readonly zIndex?: number;
  dispose(): void;
}

export interface OverlaySpec {
  readonly view: ReactNode;
  readonly tag?: unknown;
  /** Keeps the overlay open when the member opens another view. */
  readonly keepOnLocationChange?: boolean;
  readonly backgroundType?: OverlayBackgroundType;
}

/** An overlay opened by code. Its content can access it as `$ThisVisibleOverlay`. */
export class OverlayHandle implements OverlayEntry {
  readonly id = makeRandomId('overlay');
  readonly addedAt = readOverlayClock();
  readonly view: ReactNode;
  readonly tag: unknown;
  readonly keepOnLocationChange: boolean;
  readonly backgroundType: OverlayBackgroundType;

  private readonly closedEmitter = new EventEmitter();
  readonly onClosedEvent = this.closedEmitter.asEvent();
  readonly onClosed: Promise<void> = this.closedEmitter.waitOne();
  private isClosed = false;

  constructor({ view, tag, keepOnLocationChange = false, backgroundType = 'transparent' }: OverlaySpec) {
    const registerServices = (scope: BindingScope) => scope.bind($ThisVisibleOverlay).toConstant(this);
    this.view = <ServiceInjector registerServices={registerServices}>{view}</ServiceInjector>;
    this.tag = tag;
    this.keepOnLocationChange = keepOnLocationChange;
    this.backgroundType = backgroundType;
  }

  dispose = (): void => {
    if (this.isClosed) return;
    this.isClosed = true;
    this.closedEmitter.emit();
  };
}
