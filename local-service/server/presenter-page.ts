/*
 * Sends a fixed page whose script shows one dialog and exchanges messages with its parent window.
 * `present` fills in the text, reveals the dialog and asks the parent to show the overlay. The
 * button doesn't close anything itself, but asks the parent to hide the overlay. The dialog
 * disappears and the callback runs when the parent replies with `HIDE_MODAL`. The callback is then
 * replaced by an empty one, so a repeated message can't run it twice.
 */
import type { Visit } from './http.ts';

/** Sends a page that shows dialogs above the whole client. Apps call `present` in its frame. */
export function sendPresenterPage({ response }: Visit): void {
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' });
  response.end(`<!doctype html>
<html lang="de">
<meta charset="utf-8">
<title>Dialog</title>
<style>
  body { margin: 0; height: 100vh; display: grid; place-items: center; font: 1rem/1.5 "Source Sans Pro", system-ui, sans-serif; color: #3b2b41; background: rgb(40 34 34 / .8) }
  main { max-width: 18rem; padding: 1.5rem; text-align: center; background: #fff; border-radius: .8rem }
  button { margin-top: 1rem; padding: .6rem 1.6rem; font: inherit; font-weight: 600; color: #fff; background: #8a4fd0; border: 0; border-radius: 999px; cursor: pointer }
</style>
<main role="dialog" aria-labelledby="text" hidden><div id="text"></div><button>Okay</button></main>
<script>
  const dialog = document.querySelector('main');
  let done = () => {};
  function present(appId, text, onDone) {
    document.getElementById('text').textContent = text;
    dialog.hidden = false;
    done = onDone;
    parent.postMessage({ type: 'PRESENTER_SHOW_OVERLAY', appId }, '*');
  }
  document.querySelector('button').onclick = () => parent.postMessage({ type: 'PRESENTER_HIDE_OVERLAY' }, '*');
  addEventListener('message', ({ source, data }) => {
    if (source !== parent || data?.type !== 'HIDE_MODAL') return;
    dialog.hidden = true;
    done();
    done = () => {};
  });
</script>
`);
}
