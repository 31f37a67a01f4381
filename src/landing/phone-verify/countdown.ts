import { Cell } from '../common/cell.ts';

interface CountdownOptions {
  /** In ms. */
  duration: number;
  showMinutes?: boolean;
  onDone?: () => void;
}

/** Measures the time by the clock instead of counting ticks, so that it also ends on time if the page was suspended. */
export function createCountdown({ duration, showMinutes = true, onDone }: CountdownOptions) {
  const timerText = new Cell('');
  const done = new Cell(false);
  let timer: ReturnType<typeof setInterval>;

  const stop = () => clearInterval(timer);

  function restart() {
    stop();
    const start = Date.now();
    done.value = false;
    timerText.value = formatCountdown(duration, showMinutes);
    timer = setInterval(() => {
      const left = Math.max(duration - (Date.now() - start), 0);
      timerText.value = formatCountdown(left, showMinutes);
      if (left > 0) return;
      stop();
      done.value = true;
      onDone?.();
    }, 1000);
  }

  restart();
  return { timerText, done, restart, stop };
}

export function formatCountdown(milliseconds: number, showMinutes = true): string {
  const seconds = Math.ceil(milliseconds / 1000);
  const rest = seconds % 60;
  if (!showMinutes) return String(rest);
  return [Math.floor(seconds / 60), rest].map(part => String(part).padStart(2, '0')).join(':');
}
