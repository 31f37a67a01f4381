import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { AlbumDetails } from './photos/album-details.tsx';
import { profileTexts } from './profile-texts.ts';
import { ProfileView } from './profile-view.tsx';

/** Lends the profile's screens. */
export class ProfileService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly MainView = ProfileView;
  readonly AlbumDetails = AlbumDetails;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(profileTexts);
  }
}
