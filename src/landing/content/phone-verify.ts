/*
 * Holds the German texts for checking a phone number by SMS, in the order a visitor meets them:
 * entering the number, entering the PIN, then success or a problem. The longer messages are rich
 * text built with the helpers from rich-text.ts, the short labels are plain strings. The
 * registration embeds the whole block in its last step, so a change here shows up there.
 */
import type { PhoneVerifyBlock } from '../phone-verify/phone-verify-configuration.ts';
import { bold, document, paragraph } from './rich-text.ts';

/**
 * Builds a message from a bold title and one paragraph per text, so a title with two texts gives
 * three paragraphs. The arrow function inside map is needed: paragraph takes any number of parts,
 * and handing it to map directly would add the index and the whole array as further parts.
 */
const asProblem = (title: string, ...texts: string[]) =>
  document(paragraph(bold(title)), ...texts.map(text => paragraph(text)));

/**
 * VERIFICATION_TOO_MANY_RETRIES appears twice with different meanings. Under PinInput it tells of
 * three wrong codes and offers a new PIN, under PhoneVerifyError it says that all PINs are used up
 * until tomorrow. Keep each text in its own list. The PIN's lifetime of 10 minutes is written out
 * both in the subtitle of PinInput and in the text for VERIFICATION_CODE_EXPIRED, so change the
 * two together. The times resendDelay and autoRedirectTime are strings, not numbers.
 */
export const phoneVerify: PhoneVerifyBlock = {
  component: 'PhoneVerify',
  PhoneNumberInput: [
    {
      title: 'Verifiziere deine Handynummer',
      subtitle:
        'Dies erhöht die Sicherheit deines Accounts und hilft unserem Team, auffälliges Verhalten besser zu erkennen.',
      phoneNumberInputLabel: 'Telefonnummer eingeben',
      errorInvalidNumber: 'Keine gültige Handynummer',
      buttonLabel: 'PIN senden',
      note1: 'Die SMS ist für dich kostenlos.',
      note2: 'Deine Nummer wird nicht veröffentlicht oder für Werbezwecke genutzt.',
    },
  ],
  PinInput: [
    {
      title: 'Bestätige deine PIN',
      subtitle: 'Die PIN wurde an {{phoneNumber}} gesendet. Deine PIN kannst du die nächsten 10 Minuten hier eingeben:',
      codeInputLabel: '{{index}}. Zahl des Codes',
      resendDelay: '180',
      newPinButtonLabel: 'Neue PIN senden',
      changeNumberLinkLabel: 'Handynummer korrigieren',
      errorMessages: [
        {
          key: 'VERIFICATION_TOO_MANY_RETRIES',
          text: document(
            paragraph('Du hast leider 3 mal den falschen Code eingegeben. Du kannst dir eine neue PIN senden lassen.'),
          ),
        },
        { key: 'VERIFICATION_CODE_WRONG', text: document(paragraph('Die Eingabe war leider falsch.')) },
        {
          key: 'VERIFICATION_CODE_EXPIRED',
          text: document(paragraph('Leider sind die 10 Minuten abgelaufen. Du kannst einen neuen PIN anfordern.')),
        },
      ],
    },
  ],
  PhoneVerifySuccess: [
    {
      title: 'Erfolgreich verifiziert!',
      subtitle: 'Jetzt kannst du die Murvels-Welt entdecken. Ich wünsche dir ganz viel Spaß dabei!',
      redirectText: 'Wir leiten dich in {{secondsLeft}} Sekunden automatisch weiter.',
      autoRedirectTime: '5',
      submitButtonLabel: "Los geht's!",
    },
  ],
  PhoneVerifyError: [
    {
      key: 'VERIFICATION_TOO_MANY_RETRIES',
      text: asProblem(
        'Maximale PIN-Anzahl erreicht',
        'Alle PINs, die wir dir zusenden konnten, hast du bereits aufgebraucht.',
        'Versuche es doch morgen nochmal!',
      ),
    },
    {
      key: 'PHONE_NUMBER_OF_BLOCKED_USER_SOFT',
      text: asProblem(
        'Ups!',
        'Da du bereits in der Vergangenheit negativ aufgefallen bist, ist eine Nutzung des Chats vorübergehend nicht möglich.',
        'Bei Fragen wende dich an den Support.',
      ),
    },
    {
      key: 'PHONE_NUMBER_OF_BLOCKED_USER_HARD',
      text: asProblem(
        'Ups!',
        'Da du bereits in der Vergangenheit wiederholt negativ aufgefallen bist, ist eine Nutzung des Chats vorübergend nicht möglich.',
        'Bei Fragen wende dich an den Support.',
      ),
    },
    {
      key: 'PHONE_NUMBER_INVALID',
      text: asProblem(
        'Ups!',
        'Die übermittelten Daten sind nicht gültig.',
        'Überprüfe deine Telefonnummer auf Richtigkeit.',
      ),
    },
    {
      key: 'PHONE_NUMBER_COUNTRY_BLOCKED',
      text: asProblem(
        'Ups!',
        'Leider ist in deinem Land eine Nutzung des Chats nicht möglich.',
        'Bei Fragen wende dich an den Support.',
      ),
    },
    {
      key: 'OTHER',
      text: asProblem(
        'Verifizierung gerade nicht möglich',
        'Leider können wir die Verifizierung gerade nicht durchführen.',
        'Versuche es doch später noch einmal.',
      ),
    },
  ],
};
