import type { ComponentType } from 'react';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { LoadingScreen } from '#ui/feedback/loading-screen.tsx';
import { titleTexts } from './texts/title-texts.ts';

/** The screens of the settings. Each comes with its code and texts when it is first shown. */
export class SettingsComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  constructor(private readonly messages: MessageFormatProvider) {
    messages.registerFormatProvider(titleTexts);
  }

  readonly MainView = this.createScreen(async () => (await import('./settings-main-view.tsx')).SettingsMainView);
  readonly ContactListSettings = this.createComingPage();
  readonly ChannelListSettings = this.createComingPage();
  readonly ContactFilterSettings = this.createComingPage();
  readonly SoundSettings = this.createComingPage();
  readonly MessengerSettings = this.createComingPage();
  readonly PrivacySettings = this.createComingPage();
  readonly Credits = this.createComingPage();
  /** The overview, for hosts that have routes of their own. */
  readonly Settings = this.createScreen(
    async () => (await import('./overview/settings-overview.tsx')).SettingsOverview,
  );
  readonly MentorSystemSettings = this.createScreen(
    async () => (await import('./mentor-system/mentor-system-settings.tsx')).MentorSystemSettings,
  );

  private createComingPage(): ComponentType {
    return this.createScreen(async () => (await import('./coming-soon.tsx')).ComingSoon);
  }

  private createScreen<TProps extends object>(load: () => Promise<ComponentType<TProps>>): ComponentType<TProps> {
    return createLateComponent(async () => {
      const [Screen, { screenTexts }] = await Promise.all([load(), import('./texts/screen-texts.ts')]);
      this.messages.registerFormatProvider(screenTexts);
      return Screen;
    }, LoadingScreen);
  }
}
