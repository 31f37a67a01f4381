/** The service's time. Tests change `offset` to let tokens expire, or to simulate a client with a wrong clock. */
export class Clock {
  offset = 0;

  now(): number {
    return Date.now() + this.offset;
  }
}

export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const YEAR = 365 * DAY;
