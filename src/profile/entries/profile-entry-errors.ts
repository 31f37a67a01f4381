/*
 * Turns the refusal of a profile field into something the member can read. A refused zip code can
 * be looked up by its error details to get a specific message, while the snackbar works for any
 * field and names it by the label from the field definitions.
 */
import type { ProfileEditField } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { SnackbarData } from '#ui/feedback/snackbar-service.ts';
import errorPicture from '#ui/pictures/error.svg';
import { profileEntryDefinitions } from './profile-entry-definitions.ts';

const texts = defineTexts({
  zipNotFound: {
    id: 'profile.edit.zip-code-error.not-found',
    de: 'Die Postleitzahl wurde nicht gefunden.',
    en: 'The postal code was not found.',
  },
  countryInvalid: {
    id: 'profile.edit.zip-code-error.country-invalid',
    de: 'Das Land ist ungültig. Die Postleitzahl kann nicht geprüft werden.',
    en: 'Country is invalid. Cannot validate zip code.',
  },
  notSaved: {
    id: 'SNACKBAR_INVALID_PROFILE_FIELD_VALUE_TEXT',
    de: 'Profil konnte nicht gespeichert werden',
    en: 'Profile could not be saved',
  },
  invalidField: {
    id: 'SNACKBAR_INVALID_PROFILE_FIELD_VALUE_SUBTEXT',
    de: 'Das Feld {field} hat einen ungültigen Wert.',
    en: 'The field {field} has an invalid value.',
  },
});

/**
 * The keys are typed as unknown so that error details of any type can be looked up without a
 * check; whatever isn't listed just isn't found. Both country errors share one message.
 */
const zipCodeErrors = new Map<unknown, MessageDescriptor>([
  ['ZipNotFound', texts.zipNotFound],
  ['CountryNeeded', texts.countryInvalid],
  ['UnsupportedCountry', texts.countryInvalid],
]);

/** Returns the message for a refused zip code. Undefined for all other refusals. */
export const zipCodeErrorMessage = (details: unknown): MessageDescriptor | undefined => zipCodeErrors.get(details);

/**
 * Returns an empty string for a field without a definition, as the table is partial.
 */
export function profileFieldLabel(i18n: I18n, field: ProfileEditField): string {
  const definition = profileEntryDefinitions[field];
  return definition ? i18n.format(definition.label) : '';
}

/**
 * The type contains the field, as in 'invalidProfileFieldValue_ZIP_CODE', so the snackbars of
 * different fields can be told apart.
 */
export const invalidProfileFieldSnackbar = (i18n: I18n, field: ProfileEditField): SnackbarData => ({
  type: `invalidProfileFieldValue_${field}`,
  // Both texts are functions, so they are formatted when they are called and not when the snackbar
  // is created.
  text: () => i18n.format(texts.notSaved),
  subtext: () => i18n.format(texts.invalidField, { field: profileFieldLabel(i18n, field) }),
  adornment: errorPicture,
});
