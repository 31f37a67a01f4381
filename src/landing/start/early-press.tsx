declare global {
  /** The option that a newcomer pressed before the page was alive. */
  var earlyPress: HTMLElement | null | undefined;
}

/** On a slow line the first question can be read and answered before the script is there. */
export function KeepEarlyPress() {
  return <script>{"onclick=function(e){earlyPress=e.target.closest('main button')}"}</script>;
}

export function repeatEarlyPress() {
  window.onclick = null;
  globalThis.earlyPress?.focus();
  globalThis.earlyPress?.click();
}
