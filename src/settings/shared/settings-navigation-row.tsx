import type { ComponentType } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { ListItem, type ListItemProps } from '#ui/lists/list-item.tsx';

interface SettingsNavigationRowProps extends Omit<ListItemProps, 'adornmentLeft' | 'adornmentRight'> {
  iconLeft?: ComponentType<IconProps>;
  /** Says where the row leads: to another screen, or out of the client. */
  iconRight?: ComponentType<IconProps>;
}

/** A row that leads somewhere. */
export function SettingsNavigationRow({ iconLeft: Left, iconRight: Right, ...item }: SettingsNavigationRowProps) {
  return (
    <ListItem
      {...item}
      adornmentLeft={Left && <Left size="large" active />}
      adornmentRight={Right && <Right size="large" disabled />}
    />
  );
}
