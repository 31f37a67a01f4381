/*
 * Describes the whole registration as data: a list of steps, each made of blocks whose component
 * names say what to show. Small helpers build the recurring shapes, while pictures, phone check
 * and protection notice come from their own modules. The order of the steps matters, because the
 * later ShowIf blocks compare the age and so have to follow AgeQuestion. The age decides which
 * consent is asked for and whether the question about erotic channels appears. The last step
 * carries the messages for a failed or aborted registration and the phone check.
 */
import type {
  Block,
  ErrorMessage,
  PromptBlock,
  RegistrationConfiguration,
  RegistrationStepBlock,
  SelectionOption,
} from '../registration/configuration.ts';
import { phoneVerify } from './phone-verify.ts';
import { protectionNotice } from './protection-notice.ts';
import {
  birthdayCake,
  friends,
  genders,
  identityCard,
  interests,
  sadMurvel,
  signs,
  silhouette,
} from './registration-pictures.ts';
import { bold, document, heading, link, paragraph } from './rich-text.ts';

/**
 * Vite fills in the variable at build time, so changing the address takes a new build. The
 * fallback applies only if the variable is not defined at all.
 */
const genderArticle = import.meta.env.VITE_HELP_GENDER ?? '/landing-page/faq/index.html';
/**
 * The paragraph helper passes nodes on without copying them, so both consent steps contain this
 * very object, and the same goes for the privacy link. Treat them as read-only.
 */
const terms = link('AGB', '/agb');
const privacyPolicy = link('Datenschutzerklärung', '/datenschutz');
/**
 * Shared by all options that consist of text alone, for the still and the moving picture alike.
 */
const noPicture = { filename: '' };

/**
 * Blocks keep the order in which they are passed, so a heading given first comes before its input.
 */
const step = (id: string, ...blocks: Block[]): RegistrationStepBlock => ({ component: 'RegistrationStep', id, blocks });
/**
 * Takes the same nodes as document() and wraps them into a block, so that text can stand between
 * inputs in a step's list.
 */
const content = (...nodes: Parameters<typeof document>): Block => ({ component: 'Content', text: document(...nodes) });
/**
 * Gives options without a drawing the same fields as those that spread the result of lively().
 */
const asTextOption = (id: string, label: string): SelectionOption => ({
  id,
  label,
  image: noPicture,
  motionImage: noPicture,
});
/**
 * Unlike asProblem in phone-verify.ts, this adds no title. Messages that want one pass a bold
 * paragraph first.
 */
const errorMessage = (key: string, ...paragraphs: Parameters<typeof document>): ErrorMessage => ({
  key,
  text: document(...paragraphs),
});

/** A question for consent. Visitors who decline are asked a second time. */
function consent(request: Parameters<typeof document>, refusal: string): PromptBlock {
  // Created once and placed at the end of both prompts, so the warning stays the same when a
  // visitor is asked again.
  const note = paragraph(
    'Bei Verdacht auf Straftaten gegen Minderjährige erstatten wir Anzeige beim Bundeskriminalamt.',
  );
  // The order carries the meaning: the first entry is the actual request, the second the one for
  // visitors who declined. The request may have several paragraphs, which are spread between
  // heading and note, while the refusal is a single text that becomes one paragraph.
  return {
    component: 'Prompt',
    blocks: [
      { component: 'PromptContent', prompts: [content(heading('Gleich kann es losgehen!'), ...request, note)] },
      { component: 'PromptContent', prompts: [content(heading('Doch zustimmen?'), paragraph(refusal), note)] },
    ],
  };
}

/**
 * Limits and ages are strings, also where they stand for numbers. The bounds of the two consent
 * steps, below 16 and above 15, fit together: at 15 the parents are asked, at 16 the visitor, and
 * no whole number gets both or neither. Move them only as a pair. The photo step carries its own
 * minimum age instead of a ShowIf. Judging by their messages, the patterns describe what is
 * forbidden: 'aaaaa' matches the first nickname pattern, one letter plus four repeats, and 'aaaa'
 * does not. The nickname's limit of 26 is also written out in two messages.
 */
