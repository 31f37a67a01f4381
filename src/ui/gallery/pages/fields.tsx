/*
 * Shows text fields, a search input, a password field and a text area in their variants, all of
 * which can be typed into. The inputs are controlled: they display the value they are given and
 * report edits through a change object. The plain text fields go through a small wrapper that
 * keeps the value, while the page itself holds the state of the other three.
 */
import { type ComponentProps, useState } from 'react';
import { PasswordTextField } from '#ui/controls/inputs/password-text-field.tsx';
import { SearchInput } from '#ui/controls/inputs/search-input.tsx';
import { TextArea } from '#ui/controls/inputs/text-area.tsx';
import { TextField } from '#ui/controls/inputs/text-field.tsx';
import { IconEdit, IconHeart } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Value and change handler are left out because the wrapper supplies both. A caller who tries to
 * pass either gets a type error.
 */
type FieldProps = Omit<ComponentProps<typeof TextField>, 'value' | 'onChange'>;

/** A text field that keeps its own state. */
function Field({ text = '', ...props }: FieldProps & { text?: string }) {
  // The text is read on the first render only; passing a different one later does not alter what
  // the field shows. Without a text the field starts empty, which lets its placeholder appear.
  const [value, setValue] = useState(text);
  // The wrapper's own value and handler come after the spread, so they win over anything of the
  // same name in it. The initial text was taken out of the props before and is not handed on.
  return <TextField {...props} value={value} onChange={change => setValue(change.value)} />;
}

export default function FieldsPage() {
  const [search, setSearch] = useState('');
  const [password, setPassword] = useState('murvels');
  // Starts with a line break, so the text area has two lines to size itself to from the beginning.
  // These 20 characters count towards its limit of 200.
  const [about, setAbout] = useState('Ich mag\nlange Abende');
  // The two columns of 360 take 720 of the 1000 pixels at most, so they stand side by side on a
  // wide page and wrap below each other on a narrow one.
  return (
    <Flex flexWrap="wrap" maxWidth={1000}>
      <FlexCol width={360} maxWidth="full">
        <Specimen title="Text fields">
          <FlexCol gap="base" pt="small">
            <Field label="Nickname" placeholder="Wie willst du heißen?" testId="nickname" />
            <Field label="Nickname" text="James" showClearButton description="So sehen dich alle." />
            <Field label="Über mich" labelStyle="always-on-top" placeholder="Keine Angabe" />
            <Field label="Nickname" text="James!" error="Bitte nur Buchstaben und Ziffern." />
            <Field label="Lieblingsfarbe" adornmentStart={<IconHeart />} />
            <Field
              label="E-Mail"
              text="james@example.org"
              readOnly
              adornmentEnd={<IconEdit ariaLabel="Bearbeiten" onPress={() => undefined} />}
            />
            <Field size="condensed" placeholder="Titel des Albums" />
            <Field
              size="condensed"
              label="Titel des Albums"
              text="Ein sehr langer Titel, der nicht in das Feld passt"
            />
          </FlexCol>
        </Specimen>
      </FlexCol>
      <FlexCol width={360} maxWidth="full">
        <Specimen title="Search and password">
          <FlexCol gap="base" pt="small">
            <SearchInput
              size="condensed"
              placeholder="Kontakt suchen"
              value={search}
              onChange={change => setSearch(change.value)}
            />
            <PasswordTextField label="Passwort" value={password} onChange={change => setPassword(change.value)} />
          </FlexCol>
        </Specimen>
        <Specimen title="Text areas">
          <FlexCol gap="base" pt="small">
            <TextArea
              label="Beschreibung"
              placeholder="Was ist auf dem Foto zu sehen?"
              value={about}
              onChange={change => setAbout(change.value)}
              maxLength={200}
              autoResize
              showClearButton
            />
          </FlexCol>
        </Specimen>
      </FlexCol>
    </Flex>
  );
}
