/*
 * Wraps the settings screens in late components, so that their code is imported dynamically. The
 * main view and the overview receive the full list of pages, joined from the settings' own and
 * those of the features. The single pages are looked up by path in the own list alone.
 */
import type { ComponentType } from 'react';
import { many } from '#core/container/dependencies.ts';
import { createLateComponent, type LateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import type { SettingsOverviewProps } from './overview/settings-overview.tsx';
import { $LoadSettingsPage, type SettingsPath } from './service-ids.ts';
import type { SettingsPage } from './settings-page.ts';

/** Provides the settings screens, also to features that show them inside their own. */
export class SettingsComponents {
  /**
   * Injects all the loaders as one array, which becomes the only constructor argument.
   */
  static readonly inject = [many($LoadSettingsPage)] as const;

  /**
   * Starts both loads together. The loaders are read inside the function, because field
   * initializers can run before the constructor has set them.
   */
  readonly MainView = createLateComponent(async () => {
    const [{ SettingsMainView }, pages] = await Promise.all([import('./settings-main-view.tsx'), this.loadPages()]);
    return () => <SettingsMainView pages={pages} />;
  }, ScreenPlaceholder);
  /** The overview, for features with their own navigation. */
  readonly Settings: ComponentType<Omit<SettingsOverviewProps, 'pages'>> = createLateComponent(async () => {
    const [{ SettingsOverview }, pages] = await Promise.all([
      import('./overview/settings-overview.tsx'),
      this.loadPages(),
    ]);
    // `pages` comes last, so the loaded list wins over the host's props.
    return props => <SettingsOverview {...props} pages={pages} />;
  }, ScreenPlaceholder);

  readonly ContactListSettings = this.createPage('ContactListSettings');
  readonly ChannelListSettings = this.createPage('ChannelListSettings');
  readonly ContactFilterSettings = this.createPage('ContactFilterSettings');
  readonly SoundSettings = this.createPage('SoundSettings');
  readonly MessengerSettings = this.createPage('MessengerSettings');
  readonly PrivacySettings = this.createPage('PrivacySettings');
  readonly MentorSystemSettings = this.createPage('MentorSystemSettings');
  readonly Credits = this.createPage('Credits');

  constructor(private readonly loadFeaturePages: readonly (() => Promise<SettingsPage>)[]) {}

  /**
   * `path` must belong to the settings' own pages. The type also allows 'Overview' and paths of
   * features, which this lookup doesn't find.
   */
  private createPage(path: SettingsPath): LateComponent<object> {
    return createLateComponent<object>(async () => {
      const { settingsPages } = await import('./settings-pages.ts');
      return settingsPages.find(page => page.path === path)!.Screen;
    }, ScreenPlaceholder);
  }

  /**
   * Keeps the own pages first and the feature pages in the order of their loaders, whichever
   * finishes first. If one load fails, the whole list fails.
   */
  private async loadPages(): Promise<readonly SettingsPage[]> {
    const [{ settingsPages }, ...featurePages] = await Promise.all([
      import('./settings-pages.ts'),
      ...this.loadFeaturePages.map(load => load()),
    ]);
    return [...settingsPages, ...featurePages];
  }
}
