import { type CSSProperties, useState } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { type ColorRecord, colorToRgba } from '#ui/theme/color.ts';
import './carousel.css';

interface CarouselIndicatorsProps<TItem> {
  items: readonly TItem[];
  activeIndex: number;
  onClick?: (item: TItem, index: number) => void;
  /** Defaults to the accent colour. */
  activeColor?: ColorRecord | null;
  /** Makes the dots of unseen items pulse once. */
  animateNewItems?: boolean;
}

/** A row of dots with one dot for each item of a carousel. */
export function CarouselIndicators<TItem>(props: CarouselIndicatorsProps<TItem>) {
  const { items, activeIndex, onClick, activeColor, animateNewItems = false } = props;
  return (
    <Flex position="relative" placeItems="center">
      {items.map((item, index) => (
        <CarouselIndicator
          // biome-ignore lint/suspicious/noArrayIndexKey: the dots are identified by their position
          key={index}
          label={`${index + 1} / ${items.length}`}
          active={index === activeIndex}
          activeColor={colorToRgba(activeColor) ?? 'var(--colors-accent)'}
          animate={animateNewItems}
          onClick={onClick && (() => onClick(item, index))}
        />
      ))}
    </Flex>
  );
}

interface CarouselIndicatorProps {
  label: string;
  active: boolean;
  activeColor: string;
  animate: boolean;
  onClick?: () => void;
}

function CarouselIndicator({ label, active, activeColor, animate, onClick }: CarouselIndicatorProps) {
  const { hovered, bind } = useHover();
  const [isNew, setIsNew] = useState(animate);
  if (isNew && (active || hovered)) setIsNew(false);

  const style = active ? ({ '--carousel-indicator-active': activeColor } as CSSProperties) : undefined;
  const state = active ? 'active' : hovered ? 'hovered' : isNew ? 'new' : '';
  return (
    <Flex
      {...bind}
      {...getPressableProps({ pointerCallback: onClick })}
      ariaLabel={label}
      aria-current={active}
      p="tiny"
    >
      <div className={`Mur-CarouselIndicator ${state}`} style={style} />
    </Flex>
  );
}
