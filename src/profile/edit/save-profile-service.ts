/*
 * Sends single profile fields to the service and turns the different kinds of answers into one
 * Result. saveField is the entry point: it fires the field's tracking callback, passes the entry
 * on by its type and shows a snackbar on failure. Free texts take their own path, because their
 * refusal arrives inside a successful answer, while the other types report it as an error. Callers
 * rely on isRefused to tell a value that the service turned down from one that is worth sending
 * again.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CallContext, repeatable } from '#connection/client/call-context.ts';
import {
  editChildrenEntry,
  editCountryEntry,
  editDateEntry,
  editFreeTextEntry,
  editRelationshipStatusEntry,
  editSexualOrientationEntry,
  editSmokerEntry,
  editStringListEntry,
} from '#connection/operations/profile.ts';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { EntryOf, ProfileEditEntry } from '../entries/profile-edit-entry.ts';
import { profileEntryDefinitions } from '../entries/profile-entry-definitions.ts';
import { profileFieldLabel, zipCodeErrorMessage } from '../entries/profile-entry-errors.ts';

const texts = defineTexts({
  notSaved: {
    id: 'SNACKBAR_UNABLE_TO_SAVE_PROFILE_FIELD',
    de: 'Das Feld {field} konnte nicht gespeichert werden.',
    en: 'The field {field} could not be saved.',
  },
});

/**
 * For ZIP_CODE in German this gives "Das Feld Postleitzahl konnte nicht gespeichert werden."
 */
export const notSavedText = (i18n: I18n, field: ProfileEditField): string =>
  i18n.format(texts.notSaved, { field: profileFieldLabel(i18n, field) });

/**
 * Failures are returned in this form, not shown only as a message, so that the caller can decide
 * what to keep. Details are filled in only for refused free texts.
 */
export interface SaveError {
  /** True if the service has refused the value, false if the value didn't reach the service. */
  readonly isRefused: boolean;
  /** The service's reason, if it gives one. */
  readonly details?: unknown;
}

/** The result for an empty date or country, which the service doesn't accept. The editor never sends one. */
const missingValue = Promise.resolve(errorResult({ kind: 'DomainError' }));

/** Saves the fields of the member's profile, and tells the member which ones couldn't be saved. */
export class SaveProfileService {
  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {}

  /** Shows an error if the field couldn't be saved, unless the page is being closed. */
  async saveField(entry: ProfileEditEntry, context?: CallContext): Promise<Result<undefined, SaveError>> {
    // Fires before the answer is known, so failed saves are tracked too. Fields without a
    // definition or callback are skipped.
    profileEntryDefinitions[entry.field]?.fireSaveTrackingCallback?.();
    // The caller's context is spread last, so its settings win over those of repeatable. An
    // undefined context adds nothing.
    const result = await this.send(entry, { ...repeatable, ...context });
    // ProfileEditor sets keepalive when the page goes to the background. The error is still
    // returned then, only the message is left out.
    if (result.isError() && !context?.keepalive) this.showGenericError(entry, result.value);
    return result;
  }

  private async send(entry: ProfileEditEntry, context: CallContext): Promise<Result<undefined, SaveError>> {
    if (entry.__typename === 'ProfileEditEntryFreeText') return this.saveFreeTextEntry(entry, context);
    const result = await this.sendChoice(entry, context);
    // Only a DomainError counts as a refusal. Any other kind is treated as a value that didn't
    // arrive.
    return result.isError() ? errorResult({ isRefused: result.value.kind === 'DomainError' }) : okResult(undefined);
  }

  /**
   * Free texts are excluded from the type, so the switch covers every remaining entry type. A new
   * type without a case makes the compiler complain about a missing return value.
   */
  private sendChoice(
    entry: Exclude<ProfileEditEntry, EntryOf<'ProfileEditEntryFreeText'>>,
    context: CallContext,
  ): PromiseLike<Result<unknown, { readonly kind: string }>> {
    // Read on each call instead of being kept in a field, so a save uses the client that is
    // current at that moment.
    const { currentMv3Client: client } = this.connection;
    const { field } = entry;
    switch (entry.__typename) {
      case 'ProfileEditEntryDate':
        // Catches null as well as an empty text. The result is a DomainError, so send reports it
        // as refused without a call to the service.
        if (!entry.dateValue) return missingValue;
        return client.mutateWithResultPromise(editDateEntry, { field, value: entry.dateValue }, context);
      case 'ProfileEditEntryStringList':
        return client.mutateWithResultPromise(editStringListEntry, { field, value: entry.stringListValue }, context);
      case 'ProfileEditEntryChildren':
        return client.mutateWithResultPromise(editChildrenEntry, { field, value: entry.childrenValue }, context);
      case 'ProfileEditEntrySmoker':
        return client.mutateWithResultPromise(editSmokerEntry, { field, value: entry.smokerValue }, context);
      case 'ProfileEditEntryCountry':
        // As with the date, a missing country ends as a refusal without a call.
        if (!entry.countryValue) return missingValue;
        return client.mutateWithResultPromise(editCountryEntry, { field, value: entry.countryValue }, context);
      case 'ProfileEditEntryRelationshipStatus':
        return client.mutateWithResultPromise(
          editRelationshipStatusEntry,
          { field, value: entry.relationshipStatusValue },
          context,
        );
      case 'ProfileEditEntrySexualOrientation':
        return client.mutateWithResultPromise(
          editSexualOrientationEntry,
          { field, value: entry.sexualOrientationValue },
          context,
        );
    }
  }

  private async saveFreeTextEntry(
    { field, freeTextValue }: EntryOf<'ProfileEditEntryFreeText'>,
    context: CallContext,
  ): Promise<Result<undefined, SaveError>> {
    // A null text is sent as an empty one, so a text can be cleared, unlike a date or a country.
    const variables = { field, value: freeTextValue ?? '' };
    const result = await this.connection.currentMv3Client.mutate(editFreeTextEntry, variables, context);
    // Whatever went wrong here, the service gave no verdict on the value, so it may be sent again.
    if (!result.isOk()) return errorResult({ isRefused: false });
    const refusal = result.value.primaryData;
    // Primary data is present only if the service objects. An answer with details "ZipNotFound"
    // becomes isRefused true with these details, and null becomes success.
    return refusal ? errorResult({ isRefused: true, details: refusal.details }) : okResult(undefined);
  }

  /**
   * Adds the reason only if zipCodeErrorMessage knows one for the details. For other errors the
   * plain sentence stands alone.
   */
  private showGenericError({ field }: ProfileEditEntry, { details }: SaveError): void {
    const notSaved = notSavedText(this.i18n, field);
    const reason = zipCodeErrorMessage(details);
    this.snackbars.showGenericError(reason ? `${notSaved} ${this.i18n.format(reason)}` : notSaved);
  }
}
