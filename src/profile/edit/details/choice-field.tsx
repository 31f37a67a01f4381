/*
 * Lets a member choose the value of a profile entry from a fixed list. `choices` gives the raw
 * values and the label function for an entry variant, and ChoiceField turns them into the options
 * of a Select. The raw value is what the field holds and reports; the label is only for display
 * and comes from the same functions that the profile view uses.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import { Select } from '#ui/controls/select/select.tsx';
import { SelectOption } from '#ui/controls/select/select-option.tsx';
import {
  childrenLabel,
  childrenValues,
  countryLabel,
  countryValues,
  relationshipStatusLabel,
  relationshipStatusValues,
  sexualOrientationLabel,
  sexualOrientationValues,
  smokerLabel,
  smokerValues,
} from '../../entries/choice-labels.ts';
import type { EntryValue, EntryVariant } from '../../entries/profile-edit-entry.ts';

const texts = defineTexts({
  pleaseSelect: { id: 'MULTI_CHOICE_PLACEHOLDER', de: 'Bitte auswählen', en: 'Please select' },
  notSpecified: { id: 'MULTI_CHOICE_NO_VALUE', de: 'Keine Angabe', en: 'Not specified' },
});

interface Choice {
  /**
   * The options appear in this order. Each value is also a React key, so there must be no
   * duplicates.
   */
  readonly values: readonly string[];
  label(i18n: I18n, value: string | null | undefined): string;
  /** Hides "not specified", for fields that must have a value. */
  readonly forceValue?: boolean;
}

/**
 * Partial, because a variant may have no fixed choices. Looking up such a variant gives undefined,
 * which the caller has to handle.
 */
export const choices: Readonly<Partial<Record<EntryVariant, Choice>>> = {
  ProfileEditEntryChildren: { values: childrenValues, label: childrenLabel },
  ProfileEditEntryRelationshipStatus: { values: relationshipStatusValues, label: relationshipStatusLabel },
  ProfileEditEntrySexualOrientation: { values: sexualOrientationValues, label: sexualOrientationLabel },
  ProfileEditEntrySmoker: { values: smokerValues, label: smokerLabel },
  ProfileEditEntryCountry: { values: countryValues, label: countryLabel, forceValue: true },
};

interface ChoiceFieldProps {
  label: string;
  description: string | undefined;
  choice: Choice;
  value: EntryValue;
  onChange: (change: { value: EntryValue }) => void;
}

/**
 * Passes everything except `choice` on to the Select. The option for "not specified" has the value
 * undefined. With `forceValue`, as for the country, that option is missing, so the member can
 * switch to another value but can't go back to none.
 */
export function ChoiceField({ choice, ...field }: ChoiceFieldProps) {
  const i18n = useService($I18n);
  return (
    <Select {...field} labelStyle="always-on-top" placeholder={i18n.format(texts.pleaseSelect)}>
      {!choice.forceValue && <SelectOption value={undefined}>{i18n.format(texts.notSpecified)}</SelectOption>}
      {choice.values.map(value => (
        <SelectOption key={value} value={value}>
          {choice.label(i18n, value)}
        </SelectOption>
      ))}
    </Select>
  );
}
