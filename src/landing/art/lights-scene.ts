/** Blurred lights in the dusk, matching the campfire picture. The background of the first steps on a phone. */
export function drawLightsScene({ width, height }: { width: number; height: number }) {
  const colours = ['#ffc46b', '#ff8f7a', '#ffe2a0', '#b98cf2', '#e58bc0', '#ffb08a'];
  const lights = Array.from({ length: 34 }, (_, index) => {
    // These two factors spread the points evenly without a visible pattern.
    const x = ((index * 0.7549) % 1) * width;
    const y = (0.08 + ((index * 0.5698 + 0.2) % 1) * 0.95) * height;
    const r = (0.05 + ((index * 7) % 11) / 70) * height;
    const colour = colours[index % colours.length];
    const opacity = 0.16 + ((index * 5) % 7) / 16;
    return `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}" stroke="${colour}" stroke-width="${height * 0.01}" fill-opacity="${opacity * 0.7}" stroke-opacity="${opacity}"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
  <defs>
    <linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#2f1d55"/><stop offset=".6" stop-color="#7d4a8c"/><stop offset="1" stop-color="#d97f8c"/></linearGradient>
    <filter id="lens" filterUnits="userSpaceOnUse" x="0" y="0" width="${width}" height="${height}"><feGaussianBlur stdDeviation="${height * 0.007}"/></filter>
  </defs>
  <rect width="${width}" height="${height}" fill="url(#dusk)"/>
  <g filter="url(#lens)" style="mix-blend-mode:screen">${lights.join('')}</g>
</svg>`;
}