export const registrationData: RegistrationConfiguration = {
  logo: friends,
  legalNotice: protectionNotice,
  SelectionLabel: 'Bitte wähle etwas aus.',
  nextButtonLabel: 'Weiter',
  skipButtonLabel: 'Mache ich später',
  acceptButtonLabel: 'Akzeptieren',
  declineButtonLabel: 'Abbrechen',
  steps: [
    step('InterestQuestion', content(heading('Willkommen bei Murvels!'), paragraph('Was möchtest du zuerst machen?')), {
      component: 'InterestInput',
      options: [
        { id: 'chat', label: 'Chatten', ...interests.chat },
        { id: 'play', label: 'Spielen', ...interests.play },
      ],
    }),
    step('GenderQuestion', {
      component: 'GenderInput',
      options: [
        { id: 'male', label: 'Männlich', ...genders.male },
        { id: 'female', label: 'Weiblich', ...genders.female },
        { id: 'nonbinary_he', label: 'Divers', ...genders.diverse },
      ],
      binaryOptions: [asTextOption('nonbinary_he', 'Er'), asTextOption('nonbinary_she', 'Sie')],
      titleInitialSelection: 'Bist du männlich, weiblich oder divers?',
      titleNonBinarySelection: 'Wie möchtest du angesprochen werden?',
      binaryOptionFooter: document(paragraph('Dein Pronomen ist nicht dabei? ', link('Zum Helpcenter', genderArticle))),
    }),
    step('AgeQuestion', content(heading('Wie alt bist du?')), {
      component: 'AgeInput',
      icon: birthdayCake,
      label: 'Dein Alter',
      validators: [
        {
          component: 'MaxValue',
          value: '90',
          errorMessage: 'Das Maximalalter für die Registrierung liegt bei 90 Jahren. Tut uns leid.',
        },
      ],
    }),
    step('NicknameQuestion', content(heading('Wie möchtest du bei Murvels heißen?')), {
      component: 'NicknameInput',
      icon: identityCard,
      label: 'Dein Nickname',
      validators: [
        {
          component: 'Pattern',
          pattern: '([a-zA-Z])\\1{4}',
          errorMessage: 'Du darf maximal 4 nacheinander folgende Buchstaben in deinem Nicknamen nutzen',
        },
        { component: 'MaxLength', maxLength: '26', errorMessage: 'Dein Nick darf maximal 26 Zeichen lang sein.' },
        {
          component: 'Pattern',
          pattern: '^[^a-zA-Z0-9äöüÄÖÜß]',
          errorMessage: 'Dein Nick darf nicht mit einem Sonder- oder Leerzeichen beginnen.',
        },
        {
          component: 'Pattern',
          pattern: ' {2}',
          errorMessage: 'Du kannst nicht mehr als 2 Leerzeichen nacheinander verwenden.',
        },
        {
          component: 'Pattern',
          pattern: '[^a-zA-Z0-9äöüÄÖÜ+-@ß<>=&\\s]',
          errorMessage: 'Dein Nickname enthält ungültige Sonderzeichen. Erlaubt sind: +, -, @, ß, <, >, =, &',
        },
      ],
      errorMessages: [
        errorMessage('ALREADY_EXISTS', paragraph('Der gewählte Nickname ist schon vergeben. Wie wäre es mit:')),
        errorMessage('TOO_LONG', paragraph('Der Nickname darf maximal 26 Zeichen enthalten.')),
        errorMessage('CONTAINS_BAD_WORDS', paragraph('Ups, solche Sprache wollen wir nicht. Wähle etwas anderes.')),
        errorMessage('OTHER', paragraph('Der Nickname kann nicht verwenden werden. Such dir bitte etwas anderes aus.')),
        errorMessage(
          'NOT_CHECKED',
          paragraph('Ob der Nickname noch frei ist, ließ sich gerade nicht prüfen. Versuch es bitte gleich noch mal.'),
        ),
      ],
    }),
    step(
      'PasswordQuestion',
      content(heading('Hallo {NICKNAME}. Schön, dass du da bist!'), paragraph('Bitte wähle noch dein Passwort.')),
      {
        component: 'PasswordInput',
        label: 'Passwort',
        validators: [
          { component: 'MaxLength', maxLength: '36', errorMessage: 'Dein Passwort darf nur 36 Zeichen enthalten' },
          {
            component: 'Pattern',
            pattern: '[#"\\\\]',
            errorMessage: 'Dein Passwort darf folgende Sonderzeichen nicht enthalten: #, " oder \\\\',
          },
          { component: 'Pattern', pattern: '\\s', errorMessage: 'Dein Passwort darf keine Leerzeichen enthalten' },
        ],
      },
    ),
    {
      component: 'ShowIf',
      Variable: 'age',
      Operator: 'SMALLER_THAN',
      value: '16',
      blocks: [
        step(
          'U16DSGVOQuestion',
          consent(
            [
              paragraph('Du bist noch keine 16. Hol deshalb bitte kurz deine Mutter oder deinen Vater dazu:'),
              paragraph('Ich bin ein Elternteil und stimme den ', terms, ' und der ', privacyPolicy, ' zu.'),
            ],
            'Ohne das Okay deiner Eltern können wir dich leider nicht registrieren.',
          ),
        ),
      ],
    },
    {
      component: 'ShowIf',
      Variable: 'age',
      Operator: 'LARGER_THAN',
      value: '15',
      blocks: [
        step(
          'AGBQuestion',
          consent(
            [paragraph('Bitte stimme noch unseren ', terms, ' und der ', privacyPolicy, ' zu.')],
            'Ohne deine Zustimmung können wir dich leider nicht registrieren.',
          ),
        ),
      ],
    },
    step('FotoUploadQuestion', {
      component: 'UploadPhotoInput',
      minAgeToShow: '16',
      title: 'Lade noch ein Profilfoto hoch',
      titleUploaded: 'Dein Foto sieht super aus!',
      label: 'Foto auswählen',
      labelUploaded: 'Foto anpassen',
      errorWrongFile:
        'Das Bild {{fileName}} hat ein falsches Dateiformat. Bitte wähle ein Bild im Format JPG oder PNG.',
      placeholderImage: silhouette,
    }),
    {
      component: 'ShowIf',
      Variable: 'age',
      Operator: 'LARGER_THAN',
      value: '17',
      blocks: [
        step('EroticChannelQuestion', content(heading('Möchtest du Channel mit erotischem Inhalt sehen?')), {
          component: 'EroticChannelInput',
          options: [
            { id: 'RegistrationEroticContentDecision_Show', label: 'Ja', ...signs.yes },
            { id: 'RegistrationEroticContentDecision_Hide', label: 'Nein', ...signs.no },
          ],
        }),
      ],
    },
    step('FinalQuestion', {
      component: 'FinishRegistration',
      loggingInLabel: 'Du wirst eingeloggt...',
      tryAgainLabel: 'Noch mal versuchen',
      errorImage: sadMurvel,
      errorMessages: [
        errorMessage(
          'REGISTRATION_ABORTED',
          paragraph(bold('So kannst du Murvels leider nicht benutzen')),
          paragraph('Du hast der Verarbeitung deiner Daten nicht zugestimmt und die AGB abgelehnt.'),
        ),
        errorMessage(
          'TOO_LOW_AGE',
          paragraph(bold('Registrierung für dich nicht verfügbar')),
          paragraph(
            'Wir haben den Verdacht, dass du die Voraussetzungen für Murvels nicht erfüllst. Daher haben wir die Registrierung für dich deaktiviert.',
          ),
        ),
        errorMessage(
          'LOGIN_FAILED',
          paragraph(bold('Fast drin!')),
          paragraph('Dein Account ist fertig, nur das Einloggen hat gerade nicht geklappt.'),
        ),
        errorMessage(
          'NOT_SENT',
          paragraph(bold('Keine Verbindung')),
          paragraph('Deine Antworten sind noch da. Versuch es noch mal, sobald du wieder Netz hast.'),
        ),
        errorMessage(
          'NOT_LOADED',
          paragraph(bold('Einmal neu laden, bitte')),
          paragraph('Für den letzten Schritt muss die Seite neu laden. Danach geht es leider noch mal von vorn los.'),
        ),
        errorMessage(
          'OTHER',
          paragraph('Bei der Registrierung ist ein Fehler aufgetreten. Probiere es bitte später noch einmal.'),
        ),
      ],
      phoneVerify: [phoneVerify],
    }),
  ],
};
