import { type ReactNode, useContext, useMemo } from 'react';
import { AssertionError } from '../foundation/assertion-error.ts';
import { BindingScope } from './binding-scope.ts';
import { ContainerContext } from './container-context.ts';

interface ServiceInjectorProps {
  /** Must be the same function in every render. Otherwise a new container is created. */
  readonly registerServices: (scope: BindingScope) => void;
  readonly children: ReactNode;
}

/** Provides additional services to the components inside it. */
export function ServiceInjector({ registerServices, children }: ServiceInjectorProps) {
  const container = useContext(ContainerContext);
  if (!container) throw new AssertionError('ServiceInjector only works with existing container context.');
  const own = useMemo(() => {
    const subContainer = container.createSubContainer();
    registerServices(new BindingScope(subContainer));
    return subContainer;
  }, [container, registerServices]);
  return <ContainerContext value={own}>{children}</ContainerContext>;
}
