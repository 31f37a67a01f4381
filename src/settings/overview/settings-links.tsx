import type { ComponentType } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import type { SettingsPath } from '../settings-router.ts';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';

export interface SettingsLink {
  readonly path: SettingsPath;
  readonly icon: ComponentType<IconProps>;
  readonly title: MessageDescriptor;
  /** What a press is reported as. */
  readonly event: string;
}

interface SettingsLinksProps {
  title: MessageDescriptor;
  links: readonly SettingsLink[];
  navigate: (path: SettingsPath) => void;
}

/** A group of rows that open further screens. */
export function SettingsLinks({ title, links, navigate }: SettingsLinksProps) {
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  return (
    <ListGroup title={i18n.format(title)}>
      {links.map(link => (
        <SettingsNavigationRow
          key={link.path}
          iconLeft={link.icon}
          iconRight={IconChevronRight}
          caption={i18n.format(link.title)}
          onPress={() => {
            navigate(link.path);
            logEvent('Settings_Overview', link.event);
          }}
        />
      ))}
    </ListGroup>
  );
}
