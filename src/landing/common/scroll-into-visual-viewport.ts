/**
 * A ref for elements that may appear behind an on-screen keyboard. Scrolls the element into view, and restores the
 * scroll position when it is removed.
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
