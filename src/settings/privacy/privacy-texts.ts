/*
 * Holds the German and English texts for the privacy settings: the renaming options, the nickname
 * history and the choice of who may see the member's friends. Most entries are plain strings, but
 * two contain a plural form and need a number of days when they are formatted.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * In daysLeft and historyLockedFor, the argument must be called days, in both languages. The
 * number sign stands for its value: for daysLeft, 1 gives "1 day left" and 3 gives "3 days left",
 * while 0 takes the other form, "0 days left". The singular of historyLockedFor spells the number
 * out instead. The keys of the four renaming options match the option names used in the nickname
 * settings.
 */
export const privacyTexts = defineTexts({
  daysLeft: {
    id: 'settings.privacy.changeNickname.options.additionalInfo',
    de: 'Noch {days, plural, one {# Tag} other {# Tage}}',
    en: '{days, plural, one {# day} other {# days}} left',
  },
  celebrate: {
    id: 'settings.privacy.changeNickname.options.label',
    de: 'Wie willst du deine Umbenennung feiern?',
    en: 'How do you want to celebrate your renaming?',
  },
  showNickListEffect: {
    id: 'settings.privacy.changeNickname.options.showNickListEffect',
    de: 'Nicklisteneffekt - Nur Desktop App',
    en: 'Nicklist Effect - Desktop App Only',
  },
  showNickListIcon: {
    id: 'settings.privacy.changeNickname.options.showNickListIcon',
    de: 'Spezielles Nicklistenicon',
    en: 'Special nicklist icon',
  },
  showOnTopOfNickList: {
    id: 'settings.privacy.changeNickname.options.showOnTopOfNickList',
    de: 'Mich oben in der Nickliste anzeigen',
    en: 'Show me at the top of the nicklist',
  },
  specialGreeting: {
    id: 'settings.privacy.changeNickname.options.specialGreeting',
    de: 'Persönliche Begrüßung von Tolvar im Channel',
    en: 'Personal welcome from Tolvar in the channel',
  },
  historyLockedFor: {
    id: 'settings.privacy.changeNickname.showNicknameHistory.additionalInfo',
    de: 'Die Option kannst du in {days, plural, one {einem Tag} other {# Tagen}} deaktivieren',
    en: 'You can deactivate the option in {days, plural, one {one day} other {# days}}',
  },
  showNicknameHistory: {
    id: 'settings.privacy.changeNickname.showNicknameHistory.caption',
    de: 'Nickname Änderungsverlauf im Profil anzeigen',
    en: 'Show nickname history in profile',
  },
  renaming: { id: 'settings.privacy.changeNickname.title', de: 'Nickname Umbenennung', en: 'Nickname renaming' },
  hidden: { id: 'settings.privacy.friends.option.hidden', de: 'niemand', en: 'nobody' },
  onlyFriends: { id: 'settings.privacy.friends.option.only-friends', de: 'nur Freunde', en: 'only friends' },
  public: { id: 'settings.privacy.friends.option.public', de: 'alle (öffentlich)', en: 'all (public)' },
  whoMaySeeFriends: {
    id: 'settings.privacy.friends.sub-title',
    de: 'Wer darf deine Freunde sehen?',
    en: 'Who may see your friends?',
  },
  profile: { id: 'settings.privacy.profile.title', de: 'Profil', en: 'Profile' },
});
