import { observable, runInAction, set } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type FunctionComponent, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { Disposable } from '../foundation/disposable.ts';
import { $props } from './container.ts';
import { ContainerContext } from './container-context.ts';
import type { Dependency, InjectableClass } from './dependencies.ts';
import type { ServiceSource } from './mv3-container.ts';
import type { ServiceIdMap, ServicesOf } from './service-id.ts';

/** Carries the type of a component's properties; nothing of it runs. */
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

/** A model may ask to be told when its component has appeared. */
interface MountableModel {
  componentDidMount?(): void;
}

/**
 * A component that takes its services by id and, with a `model`, keeps an object of its own:
 * made in its first render, disposed when it goes.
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

function useModel<TModel>(
  // biome-ignore lint/suspicious/noExplicitAny: the public signature has checked the declaration
  declaration: Declaration<any, TModel, ServiceIdMap, any>,
  container: ServiceSource,
  props: object,
): TModel | undefined {
  const kept = useRef<{ Class: unknown; model: TModel & MountableModel; observableProps: object } | null>(null);
  const { model: Class, name } = declaration;

  // While developing, an edited model class replaces the running one; otherwise the class never changes.
  if (Class && (!kept.current || (import.meta.env.DEV && kept.current.Class !== Class))) {
    disposeModel(kept.current?.model);
    const observableProps = observable({ ...props }, undefined, { deep: false, name: `${name}.props` });
    const scope = container.createSubContainer().container;
    scope.bindConstant($props, observableProps);
    kept.current = { Class, model: scope.construct<TModel>(Class) as TModel & MountableModel, observableProps };
  }

  const isFirstRender = useRef(true);
  useLayoutEffect(() => {
    if (isFirstRender.current) isFirstRender.current = false;
    else if (kept.current) copyProps(name, props, kept.current.observableProps);
  }, [props, name]);

  useEffect(() => {
    kept.current?.model.componentDidMount?.();
    return () => disposeModel(kept.current?.model);
  }, []);

  return kept.current?.model;
}

function copyProps(name: string, props: object, observableProps: object): void {
  runInAction(Object.defineProperty(() => set(observableProps, props), 'name', { value: `Update props of "${name}"` }));
}

function disposeModel(model: unknown): void {
  if (Disposable.is(model)) model.dispose();
}
