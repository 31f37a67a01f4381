/*
 * Renders one titled group of links to settings pages. It receives the full list of pages and
 * picks those whose link names the requested group, so several groups can share the same list.
 * Each row then decides for itself whether it is visible, and on a press navigates and logs the
 * link's event.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import type { SettingsPath } from '../service-ids.ts';
import type { SettingsLink, SettingsPage } from '../settings-page.ts';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';

interface SettingsLinksProps {
  group: SettingsLink['group'];
  title: MessageDescriptor;
  pages: readonly SettingsPage[];
  navigate: (path: SettingsPath) => void;
}

export const SettingsLinks = createInjectedComponent(
  { name: 'SettingsLinks', inject: { i18n: $I18n }, props: declareProps<SettingsLinksProps>() },
  function SettingsLinks({ i18n, group, title, pages, navigate }) {
    // A page without a link, or with a link for another group, yields a value that React doesn't
    // render.
    return (
      <ListGroup title={i18n.format(title)}>
        {pages.map(
          ({ path, link }) =>
            link?.group === group && <SettingsLinkRow key={path} link={link} open={() => navigate(path)} />,
        )}
      </ListGroup>
    );
  },
);

const isAlwaysShown = () => true;

/**
 * A component of its own because useIsShown is a hook: called inside the map, the number of hooks
 * would change with the list of pages.
 */
const SettingsLinkRow = createInjectedComponent(
  {
    name: 'SettingsLinkRow',
    inject: { i18n: $I18n },
    props: declareProps<{ link: SettingsLink; open: () => void }>(),
  },
  function SettingsLinkRow({ i18n, link, open }) {
    const logEvent = useLogEvent();
    // A link without a condition of its own falls back to the constant that returns true, so the
    // call below needs no branch.
    const { useIsShown = isAlwaysShown } = link;
    if (!useIsShown()) return null;
    return (
      <SettingsNavigationRow
        iconLeft={link.icon}
        iconRight={IconChevronRight}
        caption={i18n.format(link.title)}
        onPress={() => {
          open();
          logEvent('Settings_Overview', link.event);
        }}
      />
    );
  },
);
