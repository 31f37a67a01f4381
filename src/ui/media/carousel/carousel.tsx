import { Children, isValidElement, type MouseEvent, type PointerEvent, type ReactNode, useEffect, useRef } from 'react';
import { isTextInput } from '#core/native/text-input.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconBack, IconNext } from '#ui/icons/icons.ts';
import { Box, Flex } from '#ui/layout/box.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { CarouselStrip } from './carousel-strip.tsx';
import { useCarousel } from './use-carousel.ts';

interface CarouselProps {
  /** `Carousel.Slide` elements. */
  children: ReactNode;
  /** Puts the buttons on top of the slides instead of beside them. */
  fullSize?: boolean;
  visibleSlides?: number;
  infinite?: boolean;
  disabled?: boolean;
  initialIndex?: number;
  /** Reacts to the arrow keys wherever the focus is on the page. */
  keyboardNavigation?: boolean;
  onChange?: (index: number) => void;
  prevAdornment?: (goBack: () => void) => ReactNode;
  nextAdornment?: (goForward: () => void) => ReactNode;
}

/**
 * Shows slides one after the other. Members move on by dragging, with buttons or arrow keys, or by pressing the left or
 * right half.
 */
export function Carousel(props: CarouselProps) {
  const { children, fullSize = true, visibleSlides = 1, infinite, disabled, initialIndex, onChange } = props;
  const slides = Children.toArray(children).filter(isValidElement);
  const carousel = useCarousel({
    count: slides.length,
    visibleSlides,
    isInfinite: infinite,
    isEnabled: !disabled,
    initialIndex,
    onChange,
  });
  const { canMove, canGoBack, canGoForward, goBack, goForward } = carousel;
  useArrowKeys(!!props.keyboardNavigation && canMove, goBack, goForward);

  const [backLabel, nextLabel] = [useAriaLabel('back'), useAriaLabel('next')];
  const {
    prevAdornment = () => <IconBack size="large" ariaLabel={backLabel} disabled={!canGoBack} onPress={goBack} />,
    nextAdornment = () => <IconNext size="large" ariaLabel={nextLabel} disabled={!canGoForward} onPress={goForward} />,
  } = props;
  return (
    <Flex position="relative" size="full" minHeight={0} px={fullSize ? 'none' : 'xxxlarge'}>
      <PressableHalves enabled={canMove && visibleSlides === 1} onPressLeft={goBack} onPressRight={goForward}>
        <CarouselStrip carousel={carousel} getKey={slide => slides[slide]?.key} renderSlide={slide => slides[slide]}>
          {canMove && (
            <>
              <CarouselButton side="left">{prevAdornment(goBack)}</CarouselButton>
              <CarouselButton side="right">{nextAdornment(goForward)}</CarouselButton>
            </>
          )}
        </CarouselStrip>
      </PressableHalves>
    </Flex>
  );
}

function CarouselSlide({ children }: { children: ReactNode }) {
  return (
    <Flex bg="contentBg" size="full">
      {children}
    </Flex>
  );
}
Carousel.Slide = CarouselSlide;

/** A press on the button must not count as a press on the half of the carousel below it. */
function CarouselButton({ side, children }: { side: 'left' | 'right'; children: ReactNode }) {
  return (
    <Box
      onPress={event => event.stopPropagation()}
      position="absolute"
      top="50%"
      transform="translateY(-50%)"
      zIndex={ZIndexLayer.HIGHEST_CONTENT}
      {...{ [side]: 'base' }}
    >
      {children}
    </Box>
  );
}

interface PressableHalvesProps {
  enabled: boolean;
  onPressLeft: () => void;
  onPressRight: () => void;
  children: ReactNode;
}

/**
 * Moves the carousel when its left or right half is pressed. Ignores presses on buttons inside a slide, and pointers
 * that have moved sideways.
 */
function PressableHalves({ enabled, onPressLeft, onPressRight, children }: PressableHalvesProps) {
  const pressedAt = useRef(0);
  const releasedAt = useRef(0);
  const press = ({ clientX, currentTarget }: MouseEvent) => {
    if (pressedAt.current !== releasedAt.current) return;
    const { left, width } = currentTarget.getBoundingClientRect();
    if (clientX > left + width / 2) onPressRight();
    else onPressLeft();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a shortcut for the buttons and keys
    // biome-ignore lint/a11y/useKeyWithClickEvents: a shortcut for the buttons and keys
    <div
      className="size-full"
      data-repeatable
      onPointerDownCapture={(event: PointerEvent) => {
        pressedAt.current = event.pageX;
      }}
      onPointerUpCapture={(event: PointerEvent) => {
        releasedAt.current = event.pageX;
      }}
      onClick={enabled ? press : undefined}
    >
      {children}
    </div>
  );
}

/** Ignores arrow keys that are pressed in a text field. */
function useArrowKeys(enabled: boolean, goBack: () => void, goForward: () => void) {
  const handleKey = useStableCallback((event: KeyboardEvent) => {
    const go = { ArrowLeft: goBack, ArrowRight: goForward }[event.key];
    if (!go || isTextInput(document.activeElement)) return;
    event.preventDefault();
    go();
  });
  useEffect(() => {
    if (!enabled) return;
    addEventListener('keydown', handleKey);
    return () => removeEventListener('keydown', handleKey);
  }, [enabled, handleKey]);
}
