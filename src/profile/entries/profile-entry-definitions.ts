/*
 * Holds the fixed table that tells the profile editor how to present each field: its category,
 * label, picture and help, and what happens on a change. The table is keyed by the service's field
 * names and refers to the texts defined above it. A field is either saved in the editor, and then
 * carries a callback that tracks the save, or it is changed in a system app, and then carries the
 * options for that app. The property order of the table matters, because the exported field order
 * is derived from it.
 */
import type { ProfileEditField } from '#connection/schema.generated.ts';
import type { FeatureFlag } from '#core/feature-flags/feature-flag.ts';
import { authenticityFlag } from '#core/feature-flags/flags.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import birthday from '#ui/pictures/profile-entries/birthday.svg';
import books from '#ui/pictures/profile-entries/books.svg';
import children from '#ui/pictures/profile-entries/children.svg';
import country from '#ui/pictures/profile-entries/country.svg';
import email from '#ui/pictures/profile-entries/email.svg';
import hobbies from '#ui/pictures/profile-entries/hobbies.svg';
import language from '#ui/pictures/profile-entries/language.svg';
import movies from '#ui/pictures/profile-entries/movies.svg';
import music from '#ui/pictures/profile-entries/music.svg';
import name from '#ui/pictures/profile-entries/name.svg';
import orientation from '#ui/pictures/profile-entries/orientation.svg';
import zipCode from '#ui/pictures/profile-entries/plz.svg';
import readme from '#ui/pictures/profile-entries/readme.svg';
import relationship from '#ui/pictures/profile-entries/relationship.svg';
import series from '#ui/pictures/profile-entries/series.svg';
import smoker from '#ui/pictures/profile-entries/smoker.svg';
import { profileEditEvent } from './profile-edit-event.ts';

/**
 * The keys are the field names of the service, but the ids needn't match them: COUNTRY_ENUM has
 * the id EDIT_PROFILE_ENTRY_COUNTRY. Changing a key affects just this module, while the id is what
 * identifies the text to the i18n code.
 */
const labels = defineTexts({
  README: { id: 'EDIT_PROFILE_ENTRY_REAME', de: 'Readme', en: 'Readme' },
  NAME: { id: 'EDIT_PROFILE_ENTRY_NAME', de: 'Name', en: 'Name' },
  DATE_OF_BIRTH: { id: 'EDIT_PROFILE_ENTRY_DATE_OF_BIRTH', de: 'Geburtsdatum', en: 'Date of birth' },
  RELATIONSHIP_STATUS: {
    id: 'EDIT_PROFILE_ENTRY_RELATIONSHIP_STATUS',
    de: 'Beziehungsstatus',
    en: 'Relationship status',
  },
  SEXUAL_ORIENTATION: {
    id: 'EDIT_PROFILE_ENTRY_SEXUAL_ORIENTATION',
    de: 'Sexuelle Orientierung',
    en: 'Sexual orientation',
  },
  CHILDREN: { id: 'EDIT_PROFILE_ENTRY_CHILDREN', de: 'Kinder', en: 'Children' },
  SMOKER: { id: 'EDIT_PROFILE_ENTRY_SMOKER', de: 'Raucher', en: 'Smoker' },
  COUNTRY_ENUM: { id: 'EDIT_PROFILE_ENTRY_COUNTRY', de: 'Land', en: 'Country' },
  ZIP_CODE: { id: 'EDIT_PROFILE_ENTRY_ZIP_CODE', de: 'Postleitzahl', en: 'Zip code' },
  LANGUAGES: { id: 'EDIT_PROFILE_ENTRY_LANGUAGES', de: 'Sprachen', en: 'Languages' },
  EMAIL: { id: 'EDIT_PROFILE_ENTRY_EMAIL', de: 'E-Mail', en: 'E-Mail' },
  HOBBIES: { id: 'EDIT_PROFILE_ENTRY_HOBBIES', de: 'Hobbies', en: 'Hobbies' },
  MUSIC: { id: 'EDIT_PROFILE_ENTRY_MUSIC', de: 'Musik', en: 'Music' },
  MOVIES: { id: 'EDIT_PROFILE_ENTRY_MOVIES', de: 'Filme', en: 'Movies' },
  SERIES: { id: 'EDIT_PROFILE_ENTRY_SERIES', de: 'Serien', en: 'Series' },
  BOOKS: { id: 'EDIT_PROFILE_ENTRY_BOOKS', de: 'Bücher', en: 'Books' },
});

