import { useEffect, useState } from 'react';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** What is left, as 01:02:03. After more than 99 hours there are three digits before the first colon. */
export function formatRemainingTime(milliseconds: number): string {
  const seconds = Math.floor(Math.max(0, milliseconds) / 1000);
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  return parts.map(twoDigits).join(':');
}

/** The time left until then, written anew every second, and whether it is over. */
export function useCountdown(endTimestamp: number): readonly [remaining: string, isOver: boolean] {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return [formatRemainingTime(endTimestamp - now), endTimestamp < now];
}
