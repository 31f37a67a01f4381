/*
 * Checks the interest text for pairs of orientation and gender, including missing values.
 */
import { expect, test } from 'vitest';
import { interestText, interestTexts } from './interest-text.ts';

/**
 * Taken from the function's parameter, as the module doesn't export the type.
 */
type Person = Parameters<typeof interestText>[0];

test.each<[Person['sexualOrientation'], Person['gender'], keyof typeof interestTexts | undefined]>([
  ['HETEROSEXUAL', 'MALE', 'women'],
  ['HETEROSEXUAL', 'FEMALE', 'men'],
  ['HOMOSEXUAL', 'NONBINARY_SHE', 'women'],
  ['HOMOSEXUAL', 'NONBINARY_HE', 'men'],
  ['HOMOSEXUAL', null, undefined],
  ['BI', null, 'everybody'],
  [null, 'MALE', undefined],
])(
  'the interest of a member with the orientation %s and the gender %s is %s',
  (sexualOrientation, gender, expected) => {
    // An undefined expectation passes through, while a name is looked up in the texts.
    expect(interestText({ sexualOrientation, gender })).toBe(expected && interestTexts[expected]);
  },
);