/**
 * Headings of the categories and the help shown for single fields.
 */
const texts = defineTexts({
  general: { id: 'EDIT_PROFILE_CATEGORY_GENERAL', de: 'Allgemein', en: 'General' },
  lifestyle: { id: 'EDIT_PROFILE_CATEGORY_LIFESTYLE', de: 'Lifestyle', en: 'Lifestyle' },
  readmeHelp: {
    id: 'EDIT_README_HELPER_TEXT',
    de: 'Erzähl etwas über dich! Alle, die dein Profil besuchen, sehen diese Nachricht.',
    en: 'Say something about yourself! Everyone visiting your profile will see this message.',
  },
  zipCodeHelp: {
    id: 'EDIT_ZIP_CODE_HELPER_TEXT',
    de: 'Für andere ist nur die Stadt sichtbar.',
    en: 'For other users only the city is visible.',
  },
  emailHelp: {
    id: 'EDIT_EMAIL_HELPER_TEXT',
    de: 'Diese Information ist nicht öffentlich.',
    en: 'Diese Information ist nicht öffentlich.',
  },
});

/**
 * A new category also needs a row in profileEntryCategories. The compiler doesn't check this,
 * since that list may omit a category without a type error.
 */
export type ProfileEntryCategory = 'noCategory' | 'general' | 'lifestyle';

/** The categories in the order of the editor, with their headings. */
export const profileEntryCategories: readonly {
  /**
   * Matches the category of the definitions, which is how fields and headings are brought
   * together.
   */
  readonly category: ProfileEntryCategory;
  /**
   * Absent for 'noCategory', which holds the README alone.
   */
  readonly heading?: MessageDescriptor;
}[] = [
  { category: 'noCategory' },
  { category: 'general', heading: texts.general },
  { category: 'lifestyle', heading: texts.lifestyle },
];

/** Describes a value that can only be changed in an app of the service. */
export interface SystemAppOptions {
  /**
   * Names the property of the user that has the current value, as the value is changed outside the
   * editor's own entries.
   */
  readonly userProperty: 'email' | 'nick';
  /**
   * The complete name of the event, such as 'ChangeEmail_Clicked'. Unlike the names from
   * tracksChange, it gets no prefix or suffix.
   */
  readonly trackingId: string;
  /** The command that opens the app. */
  readonly openAppSlashCommand?: string;
  /** The editor's route that hosts the app, if it has one. */
  readonly navigateTo?: 'nickSwitch';
  /**
   * Required, so each system app is tied to a feature flag; the email field uses authenticityFlag.
   */
  readonly flag: FeatureFlag;
}

/**
 * Only the category, label and image are required. The optional members decide how a field
 * behaves, so code that reads a definition has to cope with their absence.
 */
export interface ProfileEntryDefinition {
  readonly category: ProfileEntryCategory;
  /**
   * A descriptor and not a finished text, so that it is formatted in the language in use when it
   * is shown.
   */
  readonly label: MessageDescriptor;
  /**
   * The imported SVG, as a string that can serve as an image source.
   */
  readonly image: string;
  /**
   * Set for README, ZIP_CODE and EMAIL, where the label alone doesn't tell who can see the value.
   */
  readonly helperText?: MessageDescriptor;
  /**
   * Takes no arguments, because the event name is already bound by tracksChange. EMAIL has none,
   * since it goes through systemAppOptions.
   */
  readonly fireSaveTrackingCallback?: () => void;
  /**
   * Its presence marks a field whose value is changed in a system app.
   */
  readonly systemAppOptions?: SystemAppOptions;
}

