import { useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconSearch, IconSettings } from '#ui/icons/icons.ts';
import { channelListNavigation } from '../channel-list-router.ts';
import { channelListTexts } from '../channel-list-texts.ts';
import { ExpansionScope } from '../entries/expanded-groups.tsx';
import { ChannelSearch } from '../search/channel-search.tsx';
import { ChannelListTabs } from './channel-list-tabs.tsx';

/** The tabs of the channel list, or the search. */
export function Overview() {
  const i18n = useService($I18n);
  const navigate = channelListNavigation.useNavigate();
  /** Undefined before the first search. */
  const [isSearching, setSearching] = useState<boolean>();
  channelListNavigation.useConfigureNavBar(
    {
      hideTitleBar: isSearching,
      iconList: [
        // The search replaces the title bar with this button, which therefore takes the focus when it is there again.
        <div key="search" ref={isSearching === false ? focusButton : undefined}>
          <IconSearch
            size="large"
            onPress={() => setSearching(true)}
            ariaLabel={i18n.format(channelListTexts.search)}
          />
        </div>,
        <IconSettings
          key="settings"
          size="large"
          onPress={() => navigate('channel-list-settings')}
          ariaLabel={i18n.format(screenTitles.settingsTitle)}
        />,
      ],
    },
    [isSearching],
  );
  return (
    <ExpansionScope>
      {isSearching ? <ChannelSearch onClose={() => setSearching(false)} /> : <ChannelListTabs />}
    </ExpansionScope>
  );
}

/** Focuses the button in an element, unless the focus is elsewhere. */
function focusButton(element: HTMLElement | null) {
  if (document.activeElement === document.body) element?.querySelector<HTMLElement>('[role="button"]')?.focus();
}
