/**
 * Updates the page at once, but at most once per frame. Updates that follow sooner wait for the next frame.
 *
 * An update that scrolls is cheaper before a frame than within `requestAnimationFrame`: its scroll event then belongs to
 * the frame that shows it, instead of causing another one.
 */
export class OncePerFrame {
  private hasUpdated = false;

  /**
   * Returns a function that cancels the update. May be called in layout effects, because the update runs after them.
   * With `mustWait`, it always waits for the next frame.
   */
  run(update: () => void, mustWait: boolean): () => void {
    if (this.hasUpdated || mustWait) {
      const frame = requestAnimationFrame(update);
      return () => cancelAnimationFrame(frame);
    }
    // A task of its own, because the one that added the rows may already have taken long.
    const timer = setTimeout(() => {
      this.hasUpdated = true;
      requestAnimationFrame(() => {
        this.hasUpdated = false;
      });
      update();
    });
    return () => clearTimeout(timer);
  }
}
