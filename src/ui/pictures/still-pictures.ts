const lessMotion = '(prefers-reduced-motion: reduce)';
const ownDrawing = /\.svg$|^data:image\/svg\+xml[^#]*$/;

/**
 * Holds the client's moving pictures still for members who ask their device for less motion. A drawing inside an <img>
 * can't see that wish, but it can see its own address: at "#still" each of them rests.
 */
export function keepPicturesStillIfWished(): void {
  const wish = matchMedia(lessMotion);
  const holdStill = (picture: EventTarget | null) => {
    if (wish.matches && picture instanceof HTMLImageElement && ownDrawing.test(picture.src)) picture.src += '#still';
  };
  document.addEventListener('load', event => holdStill(event.target), true);
  wish.addEventListener('change', () => [...document.images].forEach(holdStill));
}
