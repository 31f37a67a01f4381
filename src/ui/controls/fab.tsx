import { Children, type ComponentType, type CSSProperties, type ReactNode } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { sizes } from '#ui/theme/tokens.ts';
import { Scale } from '#ui/transitions/transitions.tsx';
import { disabledOpacity } from './choice/switch-props.ts';

/** Where a floating button stands: in the normal flow, or in the corner of its container. */
export const fabAnchors = {
  none: { position: 'relative' },
  'bottom-right': { position: 'absolute', bottom: 'large', right: 'large' },
} as const;

export type FabAnchor = keyof typeof fabAnchors;

interface FabProps extends Omit<BoxProps, 'onPress'> {
  onPress?: () => void;
  disabled?: boolean;
  anchor?: FabAnchor;
}

/** The floating button for a screen's main action. */
export function FAB({ onPress, disabled, anchor = 'none', ...props }: FabProps) {
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress, disabled })}
      className="Mur-Pressable"
      {...fabAnchors[anchor]}
      size={sizes.fab.default}
      flexShrink={0}
      borderRadius="circle"
      bg="accent"
      hoverBg={disabled ? undefined : 'accentHover'}
      shadow="Shadow2"
      placeItems="center"
      opacity={disabledOpacity({ disabled })}
      {...props}
    />
  );
}

FAB.Icon = function FabIcon({ icon: Icon }: { icon: ComponentType<IconProps> }) {
  return <Icon size="large" color="white-solid-white" />;
};

interface FabSwitcherProps {
  activeIndex: number;
  zIndex?: number;
  anchor?: FabAnchor;
  style?: CSSProperties;
  /** One button for each index. */
  children: ReactNode;
}

/** Shows one of several buttons. When the index changes, the old button shrinks before the new one grows. */
export function FabSwitcher({ activeIndex, zIndex = 1, anchor = 'none', style, children }: FabSwitcherProps) {
  return Children.map(children, (button, index) => {
    const isActive = index === activeIndex;
    return (
      <Scale
        scaled={isActive}
        delay={isActive ? 150 : 0}
        className={anchor === 'none' ? 'position-relative' : 'position-absolute bottom-large right-large'}
        style={{ zIndex: isActive ? zIndex : undefined, ...style }}
        inert={!isActive}
      >
        {button}
      </Scale>
    );
  });
}
