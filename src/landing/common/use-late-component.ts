import type { ComponentType } from 'preact';
import { useState } from 'preact/hooks';
import { useOnShown } from './use-on-shown.ts';

/** Loads a component on demand. Returns undefined until it has arrived. For parts that few visitors need. */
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