/**
 * Returns a callback and tracks nothing by itself, so building the table below sends no events.
 * For 'Music' the callback tracks 'ProfileEdit_MusicChanged'. The argument is a tracking name and
 * not the service's field name: CHILDREN uses 'KidAmount' and ZIP_CODE uses 'PLZ'. Renaming one
 * would split the statistics of that field.
 */
const tracksChange = (field: string) => () => profileEditEvent.track(`ProfileEdit_${field}Changed`);

/** All fields that the editor shows, in their order within each category. */
export const profileEntryDefinitions: Readonly<Partial<Record<ProfileEditField, ProfileEntryDefinition>>> = {
  README: {
    category: 'noCategory',
    label: labels.README,
    image: readme,
    helperText: texts.readmeHelp,
    fireSaveTrackingCallback: tracksChange('Readme'),
  },
  NAME: { category: 'general', label: labels.NAME, image: name, fireSaveTrackingCallback: tracksChange('Name') },
  DATE_OF_BIRTH: {
    category: 'general',
    label: labels.DATE_OF_BIRTH,
    image: birthday,
    fireSaveTrackingCallback: tracksChange('Birthday'),
  },
  RELATIONSHIP_STATUS: {
    category: 'general',
    label: labels.RELATIONSHIP_STATUS,
    image: relationship,
    fireSaveTrackingCallback: tracksChange('Relationshipstatus'),
  },
  SEXUAL_ORIENTATION: {
    category: 'general',
    label: labels.SEXUAL_ORIENTATION,
    image: orientation,
    fireSaveTrackingCallback: tracksChange('SexualOrientation'),
  },
  CHILDREN: {
    category: 'general',
    label: labels.CHILDREN,
    image: children,
    fireSaveTrackingCallback: tracksChange('KidAmount'),
  },
  SMOKER: {
    category: 'general',
    label: labels.SMOKER,
    image: smoker,
    fireSaveTrackingCallback: tracksChange('Smoker'),
  },
  COUNTRY_ENUM: {
    category: 'general',
    label: labels.COUNTRY_ENUM,
    image: country,
    fireSaveTrackingCallback: tracksChange('Country'),
  },
  ZIP_CODE: {
    category: 'general',
    label: labels.ZIP_CODE,
    image: zipCode,
    helperText: texts.zipCodeHelp,
    fireSaveTrackingCallback: tracksChange('PLZ'),
  },
  LANGUAGES: {
    category: 'general',
    label: labels.LANGUAGES,
    image: language,
    fireSaveTrackingCallback: tracksChange('Languages'),
  },
  EMAIL: {
    category: 'general',
    label: labels.EMAIL,
    image: email,
    helperText: texts.emailHelp,
    systemAppOptions: {
      userProperty: 'email',
      trackingId: 'ChangeEmail_Clicked',
      openAppSlashCommand: '/emailverification',
      flag: authenticityFlag,
    },
  },
  HOBBIES: {
    category: 'lifestyle',
    label: labels.HOBBIES,
    image: hobbies,
    fireSaveTrackingCallback: tracksChange('Hobbies'),
  },
  MUSIC: { category: 'lifestyle', label: labels.MUSIC, image: music, fireSaveTrackingCallback: tracksChange('Music') },
  MOVIES: {
    category: 'lifestyle',
    label: labels.MOVIES,
    image: movies,
    fireSaveTrackingCallback: tracksChange('Movies'),
  },
  SERIES: {
    category: 'lifestyle',
    label: labels.SERIES,
    image: series,
    fireSaveTrackingCallback: tracksChange('Series'),
  },
  BOOKS: { category: 'lifestyle', label: labels.BOOKS, image: books, fireSaveTrackingCallback: tracksChange('Books') },
};

/**
 * Object.keys returns string keys in the order in which they were written, so moving a property in
 * the table moves the field in this list: README comes first and BOOKS last. That holds for names
 * like these, but not for keys that look like integers. The cast is needed because Object.keys is
 * typed as string[].
 */
export const profileEntryOrder = Object.keys(profileEntryDefinitions) as readonly ProfileEditField[];
