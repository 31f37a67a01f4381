/*
 * Turns the service's join error into a headline and an explanation in the user's language. The
 * error's type is the key into a table of texts, one function picks the entry, and another
 * supplies a single set of placeholder values for all of them. A type without an entry falls back
 * to the free text that the service may have sent. If no channel name is given, the table isn't
 * consulted and a general message is returned.
 */
import type { ChannelJoinErrorFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { ChannelJoinErrorType } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { JoinErrorMessage } from './join-error-modal.ts';

/** Error messages by the type of the service's error. */
const reasons = defineTexts({
  DOES_NOT_EXIST: {
    id: 'CANNOT_JOIN_DOES_NOT_EXIST',
    de: 'Der Channel {channel} existiert nicht.',
    en: "The channel {channel} doesn't exist.",
  },
  IS_SYSTEM_CHANNEL: {
    id: 'CANNOT_JOIN_IS_SYSTEM_CHANNEL',
    de: 'Der Channel {channel} kann nicht neu angelegt werden, da ein gleichnamiger System-Channel bereits existiert.',
    en: "The channel {channel} can't be created because there is a system channel with the same name.",
  },
  CHANNEL_NAME_CONTAINS_CORRUPT_CHAR: {
    id: 'CANNOT_JOIN_CONTAINS_CORRUPT_CHAR',
    de: 'Der Channel {channel} kann nicht neu angelegt werden, da er ein ungültiges Zeichen enthält. Alle Buchstaben und Zahlen sowie folgende Zeichen sind im Channelnamen erlaubt: {allowedChars}.',
    en: "The channel {channel} can't be created because its name contains invalid characters. Allowed are letters, digits and the following characters: {allowedChars}.",
  },
  CHANNEL_NAME_RESERVED: {
    id: 'CANNOT_JOIN_CHANNEL_NAME_RESERVED',
    de: 'Der Channel {channel} kann nicht neu angelegt werden, da der gewählte Name bereits reserviert ist.',
    en: "The channel {channel} can't be created because the name has already been reserved.",
  },
  CHANNEL_NAME_MAY_COLLIDE_WITH_MY_CHANNEL: {
    id: 'CANNOT_JOIN_MAY_COLLIDE_WITH_MY_CHANNEL',
    de: 'Der Channel {channel} kann nicht neu angelegt werden, da der gewählte Name mit einem MyChannel-Tochterchannel kollidieren könnte.',
    en: "The channel {channel} can't be created, because its name could collide with a subchannel of a MyChannel.",
  },
  INVISIBLE_CHANNEL_RESTRICTION: {
    id: 'CANNOT_JOIN_INVISIBLE_CHANNEL_RESTRICTION',
    de: 'Unsichtbare Channel können lediglich {statusName} anlegen.',
    en: 'Invisible channels can only be created by {statusName}',
  },
  LOCKED: {
    id: 'CANNOT_JOIN_LOCKED',
    de: 'Der Channel {channel} (Besitzer: {owner}) ist derzeit gesperrt.',
    en: 'The channel {channel} (owner: {owner}) is currently locked.',
  },
  AGE_AND_GENDER_REQUIRED: {
    id: 'CANNOT_JOIN_AGE_AND_GENDER_REQUIRED',
    de: 'Um diesen Channel betreten zu können, musst du dein Alter und Geschlecht im Profil angeben.',
    en: 'You need to provide your age and gender in the profile to join the channel.',
  },
  AGE_NOT_VERIFIED: {
    id: 'CANNOT_JOIN_AGE_NOT_VERIFIED',
    de: 'Um diesen Channel zu betreten, musst du vorher dein Alter verifizieren und älter als {minAge} sein.',
    en: 'You need to verify your age and be at least {minAge} years old to join this channel.',
  },
  AGE_REQUIRED: {
    id: 'CANNOT_JOIN_AGE_REQUIRED',
    de: 'Um diesen Channel betreten zu können, musst du dein Alter im Profil angeben.',
    en: 'You need to provide your age in the profile to join this channel.',
  },
  ALREADY_IN_CHANNEL: {
    id: 'CANNOT_JOIN_ALREADY_IN_CHANNEL',
    de: 'Du bist bereits in diesem Channel.',
    en: 'You are already in this channel.',
  },
  APP_DEVELOPER_ONLY: {
    id: 'CANNOT_JOIN_APP_DEVELOPER_ONLY',
    de: 'Du kannst diesen Channel nur als App-Entwickler betreten.',
    en: 'You need to be an app developer to join this channel.',
  },
  BANNED_TEMPORARILY: {
    id: 'CANNOT_JOIN_BANNED_TEMPORARILY',
    de: 'Für diesen Channel wurdest du leider bis morgen früh gesperrt.',
    en: "You're blocked for this channel until tomorrow morning.",
  },
  CM_REQUIRED: {
    id: 'CANNOT_JOIN_CM_REQUIRED',
    de: 'Um diesen Channel zu betreten, musst du CM oder ein HZM sein.',
    en: 'You need to be a CM or HZM to join this channel.',
  },
  FULL: {
    id: 'CANNOT_JOIN_FULL',
    de: 'Dieser Channel ist auf maximal {maxUsers} Leute beschränkt, bitte wähle einen anderen Channel.',
    en: 'This channel is restricted to {maxUsers} users, please choose another channel.',
  },
  IPHONE_REQUIRED: {
    id: 'CANNOT_JOIN_IPHONE_REQUIRED',
    de: 'Du kannst diesen Channel nur mit einem iPhone betreten.',
    en: 'You can only join this channel with an iPhone.',
  },
  NEED_TO_LEAVE_CURRENT_CHANNEL: {
    id: 'CANNOT_JOIN_NEED_TO_LEAVE_CURRENT_CHANNEL',
    de: 'Verlasse zuerst den Channel {otherChannel}, um diesen Channel zu betreten.',
    en: 'Leave the channel {otherChannel} to join this channel.',
  },
  NO_PERMISSION: {
    id: 'CANNOT_JOIN_NO_PERMISSION',
    de: 'Du kannst diesen Channel aktuell nicht betreten.',
    en: "You can't join this channel at the moment.",
  },
  NOT_ENOUGH_MURVELS: {
    id: 'CANNOT_JOIN_NOT_ENOUGH_MURVELS',
    de: 'Du braucht mindestens {minMurvel} Murvel, um diesen Channel zu betreten.',
    en: 'You need at least {minMurvel} Murvel to join this channel.',
  },
  NOT_ENOUGH_REGISTERED_DAYS: {
    id: 'CANNOT_JOIN_NOT_ENOUGH_REGISTERED_DAYS',
    de: 'Um diesen Channel zu betreten, musst du mindestens {minDays} Tage bei Murvels registriert sein.',
    en: 'You need to be registered at Murvels for at least {minDays} to join this channel.',
  },
  NOT_ENOUGH_RIGHTS: {
    id: 'CANNOT_JOIN_NOT_ENOUGH_RIGHTS',
    de: 'Du hast nicht die notwendigen Rechte, um diesen Channel zu betreten.',
    en: "You don't have the required rights to join this channel.",
  },
  NOT_ENOUGH_VIVOZA_MONTHS: {
    id: 'CANNOT_JOIN_NOT_ENOUGH_VIVOZA_MONTHS',
    de: 'Um diesen Channel zu betreten, musst du mindestens {vivozaMonths} Monate Vivoza gewesen sein.',
    en: 'You need to be Vivoza for at least {vivozaMonths} months to join this channel.',
  },
  NOT_ENOUGH_TRADEABLE_SMILEYS: {
    id: 'CANNOT_JOIN_NOT_ENOUGH_TRADEABLE_SMILEYS',
    de: 'Du brauchst mindestens {minSmileys, plural, one {einen tauschbaren Smiley oder Abo-Basic-Smiley} other {# tauschbare Smileys oder Abo-Basic-Smileys}}, um diesen Channel betreten zu können.',
    en: 'You need at least {minSmileys, plural, one {one tradeable Smiley or Abo-Basic-Smiley} other {# tradeable Smileys or Abo-Basic-Smileys}} to join this channel.',
  },
  NOT_OPEN: {
    id: 'CANNOT_JOIN_NOT_OPEN',
    de: 'Dieser Channel ist zurzeit geschlossen. Er ist nur zwischen {startTime} und {endTime} betretbar.',
    en: 'The channel is currently closed. It is open between {startTime} and {endTime}.',
  },
  ONLY_ONE_USER_PER_IP: {
    id: 'CANNOT_JOIN_ONLY_ONE_USER_PER_IP',
    de: 'In diesem Channel ist pro IP nur ein Nick erlaubt. Da {otherNick} dieselbe IP hat, ist ein Login im Moment nicht möglich.',
    en: "In this channel, only one nick per IP is allowed. {otherNick} has the same IP, so you can't login.",
  },
  PARTY_REQUIRED: {
    id: 'CANNOT_JOIN_PARTY_REQUIRED',
    de: 'Du kannst diesen Channel nur als Parteimitglied betreten. Gib dazu /partei ein.',
    en: 'You need to be a member of a party to join this channel. Use /partei.',
  },
  PHOTO_REQUIRED: {
    id: 'CANNOT_JOIN_PHOTO_REQUIRED',
    de: 'Um diesen Channel betreten zu können, musst du ein Foto hochladen.',
    en: 'You need to upload a photo to join this channel.',
  },
  SECRET_REASON: {
    id: 'CANNOT_JOIN_SECRET_REASON',
    de: 'Diesen Channel kannst du aus geheimnisvollen Gründen nicht betreten...',
    en: "You can't join this channel due to mysterious reasons...",
  },
  SMARTHPHONES_NOT_ALLOWED: {
    id: 'CANNOT_JOIN_SMARTHPHONES_NOT_ALLOWED',
    de: 'Du kannst diesen Channel nicht mit einem Smartphone betreten.',
    en: "You can't join this channel with a smartphone.",
  },
  STATUS_TOO_LOW: {
    id: 'CANNOT_JOIN_STATUS_TOO_LOW',
    de: 'Nur {statusName} können diesen Channel betreten.',
    en: 'Only {statusName} can join this channel.',
  },
  TOO_OLD: {
    id: 'CANNOT_JOIN_TOO_OLD',
    de: 'Du kannst diesen Channel nicht betreten, da er für jüngere Nutzer reserviert ist.',
    en: "You can't join this channel beacuse it is reserved for younger users.",
  },
  TOO_YOUNG: {
    id: 'CANNOT_JOIN_TOO_YOUNG',
    de: 'Du musst mindestens {minAge} Jahre alt sein, um diesen Channel betreten zu können.',
    en: 'You have to be at least {minAge} years old to join this channel.',
  },
  URL_RESTRICTION: {
    id: 'CANNOT_JOIN_URL_RESTRICTION',
    de: 'Du kannst diesen Channel leider nicht betreten.',
    en: "Unfortunately you can't join this channel.",
  },
  VERIFIED_PHOTO_REQUIRED: {
    id: 'CANNOT_JOIN_VERIFIED_PHOTO_REQUIRED',
    de: 'Du kannst diesen Channel nur betreten, wenn du ein verifiziertes Foto hast.',
    en: 'You can only join this channel with a verified photo.',
  },
  WRONG_GENDER_MALE: {
    id: 'CANNOT_JOIN_WRONG_GENDER_MALE',
    de: 'Dieser Channel kann nur von männlichen Mitgliedern betreten werden.',
    en: 'This channel can only be joined by male users.',
  },
  WRONG_GENDER_FEMALE: {
    id: 'CANNOT_JOIN_WRONG_GENDER_FEMALE',
    de: 'Dieser Channel kann nur von weiblichen Mitgliedern betreten werden.',
    en: 'This channel can only be joined by female users.',
  },
});

/**
 * The `select` compares the error's type with 'OTHER' in capitals, while the lower-case `other` is
 * the fallback branch that the message syntax demands. The two must not be merged or changed in
 * case. LOCKED therefore ends in '(Code: LOCKED)', and OTHER, whose code would tell the reader
 * nothing, adds no code. The space before the braces belongs to the fixed part, so it remains at
 * the end of the headline for OTHER.
 */
const texts = defineTexts({
  headline: {
    id: 'CANNOT_JOIN_HEADLINE',
    de: 'Kann Channel "{id}" nicht betreten {error, select, OTHER {} other {(Code: {error})}}',
    en: 'Cannot join channel "{id}" {error, select, OTHER {} other {(code: {error})}}',
  },
  initialHeadline: {
    id: 'CANNOT_JOIN_INITIALLY_HEADLINE',
    de: 'Kann keinen Channel betreten {error, select, OTHER {} other {(Code: {error})}}',
    en: 'Cannot join any channel {error, select, OTHER {} other {(code: {error})}}',
  },
  initialMessage: {
    id: 'CANNOT_JOIN_INITIALLY_MESSAGE',
    de: 'Bitte wähle einen anderen Channel.',
    en: 'Please choose another channel.',
  },
});

/**
 * Returns the message that explains why a channel can't be joined. Without the channel's name, it is only a general
 * one.
 */
export function cannotJoinMessage(i18n: I18n, error: ChannelJoinErrorFragment, name?: string): JoinErrorMessage {
  const { type } = error;
  // An empty name is treated like a missing one, since a headline with empty quotes would make no
  // sense. This check has to come before the lookup, because many of the texts mention the
  // channel.
  if (!name) {
    // Only the type is used here, so details are dropped: FULL with a maximum of 1200 users gives
    // 'Kann keinen Channel betreten (Code: FULL)' and the request to choose another channel,
    // without the number.
    return { headline: i18n.format(texts.initialHeadline, { error: type }), text: i18n.format(texts.initialMessage) };
  }
  // Undefined for a type that has no text of its own, such as OTHER or SESSION_INVALID. The return
  // below relies on this to decide between a text from the table and the free text.
  const reason = reasonFor(error);
  // A text from the table wins, and free text sent along with such an error isn't shown. OTHER
  // with the free text 'Heute nicht.' shows just that, and SESSION_INVALID without any leaves the
  // text empty, so the headline with its code is all the user gets. Every placeholder in the table
  // needs a value from `valuesOf`, which also maps differing names: `maxUser` fills {maxUsers},
  // and `userNick` fills both {owner} and {otherNick}. A missing number of smileys becomes 0
  // instead of an empty string, because the plural form needs a number.
  return {
    headline: i18n.format(texts.headline, { id: name, error: type }),
    text: reason ? i18n.format(reason, valuesOf(error, name)) : (error.freetext ?? ''),
  };
}

/**
 * Finds the text by type alone, except for the one type whose wording depends on a second field. A
 * new error type normally needs just an entry in the table under its exact name, plus a value in
 * `valuesOf` if its text has a new placeholder.
 */
function reasonFor({ type, requiredGender }: ChannelJoinErrorFragment): MessageDescriptor | undefined {
  // The table has no entry called WRONG_GENDER, only one for each gender, so without this line the
  // lookup would find nothing and the user would see the free text. 'FEMALE' leads to 'Dieser
  // Channel kann nur von weiblichen Mitgliedern betreten werden.'
  if (type === 'WRONG_GENDER') return reasons[requiredGender === 'MALE' ? 'WRONG_GENDER_MALE' : 'WRONG_GENDER_FEMALE'];
  // The cast lets any error type be used as a key and makes the result possibly undefined, which
  // the caller has to handle. It also means that the compiler doesn't report a type without a
  // text. The keys must match the service's types letter by letter: if one is renamed only in the
  // table, its text silently gives way to the free text.
  return (reasons as Partial<Record<ChannelJoinErrorType, MessageDescriptor>>)[type];
}

/** Returns the placeholders for all texts. Each text uses some of them. */
const valuesOf = (error: ChannelJoinErrorFragment, name: string) => ({
  channel: name,
  allowedChars: '',
  statusName: error.requiredStatusName ?? '',
  owner: error.userNick ?? '',
  otherNick: error.userNick ?? '',
  otherChannel: error.otherChannelName ?? '',
  minAge: error.minAge ?? '',
  maxUsers: error.maxUser ?? '',
  minMurvel: error.minMurvels ?? '',
  minDays: error.minRegisteredDays ?? '',
  vivozaMonths: error.minVivozaMonths ?? '',
  minSmileys: error.minTradeableSmileys ?? 0,
  startTime: error.startTime ?? '',
  endTime: error.endTime ?? '',
});
