/**
 * A ref for something that may appear behind an on-screen keyboard: brings it into view, and the page back to where it
 * was once the element is gone.
 */
export function scrollIntoVisualViewport(element: Element | null) {
  const viewport = window.visualViewport;
  if (!element || !viewport) return;
  const top = window.scrollY;
  if (element.getBoundingClientRect().bottom > viewport.height) {
    element.scrollIntoView({ behavior: 'smooth', block: 'end' });
  }
  return () => window.scrollTo({ top, behavior: 'smooth' });
}
