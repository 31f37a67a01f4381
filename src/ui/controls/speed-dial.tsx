import { Children, type CSSProperties, type ReactNode, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { IconPlusBig } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { hoverPropsUnlessTouch } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { Text } from '#ui/text/text.tsx';
import { sizes } from '#ui/theme/tokens.ts';
import { CrossFade } from '#ui/transitions/cross-fade.tsx';
import { animationTiming, Fade, Rotate, Scale } from '#ui/transitions/transitions.tsx';
import { disabledOpacity } from './choice/switch-props.ts';
import { FAB, type FabAnchor, fabAnchors } from './fab.tsx';
import './speed-dial.css';

interface SpeedDialProps extends BoxProps {
  /** Controls the dial from outside. If undefined, the dial keeps its own state. */
  open?: boolean;
  onChange?: (open: boolean) => void;
  disabled?: boolean;
  openIcon?: ReactNode;
  closeIcon?: ReactNode;
  anchor?: FabAnchor;
  /** `SpeedDial.Option` elements, starting with the one nearest to the button. */
  children: ReactNode;
}

const plus = <IconPlusBig size="large" color="white-solid-white" />;

/** Delay between the animations of two options, in ms. */
const optionDelay = 25;

/** A floating button that opens a list of actions. */
export function SpeedDial({
  open,
  onChange,
  disabled,
  openIcon = plus,
  closeIcon = plus,
  ariaLabel,
  anchor = 'none',
  children,
  ...props
}: SpeedDialProps) {
  const [isOwnOpen, setOwnOpen] = useState(false);
  const isOpen = open ?? isOwnOpen;
  const button = useRef<HTMLDivElement>(null);
  const column = useRef<HTMLDivElement>(null);
  const isHeldByHover = useRef(false);
  const options = Children.toArray(children);

  const change = (next: boolean, isByHover = false) => {
    if (disabled || next === isOpen) return;
    isHeldByHover.current = next && isByHover;
    (onChange ?? setOwnOpen)(next);
  };
  // A mouse already opens the dial by hovering. It stays open until the mouse leaves, however often it is clicked.
  const press = () => {
    if (!isOpen || !isHeldByHover.current) change(!isOpen);
  };
  useEscape(() => change(false), { isOpen });

  // Hidden options can't keep the focus.
  useLayoutEffect(() => {
    if (!isOpen && column.current?.contains(document.activeElement)) button.current?.focus({ preventScroll: true });
  }, [isOpen]);

  const turn = (icon: ReactNode) => (
    <Rotate rotated={isOpen} to={45}>
      {icon}
    </Rotate>
  );
  const closingTime = optionDelay * options.length + animationTiming.snappy;
  return (
    <FlexCol {...fabAnchors[anchor]} {...props}>
      <FAB
        innerRef={button}
        onPress={press}
        disabled={disabled}
        ariaLabel={ariaLabel}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        {...hoverPropsUnlessTouch({
          onHover: () => change(true, true),
          onHoverEnd: () => column.current?.matches(':hover') || change(false),
        })}
      >
        {openIcon === closeIcon ? (
          turn(openIcon)
        ) : (
          <CrossFade initialVisible={!isOpen} initial={turn(openIcon)} end={turn(closeIcon)} />
        )}
      </FAB>
      <FlexCol
        innerRef={column}
        className={`Mur-SpeedDialOptions hide-scroll-indicator ${isOpen ? 'open' : ''}`}
        style={{ '--closing-time': `${closingTime}ms`, '--options': options.length } as CSSProperties}
        ariaRole="menu"
        ariaOrientation="vertical"
        ariaHidden={!isOpen}
      >
        {options.map((option, index) => {
          const delay = optionDelay * (isOpen ? index + 1 : options.length - index);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: an option's animation depends on its position.
            <Scale key={index} scaled={isOpen} delay={delay}>
              <Fade visible={isOpen} delay={delay}>
                {option}
              </Fade>
            </Scale>
          );
        })}
      </FlexCol>
    </FlexCol>
  );
}

interface SpeedDialOptionProps {
  label: string;
  icon: ReactNode;
  onPress: () => void;
  disabled?: boolean;
}

SpeedDial.Option = function SpeedDialOption({ label, icon, onPress, disabled }: SpeedDialOptionProps) {
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress, disabled, ariaRole: 'menuitem' })}
      className="Mur-SpeedDialOption"
      ariaLabel={label}
      position="relative"
      width={sizes.fab.default}
      placeItems="center"
      opacity={disabledOpacity({ disabled })}
    >
      <Flex
        position="absolute"
        right={sizes.fab.default}
        bg="speedDialOptionLabelBg"
        borderRadius="base"
        px="small"
        py="tiny"
      >
        <Text style={{ whiteSpace: 'nowrap' }}>{label}</Text>
      </Flex>
      <Flex size={sizes.fab.condensed} borderRadius="circle" bg="speedDialIconBg" shadow="Shadow2" placeItems="center">
        {icon}
      </Flex>
    </Flex>
  );
};

/** Keeps the state of a `SpeedDial` whose backdrop closes it. */
export function useSpeedDial() {
  const [open, setOpen] = useState(false);
  const openedAt = useRef(0);
  return useMemo(() => {
    const onChange = (next: boolean) => {
      if (next) openedAt.current = performance.now();
      setOpen(next);
    };
    const close = () => setOpen(false);
    // `mouseenter` isn't used: it also fires when the option under a resting mouse disappears.
    const closeByMouse = () => {
      // Ignores the `mousemove` that browsers send when the backdrop appears under a resting mouse.
      if (performance.now() - openedAt.current > animationTiming.snappy) close();
    };
    const onMouseMove = isCoarsePointer() ? undefined : closeByMouse;
    return { speedDialProps: { open, onChange }, backdropProps: { open, onMouseMove, onPress: close } };
  }, [open]);
}
