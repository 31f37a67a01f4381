import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Portal } from '#ui/layout/portal.tsx';
import type { HistoryEntry, HistoryPluginBase } from './history-plugin.ts';
import { MemoryHistoryPlugin } from './memory-history-plugin.ts';
import { collectRoutes, type NavIconStyle, type RouteMap } from './route-config.ts';
import type { RouterHandle } from './router-context.ts';
import { ScreenStack, type ScreenStackProps } from './screen-stack.tsx';
import { useIsInSplitView } from './split-view.tsx';
import { splitStackForSplitView } from './stack-operations.ts';
import { StackRouter } from './stack-router.ts';

export interface RouterProps {
  rootPath: string;
  /** A screen to open on top of the root at the start. */
  initialPath?: string;
  /** Connects the router to a history. Changes have no effect until the router is given another `key`. */
  historyPlugin?: HistoryPluginBase | (new () => HistoryPluginBase);
  onNavigate?: (change: { newPath: string; oldPath: string }) => void;
  /** If set, the root screen has an icon that closes the view. */
  onClose?: () => void;
  defaultCloseIconStyle?: NavIconStyle;
  /** Default for routes that don't set it themselves. */
  hideTitleBar?: boolean;
  /** Lets code outside the screens navigate. */
  routerRef?: Ref<Pick<RouterHandle, 'navigate' | 'pop'>>;
  /** `Route` elements. */
  children: ReactNode;
}

/** Shows the screens of a history plugin in one column, or in two inside a `SplitView`. */
export function RouterCore(props: RouterProps) {
  const { onNavigate, onClose, defaultCloseIconStyle = 'close', hideTitleBar = false, routerRef, children } = props;
  const routes = useMemo(() => collectRoutes(children), [children]);
  const [{ router, firstStack }] = useState(() => startRouter(props, routes));
  router.routes = routes;
  router.onClose = onClose;

  const stack = useStack(router.history, firstStack);
  useReportNavigation(stack.at(-1), onNavigate);
  useImperativeHandle(routerRef, () => ({ navigate: router.navigate, pop: () => router.history.pop() }), [router]);

  const isInSplitView = useIsInSplitView();
  if (stack.length === 0) return null;
  const closeIconStyle = onClose ? defaultCloseIconStyle : 'none';
  const columns = { router, stack, routes, closeIconStyle, hidesTitleBar: hideTitleBar };
  return isInSplitView ? <SplitViewStack {...columns} /> : <ScreenStack {...columns} column="single" />;
}

function startRouter({ historyPlugin = MemoryHistoryPlugin, rootPath, initialPath }: RouterProps, routes: RouteMap) {
  const history = typeof historyPlugin === 'function' ? new historyPlugin() : historyPlugin;
  const { stack } = history.init({ routerConfig: routes, rootPath, initialPath });
  return { router: new StackRouter(history), firstStack: stack };
}

/**
 * Returns the current stack. Reads it again when the subscription begins, because a screen may navigate during its
 * first render.
 */
function useStack(history: HistoryPluginBase, firstStack: readonly HistoryEntry[]) {
  const [stack, setStack] = useState(firstStack);
  useLayoutEffect(() => {
    setStack(history.getState().stack);
    return history.subscribe(update => setStack(update.stack));
  }, [history]);
  return stack;
}

function useReportNavigation(top: HistoryEntry | undefined, onNavigate: RouterProps['onNavigate']) {
  const lastTop = useRef(top);
  useEffect(() => {
    const last = lastTop.current;
    if (!top || top.key === last?.key) return;
    lastTop.current = top;
    if (last) onNavigate?.({ newPath: top.path, oldPath: last.path });
  }, [top, onNavigate]);
}

/** Shows the first screen in its normal place, and the screens opened from it in the side area. */
function SplitViewStack({ stack, ...shared }: Omit<ScreenStackProps, 'column'>) {
  const { routes } = shared;
  const { rootStack, splitStack } = useMemo(() => splitStackForSplitView(stack, routes), [stack, routes]);
  return (
    <>
      <ScreenStack {...shared} stack={rootStack} column="root" />
      <Portal>{splitStack.length > 0 && <ScreenStack {...shared} stack={splitStack} column="side" />}</Portal>
    </>
  );
}
