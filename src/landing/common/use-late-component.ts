import type { ComponentType } from 'preact';
import { useState } from 'preact/hooks';
import { useOnShown } from './use-on-shown.ts';

/** Gives a component as soon as its code has come. For what few visitors need: it isn't part of the page's script. */
export function useLateComponent<Props>(load: () => Promise<ComponentType<Props>>, onFailure: () => void) {
  const [component, setComponent] = useState<{ Component: ComponentType<Props> }>();
  useOnShown(() => {
    load()
      .then(Component => setComponent({ Component }))
      .catch(failure => {
        console.error(failure);
        onFailure();
      });
  });
  return component?.Component;
}
