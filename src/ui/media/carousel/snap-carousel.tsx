import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Box } from '#ui/layout/box.tsx';
import { CarouselStrip } from './carousel-strip.tsx';
import { useCarousel } from './use-carousel.ts';

export interface SnapCarouselHandle {
  snapToNext(): void;
  snapToPrev(): void;
}

interface SnapCarouselProps<TItem> {
  items: readonly TItem[];
  renderItem: (item: TItem, index: number) => ReactNode;
  /** Size in px. If undefined, the carousel fills its parent. */
  size?: { readonly width: number; readonly height: number };
  initialIndex?: number;
  onSelectedItemChanged?: (index: number) => void;
  ref?: Ref<SnapCarouselHandle>;
  /** Buttons over the items. A drag may also begin on them. */
  children?: ReactNode;
}

/** An endless carousel without buttons of its own that moves one item at a time. */
export function SnapCarousel<TItem>(props: SnapCarouselProps<TItem>) {
  const { items, renderItem, size, initialIndex, onSelectedItemChanged, ref, children } = props;
  const carousel = useCarousel({ count: items.length, initialIndex, onChange: onSelectedItemChanged });
  const { canMove, goBack, goForward } = carousel;
  useImperativeHandle(ref, () => ({
    snapToNext: () => canMove && goForward(),
    snapToPrev: () => canMove && goBack(),
  }));

  return (
    <Box width={size?.width ?? 'full'} height={size?.height ?? 'full'}>
      <CarouselStrip
        carousel={carousel}
        getKey={index => index}
        renderSlide={index => renderItem(items[index] as TItem, index)}
      >
        {children}
      </CarouselStrip>
    </Box>
  );
}
