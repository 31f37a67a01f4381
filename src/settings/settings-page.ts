import type { ComponentType } from 'react';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import type { NavBarConfig } from '#ui/router/route-config.ts';
import type { SettingsPath } from './service-ids.ts';

/** The row that leads to a page from the overview. */
export interface SettingsLink {
  readonly group: 'general' | 'sections';
  readonly icon: ComponentType<IconProps>;
  readonly title: MessageDescriptor;
  /** What a press is reported as. */
  readonly event: string;
  /** Where the overview is shown inside another feature, that one has its own way to the page. */
  readonly isLeftOutElsewhere?: boolean;
  /** A hook, for rows that not every member has. */
  readonly useIsShown?: () => boolean;
}

/** Everything about one page of the settings. */
export interface SettingsPage extends Pick<NavBarConfig, 'navIconStyle' | 'hideTitleBar'> {
  readonly path: SettingsPath;
  readonly title?: MessageDescriptor | string;
  /** What leaving by the title bar's icon is reported as. */
  readonly leaving?: readonly [category: string, action: string];
  readonly Screen: ComponentType;
  /** Undefined for pages that open from elsewhere. */
  readonly link?: SettingsLink;
}
