import type { ComponentType } from 'react';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import type { NavBarConfig } from '#ui/router/route-config.ts';
import type { SettingsPath } from './service-ids.ts';

/** The row in the overview that opens a page. */
export interface SettingsLink {
  readonly group: 'general' | 'sections';
  readonly icon: ComponentType<IconProps>;
  readonly title: MessageDescriptor;
  /** Reported to analytics when the row is pressed. */
  readonly event: string;
  /** Hides the row when another feature shows the overview, because that feature links to the page itself. */
  readonly isHiddenInOtherFeatures?: boolean;
  /** A hook that hides the row from some members. */
  readonly useIsShown?: () => boolean;
}

/** Describes a page of the settings. */
export interface SettingsPage extends Pick<NavBarConfig, 'navIconStyle' | 'hideTitleBar'> {
  readonly path: SettingsPath;
  readonly title?: MessageDescriptor | string;
  /** Reported to analytics when the page is closed by the title bar's icon. */
  readonly leaving?: readonly [category: string, action: string];
  readonly Screen: ComponentType;
  /** Undefined for pages that aren't opened from the overview. */
  readonly link?: SettingsLink;
}
