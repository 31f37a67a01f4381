/*
 * Serves the pages of apps as single HTML documents with styles, fonts and script written into
 * them. `sendAppPage` looks up the plan of an app by its path, draws the visible parts as HTML,
 * and embeds the signals as JSON, which the script reads from the element `plan`. Styles and
 * script are read once when the module loads, so changes to them need a restart.
 */
import { readFileSync } from 'node:fs';
import { userPageHeaders } from '../../scripts/build/site-headers.ts';
import { entryOf } from '../community/entry-of.ts';
import { type AppCard, appPlans } from '../seed/apps.ts';
import { escapeHtml, type Visit } from './http.ts';

/**
 * Resolves the name relative to this module, so the working directory doesn't matter.
 */
const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8');
/** Included in the page, because a sandboxed page can't load fonts. */
const fontFaces = [
  ['Dosis', 'dosis', 700],
  ['Source Sans Pro', 'source-sans-pro', 400],
  ['Source Sans Pro', 'source-sans-pro', 700],
].map(([family, name, weight]) => {
  // Finds the font within the installed package, wherever that is located.
  const file = new URL(import.meta.resolve(`@fontsource/${name}/files/${name}-latin-${weight}-normal.woff2`));
  const source = `data:font/woff2;base64,${readFileSync(file, 'base64')}`;
  return `@font-face { font-family: "${family}"; font-weight: ${weight}; src: url("${source}"); }`;
});
const styles = [...fontFaces, read('app-page.css')].join('\n');
const script = read('app-page.js');

const looks: Readonly<Record<string, string>> = {
  AppDisplayHeaderbar: 'flat',
  AppDisplayChannelBackground: 'behind',
};

const pageHeaders = { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' };

/** A page that attacks the client. It can only be opened with an event sent by the control door. */
export function sendHostilePage({ response }: Visit): void {
  response.writeHead(200, { ...pageHeaders, ...userPageHeaders });
  response.end(read('hostile-page.html'));
}

/** Sends the page of an app. Its script is `app-page.js`. */
export function sendAppPage({ response, url }: Visit): void {
  const plan = entryOf(appPlans, url.pathname.replace('/apps/', ''));
  if (!plan) return void response.writeHead(404).end();
  const { title, text, fields = [], buttons = [], cards = [], atStart = [], firstDayText, screens } = plan;
  // Cards are numbered after the buttons because `actions` lists them in that order. With two
  // buttons, the first card has index 2.
  const drawCard = ({ title, text, picture }: AppCard, index: number) =>
    `<button data-index="${buttons.length + index}"><img src="/pics/${encodeURI(picture)}" alt=""><b>${escapeHtml(title)}</b><span>${escapeHtml(text)}</span></button>`;
  const data = { actions: [...buttons, ...cards].map(({ signals }) => signals), atStart, firstDayText, screens };
  // Pages of user apps get additional headers. For others the spread adds nothing.
  response.writeHead(200, { ...pageHeaders, ...(plan.isUserApp && userPageHeaders) });
  response.end(`<!doctype html>
<html lang="de" data-state="active">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${styles}</style>
<script>
  // Sets the background before the client sends its colours.
  document.documentElement.style.setProperty('--ground', new URLSearchParams(location.search).get('bg') ?? '#fff');
</script>
<body class="${looks[plan.display.__typename] ?? ''}">
<button id="leave" aria-label="Ansicht schließen" hidden>✕</button>
<h1>${escapeHtml(title)}</h1>
<p role="status">${escapeHtml(text)}</p>
<img id="picture" alt="" hidden>
${cards.length > 0 ? `<main>${cards.map(drawCard).join('')}</main>` : ''}
<form onsubmit="return false">
${fields.map(({ label, type = 'text' }) => `<label>${escapeHtml(label)}<input type="${type}" autocomplete="off"></label>`).join('')}
${buttons.map(({ label }, index) => `<button data-index="${index}">${escapeHtml(label)}</button>`).join('')}
</form>
<script type="application/json" id="plan">${JSON.stringify(data).replaceAll('<', '\\u003c')}</script>
<script type="module">${script}</script>
`);
}
