import { Disposable } from '#core/foundation/disposable.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $DeepLinkingService } from '#shell/service-ids.ts';
import { AlbumDetails } from './photos/album-details.tsx';
import type { ProfileNavigationService } from './profile-navigation-service.ts';
import { profileTexts } from './profile-texts.ts';
import { ProfileView } from './profile-view.tsx';
import { $ProfileNavigationService } from './service-ids.ts';

/** Lends the profile's screens, and opens them by link. */
export class ProfileService {
  static readonly inject = [$MessageFormatProvider, $DeepLinkingService, $ProfileNavigationService] as const;

  readonly dispose = Disposable.fn();

  readonly MainView = ProfileView;
  readonly AlbumDetails = AlbumDetails;

  constructor(formats: MessageFormatProvider, deepLinks: DeepLinkingService, navigation: ProfileNavigationService) {
    formats.registerFormatProvider(profileTexts);
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, nick) => {
        if (type === 'Profile') navigation.showProfileForNick(nick);
      }),
    );
  }
}
