import type { ComponentType } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { ListItem, type ListItemProps } from '#ui/lists/list-item.tsx';

interface SettingsNavigationRowProps extends Omit<ListItemProps, 'adornmentLeft' | 'adornmentRight'> {
  iconLeft?: ComponentType<IconProps>;
  /** Indicates whether the row opens another screen or leaves the client. */
  iconRight?: ComponentType<IconProps>;
}

/** A row that opens another screen or page. */
export function SettingsNavigationRow({ iconLeft: Left, iconRight: Right, ...item }: SettingsNavigationRowProps) {
  return (
    <ListItem
      {...item}
      adornmentLeft={Left && <Left size="large" active />}
      adornmentRight={Right && <Right size="large" disabled />}
    />
  );
}
