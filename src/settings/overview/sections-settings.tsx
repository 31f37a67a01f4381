/*
 * Puts together the links to the settings of the app's individual sections. Fixed groups of links
 * are kept as constants, and the component joins them on each render according to three
 * conditions: a prop from the caller, the member's mentor status and a feature flag. The order of
 * the joined list is fixed, so a missing link closes the gap without moving the others around.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { newAppMurvelTransferFlag } from '#core/feature-flags/flags.ts';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { $FeatureService } from '#core/service-ids.ts';
import { IconChannel, IconChannels, IconContacts, IconMessage, IconPicora } from '#ui/icons/navigation-icons.ts';
import { IconMentorSystem, IconSafe } from '#ui/icons/settings-icons.ts';
import { useActiveMentorStatus } from '../mentor-system/use-active-mentor-status.ts';
import type { SettingsPath } from '../settings-router.ts';
import { overviewTexts } from './overview-texts.ts';
import { type SettingsLink, SettingsLinks } from './settings-links.tsx';

/**
 * These two links appear or disappear together, as one condition covers both.
 */
const channelLinks: readonly SettingsLink[] = [
  {
    path: 'ChannelListSettings',
    icon: IconChannels,
    title: overviewTexts.channelList,
    event: 'ChannelListSettings_Clicked',
  },
  {
    path: 'ChannelSettings',
    icon: IconChannel,
    title: overviewTexts.channel,
    event: 'Channelsettings_Clicked',
  },
];

/**
 * Included without a condition.
 */
const peopleLinks: readonly SettingsLink[] = [
  {
    path: 'MessengerSettings',
    icon: IconMessage,
    title: screenTitles.messengerSettingsTitle,
    event: 'Messenger_Clicked',
  },
  {
    path: 'ContactListSettings',
    icon: IconContacts,
    title: overviewTexts.contactList,
    event: 'Contactsettings_Clicked',
  },
];

const mentorLink: SettingsLink = {
  path: 'MentorSystemSettings',
  icon: IconMentorSystem,
  title: screenTitles.mentorSystemSettingsTitle,
  event: 'MentorSystemSettings_Clicked',
};

const murvelAccessLink: SettingsLink = {
  path: 'MurvelAccessSettings',
  icon: IconSafe,
  title: overviewTexts.murvelAccess,
  event: 'MurvelAccess_Clicked',
};

const picoraLink: SettingsLink = {
  path: 'PicoraSettings',
  icon: IconPicora,
  title: overviewTexts.picora,
  event: 'Picora_Clicked',
};

interface SectionsSettingsProps {
  shouldShowChannelSetting: boolean;
  navigate: (path: SettingsPath) => void;
}

export const SectionsSettings = createInjectedComponent(
  { name: 'SectionsSettings', inject: { features: $FeatureService }, props: declareProps<SectionsSettingsProps>() },
  function SectionsSettings({ features, shouldShowChannelSetting, navigate }) {
    // Any status other than undefined counts, whatever its value. The hook is called
    // unconditionally, so the order of hooks stays stable.
    const isMentor = useActiveMentorStatus() !== undefined;
    // The method takes a list and asks for at least one enabled flag; with one entry it comes down
    // to that flag.
    const hasMurvelAccess = features.hasSomeFlagsEnabled([newAppMurvelTransferFlag]);
    // An unmet condition spreads an empty array, which adds nothing. For a mentor without channel
    // settings, for example, the list starts with the messenger and contact list links, and the
    // mentor link comes next.
    return (
      <SettingsLinks
        title={overviewTexts.sectionsGroup}
        links={[
          ...(shouldShowChannelSetting ? channelLinks : []),
          ...peopleLinks,
          ...(isMentor ? [mentorLink] : []),
          ...(hasMurvelAccess ? [murvelAccessLink] : []),
          picoraLink,
        ]}
        navigate={navigate}
      />
    );
  },
);
