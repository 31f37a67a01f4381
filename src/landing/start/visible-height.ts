/** Keeps the page above an on-screen keyboard, so that the button under a question can always be reached. */
export function followVisibleHeight() {
  const viewport = window.visualViewport;
  viewport?.addEventListener('resize', () => {
    // Zooming in shows less of the page, but leaves it as high as it was.
    document.documentElement.style.setProperty('--visible-height', `${viewport.height * viewport.scale}px`);
  });
}
