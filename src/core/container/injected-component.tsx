import { observable, set } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type FunctionComponent, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { Disposable } from '../foundation/disposable.ts';
import { $props } from './container.ts';
import { ContainerContext } from './container-context.ts';
import type { Dependency, InjectableClass } from './dependencies.ts';
import type { ServiceSource } from './mv3-container.ts';
import { runNamedAction } from './reactions.ts';
import type { ServiceIdMap, ServicesOf } from './service-id.ts';

/** Carries the type of a component's props. It has no effect at runtime. */
interface PropsDeclaration<TProps> {
  readonly _props?: TProps;
}

export const declareProps = <TProps extends object>(): PropsDeclaration<TProps> => ({});

interface Declaration<TProps, TModel, TMap, TList extends readonly Dependency[]> {
  readonly name: string;
  readonly model?: InjectableClass<TModel, TList>;
  readonly inject?: TMap;
  readonly props?: PropsDeclaration<TProps>;
}

type InjectedView<TProps, TModel, TMap> = FunctionComponent<TProps & ServicesOf<TMap> & { readonly model: TModel }>;

/** A model can implement this to be notified when its component has been mounted. */
interface MountableModel {
  componentDidMount?(): void;
}

/**
 * Creates a component that gets services by their ids. With `model`, it also has an object of its own, which is created
 * during the first render and disposed when the component is unmounted.
 */
export function createInjectedComponent<
  // biome-ignore lint/complexity/noBannedTypes: a component without properties
  TProps extends object = {},
  TModel = undefined,
  // biome-ignore lint/complexity/noBannedTypes: a component without services
  TMap extends ServiceIdMap = {},
  TList extends readonly Dependency[] = readonly Dependency[],
>(
  declaration: Declaration<TProps, TModel, TMap, TList>,
  view: InjectedView<TProps, TModel, TMap>,
): ComponentType<TProps> {
  view.displayName = declaration.name;
  const View = observer(view as FunctionComponent<Record<string, unknown>>);

  function Injected(props: TProps) {
    const container = useContext(ContainerContext);
    if (!container) throw new Error('Container must be provided');
    const model = useModel(declaration, container, props);
    const services = declaration.inject && container.getServices(declaration.inject);
    return <View {...props} {...services} {...(declaration.model ? { model } : {})} />;
  }
  Injected.displayName = `${declaration.name}Injected`;
  return Injected;
}

/** The values that stay the same from the first render on. */
interface KeptModel<TModel> {
  readonly declaration: object;
  readonly model: TModel & MountableModel;
  readonly observableProps: object;
}

function useModel<TModel>(
  // biome-ignore lint/suspicious/noExplicitAny: the public signature has already checked the types
  declaration: Declaration<any, TModel, ServiceIdMap, any>,
  container: ServiceSource,
  props: object,
): TModel | undefined {
  const kept = useRef<KeptModel<TModel> | null>(null);
  const { model: Class, name } = declaration;

  // The declaration only changes during development, when the file is edited. The component then needs a new model.
  if (Class && kept.current?.declaration !== declaration) {
    const observableProps = observable({ ...props }, undefined, { deep: false, name: `${name}.props` });
    const scope = container.createSubContainer().container;
    scope.bindConstant($props, observableProps);
    kept.current = { declaration, observableProps, model: scope.construct<TModel>(Class) as TModel & MountableModel };
  }

  useLayoutEffect(() => {
    const observableProps = kept.current?.observableProps;
    if (observableProps) runNamedAction(`Update props of "${name}"`, () => set(observableProps, props));
  }, [props, name]);

  useEffect(() => {
    const model = kept.current?.model;
    model?.componentDidMount?.();
    return () => {
      if (Disposable.is(model)) model.dispose();
    };
  }, []);

  return kept.current?.model;
}
