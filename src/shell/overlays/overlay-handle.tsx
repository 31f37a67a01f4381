import type { ReactNode } from 'react';
import type { BindingScope } from '#core/container/binding-scope.ts';
import { ServiceInjector } from '#core/container/service-injector.tsx';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { makeRandomId } from '#core/foundation/make-random-id.ts';
import { $ThisVisibleOverlay } from '../service-ids.ts';

/** How a layer covers the app frames that the native shell draws below the page. */
export type OverlayBackgroundType = 'transparent' | 'opaque';

/** One thing that lies over the views. */
export interface OverlayEntry {
  readonly id: string;
  readonly view: ReactNode;
  /** Tells what it is, for whoever looks for it. */
  readonly tag?: unknown;
  readonly addedAt: number;
  readonly backgroundType: OverlayBackgroundType;
  /** For one that others may come to lie under; else the latest lies on top. */
  readonly zIndex?: number;
  dispose(): void;
}

export interface OverlaySpec {
  readonly view: ReactNode;
  readonly tag?: unknown;
  /** Others close as soon as the member goes somewhere else. */
  readonly keepOnLocationChange?: boolean;
  readonly backgroundType?: OverlayBackgroundType;
}

/** An overlay that code has added. What it shows finds it as `$ThisVisibleOverlay`. */
export class OverlayHandle implements OverlayEntry {
  readonly id = makeRandomId('overlay');
  readonly addedAt = Date.now();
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
