import { useEffect, useRef } from 'react';
import { debounce } from '#core/foundation/debounce.ts';
import { ScrollView, type ScrollViewProps } from '#ui/layout/scroll-view.tsx';
import { smoothScroll } from '#ui/transitions/animate.ts';

interface PlainScrollViewProps extends Omit<ScrollViewProps, 'scrollDirection' | 'innerRef'> {
  horizontal?: boolean;
  /** Fills the available space. */
  fluid?: boolean;
  /** Stays scrolled to the end when content is added. */
  autoScroll?: boolean;
}

export function PlainScrollView({ horizontal, fluid = true, autoScroll, ...props }: PlainScrollViewProps) {
  const element = useRef<HTMLDivElement>(null);
  const scrollToEnd = () => element.current?.scrollTo({ top: element.current.scrollHeight, behavior: smoothScroll() });

  useEffect(() => {
    if (autoScroll) scrollToEnd();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it only reads the element
  useEffect(() => {
    if (!autoScroll) return;
    const followResize = debounce(scrollToEnd);
    addEventListener('resize', followResize);
    return () => removeEventListener('resize', followResize);
  }, [autoScroll]);

  return (
    <ScrollView
      position="relative"
      flex={fluid ? '1 1 100%' : undefined}
      minSize={fluid ? 0 : undefined}
      {...props}
      innerRef={element}
      scrollDirection={horizontal ? 'horizontal' : 'vertical'}
    />
  );
}
