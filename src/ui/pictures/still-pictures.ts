export const reducedMotionQuery = '(prefers-reduced-motion: reduce)';
const ownDrawing = /\.svg$|^data:image\/svg\+xml[^#]*$/;

/**
 * Stops the client's animated pictures for members who have set their device to reduced motion. An SVG inside an
 * `<img>` can't detect this setting, but it can react to its own URL: with "#still" it doesn't move.
 */
export function stopPicturesForReducedMotion(): void {
  const reducedMotion = matchMedia(reducedMotionQuery);
  const stopAnimation = (picture: EventTarget | null) => {
    if (reducedMotion.matches && picture instanceof HTMLImageElement && ownDrawing.test(picture.src))
      picture.src += '#still';
  };
  document.addEventListener('load', event => stopAnimation(event.target), true);
  reducedMotion.addEventListener('change', () => [...document.images].forEach(stopAnimation));
}
