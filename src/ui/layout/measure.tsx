import { type ComponentProps, type RefObject, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { debounce } from '#core/foundation/debounce.ts';

export interface LayoutEvent {
  readonly pageX: number;
  readonly pageY: number;
  readonly width: number;
  readonly height: number;
}
export type LayoutHandler = (event: LayoutEvent) => void;

const handlers = new WeakMap<Element, LayoutHandler>();
let pageObserver: ResizeObserver | undefined;

/** A single observer for the whole page. After the first report, width and height are those of the content box. */
function observePage(): ResizeObserver {
  pageObserver ??= new ResizeObserver(entries => {
    for (const { target, contentRect } of entries) {
      const { x, y, width, height } = contentRect;
      handlers.get(target)?.({ pageX: x, pageY: y, width, height });
    }
  });
  return pageObserver;
}

export function useOnLayout(onLayout: LayoutHandler | undefined, ref: RefObject<Element | null>): void {
  const isWatched = onLayout !== undefined;

  useLayoutEffect(() => {
    if (ref.current && onLayout) handlers.set(ref.current, onLayout);
  }, [onLayout, ref]);

  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !isWatched) return;
    const { x, y, width, height } = element.getBoundingClientRect();
    handlers.get(element)?.({ pageX: x, pageY: y, width, height });
    observePage().observe(element);
    return () => {
      observePage().unobserve(element);
      handlers.delete(element);
    };
  }, [isWatched, ref]);
}

/** Reports the height of an element, and 0 after it is removed. For elements without padding. */
export function useReportHeight(
  ref: RefObject<Element | null>,
  onHeightChange: ((height: number) => void) | undefined,
): void {
  const report = useCallback(({ height }: LayoutEvent) => onHeightChange?.(height), [onHeightChange]);
  useOnLayout(report, ref);
  useLayoutEffect(() => () => onHeightChange?.(0), [onHeightChange]);
}

/** A plain `div` that reports its size. */
export function LayoutDiv({ onLayout, ...props }: ComponentProps<'div'> & { onLayout?: LayoutHandler }) {
  const ref = useRef<HTMLDivElement>(null);
  useOnLayout(onLayout, ref);
  return <div ref={ref} {...props} />;
}

const nowhere: LayoutEvent = { pageX: 0, pageY: 0, width: 0, height: 0 };

/** Measures the element with `bind`. With a `debounce` of 0, every change is applied at once. */
export function useLayout({ debounce: wait = 50 } = {}) {
  const innerRef = useRef<HTMLDivElement>(null);
  const [layout, setLayout] = useState(nowhere);
  const bind = useMemo(() => ({ innerRef, onLayout: wait ? debounce(setLayout, wait) : setLayout }), [wait]);
  const getPosition = useCallback(async () => {
    const { x, y } = await measureLayoutRelativeToWindow(innerRef.current);
    return { x, y };
  }, []);
  return { ...layout, bind, getPosition };
}

export function useWidth() {
  const { bind, width } = useLayout();
  return { bind, width };
}

export interface WindowRect {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export async function measureLayoutRelativeToWindow(element: Element | null): Promise<WindowRect> {
  if (!element) throw new Error('measureLayoutRelativeToWindow failed');
  const { x, y, width, height } = element.getBoundingClientRect();
  return { x, y, width, height };
}

export const getWindowRect = (): WindowRect => ({ x: 0, y: 0, width: innerWidth, height: innerHeight });

/** The page's root contains two elements that are as high as the device's safe area insets. */
const heightOf = (id: string) => document.getElementById(id)?.getBoundingClientRect().height ?? 0;

export const getSafeAreaTopInset = () => heightOf('safe-area-inset-top');
export const getSafeAreaBottomInset = () => heightOf('safe-area-inset-bottom');
