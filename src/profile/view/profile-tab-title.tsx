import type { ComponentType } from 'react';
import { TextBadge } from '#ui/controls/badges.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { useTab } from '#ui/controls/tabs/tabs-context.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Flex } from '#ui/layout/box.tsx';

interface ProfileTabTitleProps {
  title: string;
  icon?: ComponentType<IconProps>;
  badge?: string;
}

/** The content of a `Tab` of the profile or its editor. */
export function ProfileTabTitle({ title, icon: Icon, badge }: ProfileTabTitleProps) {
  const { isActive } = useTab();
  return (
    <Flex alignItems="center" gap="tiny" minWidth={0}>
      {Icon && <Icon active />}
      <TabLabel>{title}</TabLabel>
      {badge !== undefined && <TextBadge text={badge} colorPreset={isActive ? 'accent' : undefined} />}
    </Flex>
  );
}
