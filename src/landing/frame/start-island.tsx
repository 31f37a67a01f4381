import { type ComponentType, hydrate } from 'preact';
import { ignoreDoublePresses } from '#shared/double-press.ts';
import { refuseDroppedFiles } from '#shared/refuse-dropped-files.ts';

declare global {
  /** The last button pressed before the page's script ran. */
  var earlyPress: HTMLElement | null | undefined;
}

/** Hydrates the prerendered markup of an island with the props stored in the page. */
export function startIsland<Props extends object>(name: string, Component: ComponentType<Props>) {
  ignoreDoublePresses(window);
  refuseDroppedFiles(window);
  const place = document.querySelector(`[data-island="${name}"]`)!;
  const props: Props = JSON.parse(document.querySelector(`[data-props="${name}"]`)!.textContent!);
  hydrate(<Component {...props} />, place);
  window.onsubmit = null;
  window.onclick = null;
  globalThis.earlyPress?.click();
}
