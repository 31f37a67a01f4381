/** Limits the page to the area above an on-screen keyboard, so that the button below a question stays visible. */
export function followVisibleHeight() {
  const viewport = window.visualViewport;
  viewport?.addEventListener('resize', () => {
    // Multiplied by the scale, so that zooming in doesn't shrink the page.
    document.documentElement.style.setProperty('--visible-height', `${viewport.height * viewport.scale}px`);
  });
}
