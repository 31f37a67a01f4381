import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { TintedIconImage } from '#ui/media/tinted-icon-image.tsx';
import { Text } from '#ui/text/text.tsx';
import type { NormalizedNavBarItem } from './nav-bar-item.ts';

/** One entry of the menu. */
export function MenuEntry({ item }: { item: NormalizedNavBarItem }) {
  const { icon: Icon, iconUrl, title, menuTitle = title, badge, url, active, testId, onClick } = item;
  const { hovered, bind } = useHover();
  const press = () => {
    onClick();
    if (url) openInNewWindow(url);
  };
  return (
    <Flex
      {...getPressableProps({ pointerCallback: press })}
      {...bind}
      data-test-id={testId}
      alignItems="center"
      gap="base"
      py={14}
      pl="large"
      pr="large"
    >
      {iconUrl && <TintedIconImage iconUrl={iconUrl} active={active} hovered={hovered} />}
      {Icon && (
        <Box opacity={0.66} display="flex">
          <Icon size="large" color="white-solid-white" />
        </Box>
      )}
      <Text state={hovered ? 'secondary' : 'tertiary'} numberOfLines={1} style={{ flex: 1 }}>
        {menuTitle}
      </Text>
      {badge && <CountBadge number={badge} />}
    </Flex>
  );
}
