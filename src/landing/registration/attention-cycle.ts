const turnDuration = 1000;

/**
 * A ref for a row of options. They glow in turn to show that one should be chosen, and stop while the pointer is over
 * them.
 */
export function attentionCycle(row: HTMLElement | null) {
  if (!row) return;
  const options = [...row.querySelectorAll('button')];
  let timer: ReturnType<typeof setTimeout>;

  function glow(position: number) {
    options.forEach((option, place) => {
      option.classList.add('toggling');
      option.classList.toggle('toggling-active', place === position);
    });
    timer = setTimeout(glow, turnDuration, (position + 1) % options.length);
  }

  function stop() {
    clearTimeout(timer);
    for (const option of options) option.classList.remove('toggling', 'toggling-active');
  }

  function resume() {
    clearTimeout(timer);
    timer = setTimeout(glow, turnDuration, 0);
  }

  glow(0);
  row.addEventListener('pointerenter', stop);
  row.addEventListener('pointerleave', resume);
  return () => {
    stop();
    row.removeEventListener('pointerenter', stop);
    row.removeEventListener('pointerleave', resume);
  };
}
