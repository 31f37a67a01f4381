/*
 * Runs the function that words join errors with the real German texts and message formatter, so
 * that mistakes in the placeholders or the plural and select syntax show up as well. Each row
 * gives an error, a channel name and the expected headline and text.
 */
import { expect, test } from 'vitest';
import type { ChannelJoinErrorFragment } from '#connection/operations/fragments/channels.generated.ts';
import { I18n } from '#core/i18n/i18n.ts';
import { enUS, LocaleId } from '#core/i18n/locale-id.ts';
import { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { cannotJoinMessage } from './cannot-join-message.ts';

const i18n = new I18n(LocaleId.fromLocaleCode('de')!, enUS, new MessageFormatProvider());

// The rows cover a text with values, the service's own free text, a type without any text, the
// choice by gender, the singular form and a missing name. With type OTHER the code is left out,
// but the space before it stays in the headline.
test.each<[error: Partial<ChannelJoinErrorFragment>, name: string | undefined, headline: string, text: string]>([
  [
    { type: 'LOCKED', userNick: 'Basti' },
    'Werkstatt',
    'Kann Channel "Werkstatt" nicht betreten (Code: LOCKED)',
    'Der Channel Werkstatt (Besitzer: Basti) ist derzeit gesperrt.',
  ],
  [{ type: 'OTHER', freetext: 'Heute nicht.' }, 'Bar', 'Kann Channel "Bar" nicht betreten ', 'Heute nicht.'],
  [{ type: 'SESSION_INVALID' }, 'Bar', 'Kann Channel "Bar" nicht betreten (Code: SESSION_INVALID)', ''],
  [
    { type: 'WRONG_GENDER', requiredGender: 'FEMALE' },
    'Bar',
    'Kann Channel "Bar" nicht betreten (Code: WRONG_GENDER)',
    'Dieser Channel kann nur von weiblichen Mitgliedern betreten werden.',
  ],
  [
    { type: 'NOT_ENOUGH_TRADEABLE_SMILEYS', minTradeableSmileys: 1 },
    'Bar',
    'Kann Channel "Bar" nicht betreten (Code: NOT_ENOUGH_TRADEABLE_SMILEYS)',
    'Du brauchst mindestens einen tauschbaren Smiley oder Abo-Basic-Smiley, um diesen Channel betreten zu können.',
  ],
  [
    { type: 'FULL', maxUser: 1200 },
    undefined,
    'Kann keinen Channel betreten (Code: FULL)',
    'Bitte wähle einen anderen Channel.',
  ],
])('%j for channel %j', (error, name, headline, text) => {
  expect(cannotJoinMessage(i18n, error as ChannelJoinErrorFragment, name)).toEqual({ headline, text });
});
