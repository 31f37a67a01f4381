/** The community's own time. Moving it ends tokens and locks, and makes clients see that their clock is off. */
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
