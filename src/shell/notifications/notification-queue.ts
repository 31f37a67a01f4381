import { observableRef } from 'mobx';
import type { ReactNode } from 'react';
import { runNamedAction } from '#core/container/reactions.ts';
import { NotificationTimer } from './notification-timer.ts';

const DEFAULT_LIFETIME = 10_000;

export interface NotificationRequest {
  /** Returns the content of the card. `close` removes the notification. */
  readonly renderContent: (close: () => void) => ReactNode;
  /** Time from the moment in which the card appears, in ms. */
  readonly lifeTime?: number;
  /** Called when the card has left the screen. */
  readonly onHidden?: () => void;
}

export interface QueuedNotification {
  readonly id: string;
  readonly content: ReactNode;
  readonly controller: NotificationTimer;
  readonly onHidden?: () => void;
  /** Must be called when the card has left the screen, so that the next one can appear. */
  readonly onComponentHidden: () => void;
}

let nextId = 0;

/** Shows notifications one at a time, in the order in which they were added. */
export class NotificationQueue {
  @observableRef accessor current: QueuedNotification | undefined;

  private readonly waiting: QueuedNotification[] = [];

  readonly dispose = () => {
    this.waiting.length = 0;
    this.current?.controller.close();
  };

  add({ renderContent, lifeTime, onHidden }: NotificationRequest): QueuedNotification {
    const controller = new NotificationTimer(lifeTime || DEFAULT_LIFETIME);
    const notification: QueuedNotification = {
      id: String(nextId++),
      content: renderContent(controller.close),
      controller,
      onHidden,
      onComponentHidden: () => {
        if (notification !== this.current) return;
        this.showNext();
        onHidden?.();
      },
    };
    this.waiting.push(notification);
    if (!this.current) this.showNext();
    return notification;
  }

  private showNext(): void {
    let next = this.waiting.shift();
    while (next?.controller.closed) {
      next.onHidden?.();
      next = this.waiting.shift();
    }
    runNamedAction('Update current notification', () => {
      this.current = next;
    });
    next?.controller.startTimeout();
  }
}
