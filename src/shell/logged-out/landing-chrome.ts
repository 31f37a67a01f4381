/** Returns the parts of the page that belong to the landing pages and are hidden by the client. */
const findChrome = () => [document.querySelector('footer'), document.getElementById('marketingSection')];

export function setLandingChromeHidden(hidden = true): void {
  for (const element of findChrome()) if (element) element.style.display = hidden ? 'none' : '';
}
