/*
 * Builds the messages shown after a member has allowed or blocked pictures from someone. Both
 * builders only return data; the image service shows it once the request has succeeded. Each picks
 * a text without a name if the nick is empty, because the usual text would have a gap there.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarData } from '#ui/feedback/snackbar-service.ts';
import hiddenPicture from '#ui/pictures/messenger/pictures-hidden.svg';
import shownPicture from '#ui/pictures/messenger/pictures-shown.svg';

const texts = defineTexts({
  shown: {
    id: 'SNACKBAR_PICTURES_SHOWN_TEXT',
    de: 'Bilder von {name} werden dir jetzt angezeigt!',
    en: 'You can now see pictures of {name}!',
  },
  shownWithoutNick: {
    id: 'SNACKBAR_PICTURES_SHOWN_TEXT_NO_NICK',
    de: 'Bilder von diesem Mitglied werden dir jetzt angezeigt!',
    en: 'Pictures from this member will now be shown to you!',
  },
  shownSubtext: {
    id: 'SNACKBAR_PICTURES_SHOWN_SUBTEXT',
    de: 'Schönes Bild, oder? Schick doch auch eins!',
    en: "Nice picture, isn't it? Send one too!",
  },
  hidden: {
    id: 'SNACKBAR_PICTURES_HIDDEN_TEXT',
    de: 'Bilder von {name} sind nun blockiert.',
    en: 'Pictures from {name} are now hidden.',
  },
  hiddenWithoutNick: {
    id: 'SNACKBAR_PICTURES_HIDDEN_TEXT_NO_NICK',
    de: 'Bilder von diesem Mitglied sind nun blockiert.',
    en: 'Pictures from this user are now hidden.',
  },
  hiddenSubtext: {
    id: 'SNACKBAR_PICTURES_HIDDEN_SUBTEXT',
    de: 'Bilder von diesem Mitglied werden dir nicht mehr angezeigt.',
    en: 'Pictures from this user are no longer shown to you.',
  },
});

/**
 * Adds the name so that messages about different members have different types: 'nick1' gives
 * picturesShown_nick1, while an empty name gives plain picturesShown.
 */
const typeFor = (type: string, name: string) => (name ? `${type}_${name}` : type);

/**
 * The name is passed in both cases; the text for an empty one has no placeholder and doesn't use
 * it.
 */
export const picturesShownSnackbar = (i18n: I18n, name: string): SnackbarData => ({
  type: typeFor('picturesShown', name),
  text: i18n.format(name ? texts.shown : texts.shownWithoutNick, { name }),
  subtext: i18n.format(texts.shownSubtext),
  adornment: shownPicture,
});

export const picturesHiddenSnackbar = (i18n: I18n, name: string): SnackbarData => ({
  type: typeFor('picturesHidden', name),
  text: i18n.format(name ? texts.hidden : texts.hiddenWithoutNick, { name }),
  subtext: i18n.format(texts.hiddenSubtext),
  adornment: hiddenPicture,
});
