import { AsYouType } from 'libphonenumber-js/max';
import { useRef, useState } from 'preact/hooks';
import { Input } from '../common/input.tsx';
import { Text } from '../common/text.tsx';
import { CountryPicker } from './country-picker.tsx';
import { flagUrl } from './flags.ts';
import { getPhoneCountries, type PhoneCountry } from './phone-countries.ts';
import type { PhoneNumberInputBlock } from './phone-verify-configuration.ts';
import { phoneVerifyStore } from './phone-verify-store.ts';

interface PhoneNumberFieldProps {
  block: PhoneNumberInputBlock;
  isValid: boolean;
  onValidChange: (isValid: boolean) => void;
}

const prefixOf = (country: PhoneCountry) => `+${country.countryCallingCode}`;

/** Returns an inserted number that has a calling code of its own, such as "+49 151 …" or "0049 151 …". */
const readWholeNumber = (inserted: string | null) => inserted?.trim().match(/^(?:\+|00)(\d.*)/)?.[1];

/** A phone number field that formats the number for the chosen country. The calling code is filled in. */
export function PhoneNumberField({ block, isValid, onValidChange }: PhoneNumberFieldProps) {
  const [countries] = useState(getPhoneCountries);
  const [country, setCountry] = useState(countries[0]!);
  const [text, setText] = useState(prefixOf(country));
  const [hidesError, setHidesError] = useState(true);
  const [isPickerOpen, setPickerOpen] = useState(false);
  const box = useRef<HTMLDivElement>(null);
  const hasError = !isValid && !hidesError;

  function chooseCountry(chosen: PhoneCountry) {
    setCountry(chosen);
    setText(prefixOf(chosen));
    onValidChange(false);
  }

  function read(typed: string, isDeleting: boolean) {
    // A "+" that replaces the whole text starts a new number, possibly from another country.
    const isNewNumber = typed.startsWith('+') && !isDeleting;
    if (typed.length < prefixOf(country).length && !isNewNumber) {
      onValidChange(false);
      return prefixOf(country);
    }
    const number = new AsYouType(country.iso2);
    const formatted = number.input(typed);
    onValidChange(number.isValid());
    const phoneNumber = number.getNumberValue();
    if (phoneNumber) phoneVerifyStore.setPhoneNumber({ phoneNumber, regionCode: country.iso2 });
    return formatted;
  }

  return (
    <div class="phone-number">
      <div class={`phone-number-box ${hasError ? 'error' : ''}`} ref={box}>
        <button type="button" aria-label={block.phoneNumberInputLabel} onClick={() => setPickerOpen(true)}>
          <span class="flag" style={{ backgroundImage: `url("${flagUrl(country.iso2)}")` }} />
        </button>
        <Input
          type="tel"
          inputMode="tel"
          autoComplete="tel"
          placeholder={block.phoneNumberInputLabel}
          label={block.phoneNumberInputLabel}
          value={text}
          error={hasError}
          borderless
          onInput={({ currentTarget: input, inputType, data }) => {
            const wholeNumber = readWholeNumber(data);
            const typed = wholeNumber ? `+${wholeNumber}` : input.value;
            // If the format drops the typed character, the state doesn't change and the field isn't rendered again. So
            // its value is set here.
            input.value = read(typed, inputType?.startsWith('delete'));
            setText(input.value);
          }}
          onFocus={() => setHidesError(true)}
          onBlur={() => setHidesError(false)}
        />
      </div>
      {hasError && (
        <Text type="tiny" state="error">
          {block.errorInvalidNumber}
        </Text>
      )}
      {isPickerOpen && (
        <CountryPicker
          anchor={box.current!}
          ariaLabel={block.phoneNumberInputLabel}
          separatorIndex={2}
          options={countries}
          selected={country}
          onSelect={chooseCountry}
          onClose={() => setPickerOpen(false)}
        />
      )}
    </div>
  );
}
