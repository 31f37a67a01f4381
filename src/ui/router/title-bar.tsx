/*
 * Draws a screen's title bar: a leading icon, the title with an optional line below it, and a
 * group of icons at the end. `bg` takes effect in two places: it selects the content class, and
 * its resolved value replaces the style variable `--colors-titleBarBg` on the bar element, so
 * whatever reads that variable inside the bar follows it too. Without `bg`, the variable is
 * inherited from the theme.
 */
import { Children, type CSSProperties, type ReactNode } from 'react';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';
import './router.css';

export const titleBarHeight = 56;

interface TitleBarProps {
  /**
   * A string becomes a one-line heading. Any other truthy node is wrapped in a heading element,
   * and only that wrapper receives `titleId`.
   */
  title: ReactNode;
  /** The id of a title that isn't plain text, for the element that it names. */
  titleId?: string;
  navIcon?: ReactNode;
  /** Icons at the right end. */
  iconList?: readonly ReactNode[];
  subtitle?: string;
  /** Shown before the subtitle. */
  subtitleAdornment?: ReactNode;
  editMode?: boolean;
  /**
   * Adds the class `bg-titleBarBg`. `bg` alone only sets the variable and the content class.
   */
  fillBackground?: boolean;
  bg?: Color;
}

export function TitleBar(props: TitleBarProps) {
  const { title, titleId, navIcon, iconList = [], subtitle, subtitleAdornment, editMode, fillBackground, bg } = props;
  const theme = useTheme();
  const classes = [
    'Mur-Titlebar Mur-Flex',
    useContentClass(bg ?? 'titleBarBg'),
    navIcon && 'hasNavIcon',
    fillBackground && 'bg-titleBarBg',
    editMode && 'editing',
  ];
  return (
    <div
      className={classes.filter(Boolean).join(' ')}
      style={bg && ({ '--colors-titleBarBg': resolveColor(bg, theme) } as CSSProperties)}
    >
      {navIcon}
      <FlexCol className="Mur-BarLines" flex={1} minWidth={0}>
        {typeof title === 'string' ? (
          <Text type="title" numberOfLines={1} heading={1}>
            {title}
          </Text>
        ) : (
          title && (
            <FlexCol id={titleId} ariaRole="heading" aria-level={1} minWidth={0}>
              {title}
            </FlexCol>
          )
        )}
        {(subtitle || subtitleAdornment) && (
          <Flex alignItems="center">
            {subtitleAdornment}
            <Text type="tiny" state="tertiary" numberOfLines={1}>
              {subtitle}
            </Text>
          </Flex>
        )}
      </FlexCol>
      <Flex alignItems="center" justifyContent="flex-end" mr="small">
        {Children.toArray(iconList)}
      </Flex>
    </div>
  );
}
