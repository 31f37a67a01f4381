const lessMotion = '(prefers-reduced-motion: reduce)';
const ownDrawing = /\.svg$|^data:image\/svg\+xml[^#]*$/;

/**
 * Stops the client's animated pictures for members who have set their device to reduced motion. An SVG inside an
 * `<img>` can't detect this setting, but it can react to its own URL: with "#still" it doesn't move.
 */
export function keepPicturesStillIfWished(): void {
  const wish = matchMedia(lessMotion);
  const stopAnimation = (picture: EventTarget | null) => {
    if (wish.matches && picture instanceof HTMLImageElement && ownDrawing.test(picture.src)) picture.src += '#still';
  };
  document.addEventListener('load', event => stopAnimation(event.target), true);
  wish.addEventListener('change', () => [...document.images].forEach(stopAnimation));
}
