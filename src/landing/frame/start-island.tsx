import { type ComponentType, hydrate } from 'preact';

declare global {
  /** The button that somebody pressed before the page was alive. */
  var earlyPress: HTMLElement | null | undefined;
}

/** Brings the prerendered markup of an island to life, with the record that the page carries for it. */
export function startIsland<Props extends object>(name: string, Component: ComponentType<Props>) {
  const place = document.querySelector(`[data-island="${name}"]`)!;
  const props: Props = JSON.parse(document.querySelector(`[data-props="${name}"]`)!.textContent!);
  hydrate(<Component {...props} />, place);
  window.onsubmit = null;
  window.onclick = null;
  globalThis.earlyPress?.click();
}
