import type { ComponentProps, ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Partner } from '../cache/use-partner.ts';
import { titlebarEvent } from '../conversation-events.ts';

const texts = defineTexts({ deleted: { id: 'DELETED_USER', de: 'Gelöschtes Mitglied', en: 'Deleted Member' } });

interface TitleOptions {
  readonly hideNegativeAuthenticityStates?: boolean;
  /** Opens the profile by default. */
  readonly onNickPress?: () => void;
}

type TitleLooks = Pick<ComponentProps<typeof NickWithIcons>, 'type' | 'state' | 'bold' | 'describedBy'>;

/** Returns a function that renders a partner's nick with its icons. */
export function usePartnerTitle(user: Partner | undefined, options: TitleOptions = {}) {
  const i18n = useService($I18n);
  const withProfiles = usePressWithService($ProfileNavigationService);
  return (looks: TitleLooks): ReactNode => {
    if (!user) return null;
    if (!user.nick) {
      return (
        <Text {...looks} italic numberOfLines={1} onPress={options.onNickPress}>
          {i18n.format(texts.deleted)}
        </Text>
      );
    }
    const showProfile = () => {
      titlebarEvent.track('Titlebar_Nickname');
      titlebarEvent.track('Titlebar_ShowProfile');
      withProfiles(profiles => profiles.showProfileForUser(user, { openedFromTrackingLabel: 'Conversation' }));
    };
    return (
      <NickWithIcons
        {...looks}
        user={user}
        hideNegativeAuthenticityStates={options.hideNegativeAuthenticityStates}
        onNickPress={options.onNickPress ?? showProfile}
        onAuthenticityIconPress={() => withProfiles(profiles => profiles.showAuthenticityForUser(user))}
      />
    );
  };
}
