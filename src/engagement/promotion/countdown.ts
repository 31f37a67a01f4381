import { useEffect, useState } from 'react';

type CountdownFormat = 'hh:mm:ss' | 'mm:ss';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats a duration like 01:02:03 or 62:03. The first part has as many digits as it needs. */
export function formatRemainingTime(milliseconds: number, format: CountdownFormat = 'hh:mm:ss'): string {
  const seconds = Math.floor(Math.max(0, milliseconds) / 1000);
  const minutes = Math.floor(seconds / 60);
  const parts = format === 'mm:ss' ? [minutes] : [Math.floor(minutes / 60), minutes % 60];
  return [...parts, seconds % 60].map(twoDigits).join(':');
}

/** Returns the time left, updated every second, and whether it is over. */
export function useCountdown(
  endTimestamp: number,
  format?: CountdownFormat,
): readonly [remaining: string, isOver: boolean] {
  const now = useNow(1000);
  return [formatRemainingTime(endTimestamp - now, format), endTimestamp < now];
}

/** Returns the current time, and renders the component again after each interval (in ms). */
export function useNow(interval: number): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), interval);
    return () => clearInterval(timer);
  }, [interval]);
  return now;
}
