import type { ComponentProps } from 'react';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { NativeBackgroundWrapper } from './native-background.ts';

type TitleBarProps = ComponentProps<typeof TitleBar>;
type BackgroundProps = Pick<ComponentProps<typeof NativeBackgroundWrapper>, 'type' | 'color' | 'isInBackground'>;

/** A title bar whose colour continues in the device's status bar. */
export function NativeBackgroundTitleBar({
  type,
  color,
  isInBackground,
  ...titleBar
}: Omit<TitleBarProps, 'bg' | 'fillBackground'> & BackgroundProps) {
  return (
    <NativeBackgroundWrapper type={type} color={color} isInBackground={isInBackground}>
      <TitleBar {...titleBar} bg={color} fillBackground />
    </NativeBackgroundWrapper>
  );
}

/** A title bar in the theme's colour, which continues in the device's status bar. */
export function ThemedNativeTitleBar(titleBar: TitleBarProps) {
  const { id, colors } = useTheme();
  return (
    <NativeBackgroundWrapper type={id} color={colors.basic.titleBarBg}>
      <TitleBar {...titleBar} />
    </NativeBackgroundWrapper>
  );
}
