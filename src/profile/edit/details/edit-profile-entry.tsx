import { useEffect } from 'react';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextArea } from '#ui/controls/inputs/text-area.tsx';
import { TextField } from '#ui/controls/inputs/text-field.tsx';
import { profileEntryDefinitions } from '../../entries/profile-entry-definitions.ts';
import type { ProfileDetailsEditor } from '../profile-details-editor.ts';
import { ChoiceField, choices } from './choice-field.tsx';
import { EntryRowFrame } from './entry-row-frame.tsx';
import { SystemAppEntry } from './system-app-entry.tsx';
import { useRevealOnFocus } from './use-reveal-on-focus.ts';

const texts = defineTexts({
  freeText: { id: 'FREE_TEXT_PLACEHOLDER', de: 'Keine Angabe', en: 'Not specified' },
  stringList: { id: 'STRING_LIST_PLACEHOLDER', de: 'Keine Angabe', en: 'Not specified' },
  date: { id: 'DATE_PLACEHOLDER', de: 'Keine Angabe', en: 'Not specified' },
});

interface EditProfileEntryProps {
  editor: ProfileDetailsEditor;
  field: ProfileEditField;
}

/** A field of the editor. Renders nothing for kinds that this client doesn't know. */
export const EditProfileEntry = namedObserver<EditProfileEntryProps>('EditProfileEntry', ({ editor, field }) => {
  const i18n = useService($I18n);
  const { innerRef, onFocus } = useRevealOnFocus('start');
  const isToReveal = editor.fieldToReveal === field;
  useEffect(() => {
    if (!isToReveal) return;
    innerRef.current?.scrollIntoView({ block: 'center' });
    editor.reveal(undefined);
  }, [isToReveal, innerRef, editor]);
  const state = editor.entriesByField.get(field);
  const definition = profileEntryDefinitions[field];
  if (!state || !definition) return null;

  const { entry, value, validity } = state;
  const { image, systemAppOptions } = definition;
  const label = i18n.format(definition.label);
  const description = definition.helperText && i18n.format(definition.helperText);
  if (systemAppOptions) {
    return <SystemAppEntry label={label} image={image} description={description} options={systemAppOptions} />;
  }

  const onChange = (change: { value: string | undefined }) => editor.valueChanged(field, change.value);
  const common = { label, description, onChange };
  const error = validity.type === 'invalid' ? validity.errorText : undefined;
  const typed = { ...common, labelStyle: 'always-on-top', value: value ?? '', error, onFocus } as const;
  const drawField = () => {
    switch (entry.__typename) {
      case 'ProfileEditEntryFreeText':
        return entry.freeTextMultiLineAllowed ? (
          <TextArea {...typed} autoResize placeholder={i18n.format(texts.freeText)} />
        ) : (
          <TextField {...typed} placeholder={i18n.format(texts.freeText)} />
        );
      case 'ProfileEditEntryStringList':
        return <TextField {...typed} placeholder={i18n.format(texts.stringList)} />;
      case 'ProfileEditEntryDate':
        return <TextField {...typed} placeholder={i18n.format(texts.date)} />;
      default: {
        const choice = choices[entry.__typename];
        return choice && <ChoiceField {...common} choice={choice} value={value} />;
      }
    }
  };
  const fieldElement = drawField();
  return (
    fieldElement && (
      <EntryRowFrame innerRef={innerRef} image={image} valid={validity.type === 'valid'}>
        {fieldElement}
      </EntryRowFrame>
    )
  );
});
