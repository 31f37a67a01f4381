/*
 * Shows the controls for choosing a value: switches, checkboxes, radio buttons, sliders, number
 * fields and selects. None of them is left to hold its own value: each small component below keeps
 * a state, passes it down as `value` and stores what the change handler receives. Where several
 * controls share a state, a change in one is visible in the others at once. The page itself only
 * arranges these components in columns.
 */
import { useId, useState } from 'react';
import { Checkbox } from '#ui/controls/choice/checkbox.tsx';
import { RadioButton } from '#ui/controls/choice/radio-button.tsx';
import { RadioGroup } from '#ui/controls/choice/radio-group.tsx';
import { ToggleSwitch } from '#ui/controls/choice/toggle-switch.tsx';
import { NumberInput } from '#ui/controls/inputs/number-input.tsx';
import { Select } from '#ui/controls/select/select.tsx';
import { SelectOption } from '#ui/controls/select/select-option.tsx';
import { MinMaxRangeSlider, RangeSlider } from '#ui/controls/slider/range-slider.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * The names are keys and values of the options at once, so a duplicate would make two options
 * indistinguishable. `Names` takes the first `count` of them: 3 gives Anna, Bert and Bob, and 10
 * gives the whole list.
 */
const names = ['Anna', 'Bert', 'Bob', 'Cleo', 'Dilara', 'Emil', 'Frida', 'Gustav', 'Hanna', 'Ivo'];

/**
 * The empty box of full width and 500 px height forces a line break and pushes the last select
 * down the page. Without it, three columns of 360 px would fit in the 1100 px, and that select
 * would stand beside the others.
 */
export default function ChoicesPage() {
  return (
    <Flex flexWrap="wrap" maxWidth={1100}>
      <FlexCol width={360} maxWidth="full">
        <Specimen title="Switches, checkboxes, radio buttons">
          <OnAndOff />
          <OneOfMany />
        </Specimen>
      </FlexCol>
      <FlexCol width={360} maxWidth="full">
        <Specimen title="Sliders and numbers">
          <AgeRange />
          <Temperature />
        </Specimen>
        <Specimen title="Selects">
          <Names count={3} />
          <Names count={10} />
        </Specimen>
      </FlexCol>
      <Box height={500} width="full" />
      <FlexCol width={360} maxWidth="full">
        <Specimen title="A select near the lower edge">
          <Names count={10} />
        </Specimen>
      </FlexCol>
    </Flex>
  );
}

function OnAndOff() {
  // One value feeds the whole group, so the disabled switch and checkbox change their look along
  // with the enabled ones although they can't be pressed. Two controls show the opposite value, so
  // both looks are in view at any time.
  const [isOn, setOn] = useState(true);
  const change = ({ value }: { value: boolean }) => setOn(value);
  return (
    <>
      <Flex gap="large" py="small" px="small">
        <ToggleSwitch value={isOn} onChange={change} ariaLabel="Im letzten Channel starten" />
        <ToggleSwitch value={!isOn} onChange={change} ariaLabel="Das Gegenteil" />
        <ToggleSwitch value={isOn} onChange={change} ariaLabel="Gesperrt" disabled />
      </Flex>
      <Checkbox value={isOn} onChange={change} label="Neue Nachrichten melden" />
      <Checkbox value={isOn} onChange={change} label="Gesperrt" disabled />
      <Flex>
        <Checkbox value={isOn} onChange={change} label="Foto auswählen" labelStyle="never" size="large" circular />
        <Checkbox value={!isOn} onChange={change} label="Foto auswählen" labelStyle="never" size="large" circular />
      </Flex>
    </>
  );
}

function OneOfMany() {
  // Has to equal the `value` of one of the radio buttons below, as that is the only link between
  // the state and a button.
  const [behaviour, setBehaviour] = useState('miniChat');
  return (
    <RadioGroup value={behaviour} onChange={({ value }) => setBehaviour(value)}>
      <RadioButton value="miniChat" label="Im MiniChat" />
      <RadioButton value="messenger" label="Im Messenger, auch wenn gerade ein Channel offen ist" />
      <RadioButton value="none" label="Gar nicht" disabled />
    </RadioGroup>
  );
}

function AgeRange() {
  // Each field is limited by the other end: at 20 and 40, the left one is given the range 16 to 40
  // and the right one 20 to 99. This keeps `min` from passing `max`. A field that reports
  // undefined sets its outer limit, 16 or 99, so the slider gets two numbers in any case.
  const [age, setAge] = useState({ min: 20, max: 40 });
  // The word 'Alter' names both fields and the slider through this id. It is generated, so it
  // can't clash with another id on the page.
  const titleId = useId();
  return (
    <>
      <Text id={titleId}>Alter</Text>
      <Flex alignItems="center" gap="small">
        <Box width={56} flexShrink={0}>
          <NumberInput
            size="condensed"
            value={age.min}
            onChange={({ value = 16 }) => setAge({ ...age, min: value })}
            min={16}
            max={age.max}
            maxLength={2}
            ariaLabelledBy={titleId}
            testId="min-age"
          />
        </Box>
        <MinMaxRangeSlider value={age} onChange={setAge} min={16} max={99} ariaLabelledBy={titleId} />
        <Box width={56} flexShrink={0}>
          <NumberInput
            size="condensed"
            value={age.max}
            onChange={({ value = 99 }) => setAge({ ...age, max: value })}
            min={age.min}
            max={99}
            maxLength={2}
            ariaLabelledBy={titleId}
            testId="max-age"
          />
        </Box>
      </Flex>
    </>
  );
}

function Temperature() {
  // Undefined stands for a field without a number and is stored as it is, unlike in `AgeRange`.
  // The description shows the reported value, so it can be compared with the formatted text in the
  // field.
  const [degrees, setDegrees] = useState<number | undefined>(1234.5);
  const [feeling, setFeeling] = useState(5);
  return (
    <>
      <RangeSlider value={feeling} onChange={setFeeling} min={-10} max={10} snap={5} label="Laune" />
      <Box pt="small">
        <NumberInput
          label="Grad"
          value={degrees}
          onChange={({ value }) => setDegrees(value)}
          maximumFractionDigits={1}
          description={`Gemeldet: ${degrees}`}
          testId="degrees"
        />
      </Box>
    </>
  );
}

/**
 * Every use has its own state, so choosing a name in one select leaves the others unchanged. The
 * count is also part of the test id, such as 'names-3'.
 */
function Names({ count }: { count: number }) {
  const [name, setName] = useState('');
  return (
    <Select
      value={name}
      onChange={({ value }) => setName(value)}
      label="Name"
      labelStyle="always-on-top"
      placeholder="Bitte wählen"
      testId={`names-${count}`}
    >
      {names.slice(0, count).map(option => (
        <SelectOption key={option} value={option}>
          {option}
        </SelectOption>
      ))}
    </Select>
  );
}
