import { entryOf } from '../community/entry-of.ts';
import { type AppCard, appPlans } from '../seed/apps.ts';
import { escapeHtml, type Visit } from './http.ts';

/** A page as the client shows it in a frame: it greets the client, learns its colours, and reports what is pressed. */
export function sendAppPage({ response, url }: Visit): void {
  const plan = entryOf(appPlans, url.pathname.replace('/apps/', ''));
  if (!plan) return void response.writeHead(404).end();
  const { title, text, fields = [], buttons = [], cards = [], atStart = [] } = plan;
  const drawCard = ({ title, text, picture }: AppCard, index: number) =>
    `<button data-index="${buttons.length + index}"><img src="/pics/${encodeURI(picture)}" alt=""><b>${escapeHtml(title)}</b><span>${escapeHtml(text)}</span></button>`;
  const isFlat = plan.display.__typename === 'AppDisplayHeaderbar';
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' });
  response.end(`<!doctype html>
<html lang="de">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  :root { --ground: #fff; --ink: #3b2b41; --accent: #8a4fd0 }
  .dark { --ground: #2d2b31; --ink: #eee7f3 }
  body { margin: 0; min-height: 100vh; box-sizing: border-box; padding: ${isFlat ? '.75rem 1rem' : '1.5rem'}; font: 1rem/1.5 "Source Sans Pro", system-ui, sans-serif; color: var(--ink); background: var(--ground) }
  h1 { margin: 0 0 .5rem; font-size: ${isFlat ? '1rem' : '1.4rem'} }
  p { margin: 0 0 1rem; max-width: 32rem }
  form { display: flex; flex-wrap: wrap; gap: .6rem }
  label { flex: 1 1 100%; max-width: 24rem; font-size: .85rem; font-weight: 600 }
  input { display: block; width: 100%; box-sizing: border-box; margin-top: .2rem; padding: .6rem .7rem; font: inherit; border: 1px solid #b6abc4; border-radius: .5rem; color: inherit; background: transparent }
  button + button { color: var(--accent); background: transparent; box-shadow: inset 0 0 0 1px var(--accent) }
  main { display: grid; grid-template-columns: repeat(auto-fill, minmax(9.5rem, 1fr)); gap: .8rem; margin-bottom: 1.2rem }
  main button { display: flex; flex-direction: column; gap: .2rem; padding: 0 0 .8rem; overflow: hidden; text-align: left; font-weight: 400; font-size: .85rem; line-height: 1.3; color: inherit; background: rgb(128 100 150 / .1); border-radius: .8rem; box-shadow: none }
  main img { width: 100%; height: 6rem; object-fit: cover } main img[src*=smileys] { object-fit: contain; padding: 1rem 0; box-sizing: border-box }
  main b, main span { padding: 0 .8rem } main b { font-size: 1rem }
  #leave { position: fixed; top: 1rem; right: 1rem; width: 2.4rem; padding: 0; line-height: 2.4rem }
  .flat { display: flex; align-items: center; gap: 1rem } .flat h1, .flat p { margin: 0 }
  button { padding: .6rem 1.1rem; font: inherit; font-weight: 600; color: #fff; background: var(--accent); border: 0; border-radius: 999px; cursor: pointer }
</style>
<script>
  const lieOn = ground => ground && document.documentElement.style.setProperty('--ground', ground);
  lieOn(new URLSearchParams(location.search).get('bg')); // before the client's colours come
</script>
<body${isFlat ? ' class="flat"' : ''}>
<button id="leave" aria-label="Ansicht schließen" hidden>✕</button>
<h1>${escapeHtml(title)}</h1>
<p role="status">${escapeHtml(text)}</p>
${cards.length > 0 ? `<main>${cards.map(drawCard).join('')}</main>` : ''}
<form onsubmit="return false">
${fields.map(({ label, type = 'text' }) => `<label>${escapeHtml(label)}<input type="${type}" autocomplete="off"></label>`).join('')}
${buttons.map(({ label }, index) => `<button data-index="${index}">${escapeHtml(label)}</button>`).join('')}
</form>
<script type="application/json" id="plan">${JSON.stringify({ actions: [...buttons, ...cards].map(({ signals }) => signals), atStart }).replaceAll('<', '\\u003c')}</script>
<script>
  const { actions, atStart } = JSON.parse(document.getElementById('plan').textContent);
  const own = Math.random().toString(36).slice(2);
  const appId = location.pathname.split('/').pop();
  const presentDialog = text => {
    post({ command: 'sendEventToClient', key: 'OVERLAY_MOUNT', data: '{"type":"OVERLAY_MOUNT"}' });
    const close = () => post({ command: 'sendEventToClient', key: 'OVERLAY_UNMOUNT', data: '{"type":"OVERLAY_UNMOUNT"}' });
    parent.frames['system-app-overlay-presenter']?.present(appId, text, close);
  };
  const post = message => parent?.postMessage(JSON.stringify({ securityIdFromApp: own, ...message }), '*');
  const style = ({ theme, accentColor, contentBg }) => {
    document.documentElement.className = theme;
    lieOn(contentBg);
    if (accentColor) document.documentElement.style.setProperty('--accent', accentColor);
  };
  const leave = document.getElementById('leave');
  leave.onclick = () => post({ command: 'sendEventToClient', key: 'CLOSE_APP', data: '{"type":"CLOSE_APP"}' });
  addEventListener('message', event => {
    if (event.source !== parent || typeof event.data !== 'string') return;
    const message = JSON.parse(event.data);
    if (message.command === 'initBridge') {
      style(message.context ?? {});
      leave.hidden = !message.context?.showCloseButton;
      post({ command: 'onAppInit', securityIdFromClient: message.securityIdFromClient });
      post({ command: 'onAppReady' });
      // Whoever is new has no favourites and no finished tasks.
      if (!JSON.parse(message.pageData).config.isFirstDay) atStart.forEach(post);
    }
    if (message.key === 'answer') document.querySelector('p').textContent = message.data;
    if (message.key === 'routerEvent') leave.hidden = !message.data.showCloseButton;
    if (message.key === 'CONTEXT_CHANGE') style(message.data.context);
  });
  document.body.addEventListener('click', event => {
    const signals = actions[event.target.closest('button')?.dataset.index] ?? [];
    const [first] = document.querySelectorAll('input');
    signals.forEach(signal => signal.command === 'presentDialog' ? presentDialog(signal.text) : post(signal.data === '$1' ? { ...signal, data: first.value } : signal));
  });
</script>
`);
}
