/*
 * Holds the German and English texts of the screens for a refused session.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The names in braces must match the `values` of the components, such as `target` and
 * `lockedUntil`. Some texts are pieces of one sentence, so their outer spaces count: "This
 * nickname is " is followed by "locked until …" and then by " and will be unlocked automatically
 * during the following day."
 */
export const sessionErrorTexts = defineTexts({
  logout: { id: 'refresh-session-error.logout', de: 'Ausloggen', en: 'Logout' },
  couldNotConnect: {
    id: 'refresh-session-error.generic-message.headline',
    de: 'Wir konnten dich leider nicht verbinden.',
    en: 'Unfortunately we could not connect you.',
  },
  nicknameLocked: {
    id: 'refresh-session-error.locked.headline',
    de: '"{target}" ist gesperrt.',
    en: '"{target}" is locked.',
  },
  nicknameIs: { id: 'refresh-session-error.locked.nickname-is', de: 'Der Nickname ist ', en: 'This nickname is ' },
  permanentlyLocked: {
    id: 'refresh-session-error.locked.permanently-locked',
    de: 'permanent gesperrt.',
    en: 'permanently locked.',
  },
  lockedUntil: {
    id: 'refresh-session-error.locked.temporary.lockeduntil',
    de: 'bis einschließlich {lockedUntil, date} gesperrt',
    en: 'locked until {lockedUntil, date}',
  },
  unlockedNextDay: {
    id: 'refresh-session-error.locked.temporarily.unlock-next-day',
    de: ' und wird im Laufe des darauf folgenden Tages automatisch entsperrt.',
    en: ' and will be unlocked automatically during the following day.',
  },
  lockReason: { id: 'refresh-session-error.locked.reason', de: 'Begründung:', en: 'Reason: ' },
  lockContact: { id: 'refresh-session-error.locked.contact', de: 'Ansprechpartner: ', en: 'Contact: ' },
});
