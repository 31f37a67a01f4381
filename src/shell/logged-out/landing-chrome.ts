/** Parts of the host page that belong to the landing pages and make room for the client. */
const findChrome = () => [document.querySelector('footer'), document.getElementById('marketingSection')];

export function setLandingChromeHidden(hidden = true): void {
  for (const element of findChrome()) if (element) element.style.display = hidden ? 'none' : '';
}
