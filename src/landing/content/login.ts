/*
 * Supplies the German wording of the login as one constant object, from the field labels to the
 * messages for locked accounts. Words in double braces are gaps for values, and their spelling
 * counts: the two convenience buttons use {{nickname}}, while the title for a locked account uses
 * {{Nickname}}. The import with ?inline yields the fallback picture as a data URL, so showing it
 * needs no further request. The forgotPassword list holds a single entry, whose server error text
 * the reset password page reads by index 0.
 */
import type { LoginData } from '../login/login-data.ts';
import noPicture from './no-picture.svg?inline';

export const loginData: LoginData = {
  NicknameLabel: 'Dein Nickname',
  PasswordLabel: 'Passwort',
  LoginbuttonLabel: 'Einloggen',
  ForgotPasswordLabel: 'Passwort vergessen?',
  registerLabel: 'Jetzt registrieren?',
  ConvenienceLoginButtonLabel: 'Als "{{nickname}}" anmelden',
  ConvenienceCancelButtonLabel: 'Ich bin nicht "{{nickname}}"',
  loginErrorTitle: 'Ein Fehler ist aufgetreten',
  loginErrorText: 'Bitte versuch es später nochmal',
  loginErrorButtonLabel: 'Okay',
  lockedUserErrorTitle: 'Der Account {{Nickname}} ist gesperrt',
  loggedUserErrorPermanentMessage: 'Der Nickname ist permanent gesperrt.',
  lockedUserErrorTemporaryMessage:
    'Der Nickname ist bis zum {{Date}} gesperrt und wird im Laufe des darauf folgenden Tages automatisch entsperrt.',
  lockedUserErrorReasonLabel: 'Begründung',
  lockedUserErrorAdminLabel: 'Ansprechpartner',
  ProfileImageFallback: { filename: noPicture },
  forgotPassword: [
    {
      title: 'Setze dein Passwort schnell und einfach zurück.',
      subtitle: 'Bitte trage deinen Nicknamen in das unten stehende Feld ein.',
      nicknameInputLabel: 'Dein Nickname',
      resetButtonLabel: 'Passwort zurücksetzen',
      successTitle: 'Wir haben dir eine E-Mail mit einem Link zum Zurücksetzen deines Passworts geschickt.',
      successButtonLabel: 'Okay',
      serverErrorText: 'Es ist ein Serverfehler aufgetreten. Bitte probiere es später noch einmal.',
    },
  ],
};
