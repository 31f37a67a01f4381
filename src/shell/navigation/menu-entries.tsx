import { memo } from 'react';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { CountBadge } from '#ui/controls/badges.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { TintedIconImage } from '#ui/media/tinted-icon-image.tsx';
import { Text } from '#ui/text/text.tsx';
import type { NormalizedNavBarItem } from './normalized-nav-bar-item.ts';
import { useEntryName } from './use-entry-name.ts';

export function MenuEntries({ items }: { items: readonly NormalizedNavBarItem[] }) {
  const press = useStableCallback((index: number) => items[index]!.onClick());
  return items.map((item, index) => (
    <ErrorBoundary key={item.id} name="Navigation entry">
      <MenuEntry {...item} index={index} onClick={press} />
    </ErrorBoundary>
  ));
}

interface MenuEntryProps extends Omit<NormalizedNavBarItem, 'onClick'> {
  index: number;
  onClick: (index: number) => void;
}

const MenuEntry = memo(function MenuEntry(props: MenuEntryProps) {
  const { index, icon: Icon, iconUrl, title, menuTitle = title, badge, url, active, testId, onClick } = props;
  const { hovered, bind } = useHover();
  const press = () => {
    onClick(index);
    if (url) openInNewWindow(url);
  };
  return (
    <Flex
      {...getPressableProps({ pointerCallback: press })}
      {...bind}
      ariaLabel={useEntryName(menuTitle, badge)}
      data-test-id={testId}
      alignItems="center"
      gap="base"
      px="large"
      py={14}
      style={{ outlineOffset: -2 }}
    >
      {iconUrl && <TintedIconImage iconUrl={iconUrl} active={active} hovered={hovered} />}
      {Icon && (
        <Box display="flex" opacity={0.66}>
          <Icon size="large" color="white-solid-white" />
        </Box>
      )}
      <Text state={hovered ? 'secondary' : 'tertiary'} numberOfLines={1} style={{ flex: 1 }}>
        {menuTitle}
      </Text>
      {badge && <CountBadge number={badge} />}
    </Flex>
  );
});
