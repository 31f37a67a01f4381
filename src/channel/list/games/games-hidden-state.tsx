/*
 * Shows an empty state whose button switches the games category back on. A press reads the
 * categories from the settings, builds a new list with GAMES active and hands it to the settings
 * service. If that fails, a generic error appears as a snackbar.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { gameTexts } from './game-texts.ts';

/** Shown if the member has hidden games in the settings. Offers to show them again. */
export const GamesHiddenState = createInjectedComponent(
  {
    name: 'GamesHiddenState',
    inject: { i18n: $I18n, settings: $ClientSettingsService, snackbars: $SnackbarService },
  },
  function GamesHiddenState({ i18n, settings, snackbars }) {
    const showGames = () => {
      const categories = settings.channelListCategories;
      // Without a GAMES entry there is nothing to switch on, so the settings are left alone.
      if (!categories.some(({ category }) => category === 'GAMES')) return;
      // The other entries and their order are kept, because the complete list is passed on. The
      // GAMES entry is copied and not mutated.
      const withGames = categories.map(entry => (entry.category === 'GAMES' ? { ...entry, active: true } : entry));
      settings
        .setChannelListCategories({ categories: withGames }, { skipDebounce: true })
        .catch(() => snackbars.showGenericError());
    };
    return (
      <EmptyState
        title={i18n.format(gameTexts.hidden)}
        description={i18n.format(gameTexts.hiddenText)}
        image={emptyPicture}
        imageWidth={69}
        imageHeight={63}
        fullHeight={false}
        button={{ text: i18n.format(gameTexts.unhide), onClick: showGames }}
      />
    );
  },
);
