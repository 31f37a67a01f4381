import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { CallContext } from '#connection/client/call-context.ts';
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

/** Sends the fields of the own profile, and names those that the service refuses. It comes with the editor. */
export class SaveProfileService {
  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {}

  /** The error is the service's reason, where it has told one. Of a call that outlives the page nobody is told. */
  async saveField(entry: ProfileEditEntry, context?: CallContext): Promise<Result<unknown, unknown>> {
    profileEntryDefinitions[entry.field]?.fireSaveTrackingCallback?.();
    const result = await this.send(entry, context);
    if (result.isError() && !context?.keepalive) this.showGenericError(entry, result.value);
    return result;
  }

  private async send(entry: ProfileEditEntry, context?: CallContext): Promise<Result<unknown, unknown>> {
    const { currentMv3Client: client } = this.connection;
    const { field } = entry;
    switch (entry.__typename) {
      case 'ProfileEditEntryFreeText':
        return this.saveFreeTextEntry(entry, context);
      case 'ProfileEditEntryDate':
        if (!entry.dateValue) return errorResult(); // the service takes no empty one
        return client.mutateWithResultPromise(editDateEntry, { field, value: entry.dateValue }, context);
      case 'ProfileEditEntryStringList':
        return client.mutateWithResultPromise(editStringListEntry, { field, value: entry.stringListValue }, context);
      case 'ProfileEditEntryChildren':
        return client.mutateWithResultPromise(editChildrenEntry, { field, value: entry.childrenValue }, context);
      case 'ProfileEditEntrySmoker':
        return client.mutateWithResultPromise(editSmokerEntry, { field, value: entry.smokerValue }, context);
      case 'ProfileEditEntryCountry':
        if (!entry.countryValue) return errorResult();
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
    context?: CallContext,
  ): Promise<Result<unknown, unknown>> {
    const variables = { field, value: freeTextValue ?? '' };
    const result = await this.connection.currentMv3Client.mutate(editFreeTextEntry, variables, context);
    if (!result.isOk()) return errorResult();
    const refusal = result.value.primaryData;
    return refusal ? errorResult(refusal.details) : okResult(undefined);
  }

  private showGenericError({ field }: ProfileEditEntry, reason: unknown): void {
    const notSaved = this.i18n.format(texts.notSaved, { field: profileFieldLabel(this.i18n, field) });
    const why = zipCodeErrorMessage(reason);
    this.snackbars.showGenericError(why ? `${notSaved} ${this.i18n.format(why)}` : notSaved);
  }
}
