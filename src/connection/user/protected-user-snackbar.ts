import { formatMessage } from '#core/i18n/format-message.ts';
import errorPicture from '#ui/pictures/error.svg';
import { userDataTexts } from './user-data-texts.ts';

/** Returns the message for members who can't be ignored or blocked. */
export function protectedUserSnackbar(kind: 'ignore' | 'block') {
  return {
    type: `changeIgnoreStateProtectedUser_${kind}`,
    text: () => formatMessage(kind === 'block' ? userDataTexts.blockRefused : userDataTexts.ignoreRefused),
    adornment: errorPicture,
  };
}
