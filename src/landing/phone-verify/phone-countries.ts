import { type CountryCode, getCountries, getCountryCallingCode } from 'libphonenumber-js/max';

export interface PhoneCountry {
  readonly iso2: CountryCode;
  readonly countryCallingCode: string;
  /** In German. */
  readonly name: string;
}

/** Two islands that are no countries of their own, and two countries that the service doesn't send to. */
const leftOut = ['AC', 'TA', 'RU', 'CN'];
const firstOnes: readonly CountryCode[] = ['DE', 'AT', 'CH'];

const names = new Intl.DisplayNames('de', { type: 'region' });

const countries: readonly PhoneCountry[] = getCountries()
  .filter(iso2 => !leftOut.includes(iso2))
  .map(iso2 => ({
    iso2,
    countryCallingCode: getCountryCallingCode(iso2),
    // Nobody looks for Hongkong under S.
    name: names.of(iso2)!.replace('Sonderverwaltungsregion ', ''),
  }));

/** Our members' countries first, then all others by name. */
export function getPhoneCountries(): PhoneCountry[] {
  const rank = ({ iso2 }: PhoneCountry) => (firstOnes.includes(iso2) ? firstOnes.indexOf(iso2) : firstOnes.length);
  return countries.toSorted((a, b) => rank(a) - rank(b) || a.name.localeCompare(b.name));
}
