import { type ComponentType, useEffect, useState } from 'react';
import { fetchPatiently } from './fetch-patiently.ts';

/** A component that is fetched when it is first shown. What fills a screen needs something in its place until then. */
export function createLateComponent<TProps extends object>(
  load: () => Promise<ComponentType<TProps>>,
  Loading?: ComponentType,
): ComponentType<TProps> {
  let loaded: ComponentType<TProps> | undefined;

  return function LateComponent(props: TProps) {
    const [Component, setComponent] = useState(() => loaded);
    useEffect(() => {
      if (loaded) return;
      let isShown = true;
      fetchPatiently(load).then(component => {
        loaded = component;
        if (isShown) setComponent(() => component);
      }, console.error); // it is tried again when it is next shown
      return () => {
        isShown = false;
      };
    }, []);
    if (Component) return <Component {...props} />;
    return Loading ? <Loading /> : null;
  };
}
