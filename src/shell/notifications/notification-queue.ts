import { observableRef } from 'mobx';
import type { ReactNode } from 'react';
import { runNamedAction } from '#core/container/reactions.ts';
import { NotificationTimer } from './notification-timer.ts';

const DEFAULT_LIFETIME = 10_000;

export interface NotificationRequest {
  /** Gives the card's content; `close` ends the notification. */
  readonly renderContent: (close: () => void) => ReactNode;
  /** In ms, from the moment in which it appears. */
  readonly lifeTime?: number;
  /** The card has left the screen. */
  readonly onHidden?: () => void;
}

export interface QueuedNotification {
  readonly id: string;
  readonly content: ReactNode;
  readonly controller: NotificationTimer;
  readonly onHidden?: () => void;
  /** To be called when the card has left the screen: the next one may come. */
  readonly onComponentHidden: () => void;
}

let nextId = 0;

/** Lets notifications appear one at a time, in the order of their arrival. */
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
