import { createLateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { LateCredits, latePage } from './late-pages.ts';

/** The screens of the settings, also for features that show them inside their own. */
export class SettingsComponents {
  readonly MainView = createLateComponent(
    async () => (await import('./settings-main-view.tsx')).SettingsMainView,
    ScreenPlaceholder,
  );
  /** The overview, for hosts that have routes of their own. */
  readonly Settings = createLateComponent(
    async () => (await import('./overview/settings-overview.tsx')).SettingsOverview,
    ScreenPlaceholder,
  );
  readonly ContactListSettings = latePage('ContactListSettings');
  readonly ChannelListSettings = latePage('ChannelListSettings');
  readonly ContactFilterSettings = latePage('ContactFilterSettings');
  readonly SoundSettings = latePage('SoundSettings');
  readonly MessengerSettings = latePage('MessengerSettings');
  readonly PrivacySettings = latePage('PrivacySettings');
  readonly MentorSystemSettings = latePage('MentorSystemSettings');
  readonly Credits = LateCredits;
}
