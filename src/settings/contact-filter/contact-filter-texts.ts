/*
 * Holds the German and English wording of the contact filter page. Most entries are plain strings,
 * while the age description is an ICU message that picks its sentence by a value and marks some
 * words as a link. The page formats the plain ones through the i18n service and hands the age
 * description to a message component, which fills in the value and the link.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The names "variableName" and "link" in the age description must match the values that the page
 * passes, in both languages. With the value "block" the English text becomes "From the age of 18
 * you can choose a higher age range". A value without a branch of its own falls to "other", which
 * prints it after "Unknown Value". A new kind of hint therefore needs a branch in each language.
 */
export const contactFilterTexts = defineTexts({
  all: { id: 'ALL', de: 'Frauen & Männer', en: 'Male & Female' },
  female: { id: 'FEMALE', de: 'Nur Frauen', en: 'Female only' },
  male: { id: 'MALE', de: 'Nur Männer', en: 'Male only' },
  alwaysAllowRarizad: {
    id: 'settings.contactFilterSettings.additionalFilterGroup.alwaysAllowRarizad',
    de: 'Rarizad nicht filtern',
    en: 'Do not filter Rarizad',
  },
  alwaysAllowRarizadSubtitle: {
    id: 'settings.contactFilterSettings.additionalFilterGroup.alwaysAllowRarizad.subtitle',
    de: 'Nachrichten von Rarizad kommen durch den Filter',
    en: 'Always receive messages by Rarizad',
  },
  smartSpamFilter: {
    id: 'settings.contactFilterSettings.additionalFilterGroup.smartSpamFilter',
    de: 'Smarter Spamfilter',
    en: 'Smart spam filter',
  },
  smartSpamFilterSubtitle: {
    id: 'settings.contactFilterSettings.additionalFilterGroup.smartSpamFilter.subtitle',
    de: 'Anfragen mit Spampotential werden gefiltert',
    en: 'Messages that appear to be spam will be filtered',
  },
  more: {
    id: 'settings.contactFilterSettings.additionalFilterGroup.title',
    de: 'Zusätzliche Einstellungen',
    en: 'Additional Settings',
  },
  age: { id: 'settings.contactFilterSettings.contactFilterGroup.age', de: 'Alter', en: 'Age' },
  ageDescription: {
    id: 'settings.contactFilterSettings.contactFilterGroup.age.description',
    de: '{variableName, select, family {Als <link>Familymitglied</link> kannst du den Altersbereich frei wählen} stammi {Als <link>Vivoza</link> kannst du den Altersbereich frei wählen} block {Ab 18 Jahren kannst du einen höheren Altersbereich wählen} other {Unbekannter Wert {variableName}}}',
    en: '{variableName, select, family {As a <link>family member</link> you can freely choose the age range} stammi {As a <link>Vivoza</link> you can freely choose the age range} block {From the age of 18 you can choose a higher age range} other {Unknown Value {variableName}}}',
  },
  gender: { id: 'settings.contactFilterSettings.contactFilterGroup.gender', de: 'Geschlecht', en: 'Gender' },
  onlyVerifiedMembers: {
    id: 'settings.contactFilterSettings.contactFilterGroup.onlyVerifiedMembers',
    de: 'Nur verifizierte Mitglieder',
    en: 'Verified members only',
  },
  onlyVerifiedMembersSubtitle: {
    id: 'settings.contactFilterSettings.contactFilterGroup.onlyVerifiedMembers.subtitle',
    de: 'Anfragen von Mitgliedern mit unbekannter Echtheit werden gefiltert',
    en: 'Requests from members with unknown authenticity will be filtered',
  },
  profilePhoto: {
    id: 'settings.contactFilterSettings.contactFilterGroup.profilePhoto',
    de: 'Nur mit Profilfoto',
    en: 'Profile photo required',
  },
  title: {
    id: 'settings.contactFilterSettings.contactFilterGroup.title',
    de: 'Kontaktfilter - Wer darf mich anschreiben?',
    en: 'Contact filter - Who is allowed to contact me?',
  },
});
