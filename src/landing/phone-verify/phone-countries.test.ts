import { expect, it } from 'vitest';
import { getPhoneCountries } from './phone-countries.ts';

it('lists our members’ countries first, and all others by their German names', () => {
  const countries = getPhoneCountries();
  expect(countries.slice(0, 5).map(({ name, countryCallingCode }) => `${name} ${countryCallingCode}`)).toEqual([
    'Deutschland 49',
    'Österreich 43',
    'Schweiz 41',
    'Afghanistan 93',
    'Ägypten 20',
  ]);
  expect(countries.length).toBeGreaterThan(230);
  expect(countries.filter(({ iso2 }) => iso2 === 'RU' || iso2 === 'CN')).toEqual([]);
});
