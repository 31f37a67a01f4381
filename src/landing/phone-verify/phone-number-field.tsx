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

/** Writes a number as the chosen country does, and begins it with the calling code. */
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

  function read(typed: string) {
    if (typed.length < prefixOf(country).length) {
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
          onInput={({ currentTarget: input }) => {
            // What the format leaves out may leave the text as it was, and then nobody draws the field anew.
            input.value = read(input.value);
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
