import { type ComponentType, useEffect, useState } from 'react';

/** A component that is fetched when it is first shown. Nothing stands in its place until then. */
export function createLateComponent<TProps extends object>(
  load: () => Promise<ComponentType<TProps>>,
): ComponentType<TProps> {
  let loaded: ComponentType<TProps> | undefined;

  return function LateComponent(props: TProps) {
    const [Component, setComponent] = useState(() => loaded);
    useEffect(() => {
      if (loaded) return;
      let isShown = true;
      load().then(component => {
        loaded = component;
        if (isShown) setComponent(() => component);
      }, console.error); // it is tried again when it is next shown
      return () => {
        isShown = false;
      };
    }, []);
    return Component && <Component {...props} />;
  };
}
