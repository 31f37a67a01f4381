import { type CountryCode, getCountries, getCountryCallingCode } from 'libphonenumber-js/max';

export interface PhoneCountry {
  readonly iso2: CountryCode;
  readonly countryCallingCode: string;
  /** The German name. */
  readonly name: string;
}

/** Ascension and Tristan da Cunha aren't countries of their own. The service sends no messages to Russia and China. */
const excluded = ['AC', 'TA', 'RU', 'CN'];
const pinned: readonly CountryCode[] = ['DE', 'AT', 'CH'];

const names = new Intl.DisplayNames('de', { type: 'region' });

const countries: readonly PhoneCountry[] = getCountries()
  .filter(iso2 => !excluded.includes(iso2))
  .map(iso2 => ({
    iso2,
    countryCallingCode: getCountryCallingCode(iso2),
    // Lists Hong Kong under H, not under "Sonderverwaltungsregion".
    name: names.of(iso2)!.replace('Sonderverwaltungsregion ', ''),
  }));

/** Returns the countries where most members live, followed by all others by name. */
export function getPhoneCountries(): PhoneCountry[] {
  const rank = ({ iso2 }: PhoneCountry) => (pinned.includes(iso2) ? pinned.indexOf(iso2) : pinned.length);
  return countries.toSorted((a, b) => rank(a) - rank(b) || a.name.localeCompare(b.name));
}
