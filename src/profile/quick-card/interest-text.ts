/*
 * Derives a short text about a member's interest from orientation and gender. The result is a
 * descriptor, which the caller still has to format.
 */
import type { Gender, SexualOrientation } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

export const interestTexts = defineTexts({
  women: { id: 'INTERESTED_IN_WOMEN', de: 'Interesse: Frauen', en: 'Interest: women' },
  men: { id: 'INTERESTED_IN_MEN', de: 'Interesse: Männer', en: 'Interest: men' },
  everybody: { id: 'INTERESTED_IN_MEN_AND_WOMEN', de: 'Interesse: Frauen und Männer', en: 'Interest: women and men' },
});

interface Person {
  readonly sexualOrientation?: SexualOrientation | null;
  readonly gender?: Gender | null;
}

/** Returns a text about the gender that the member is interested in. Undefined if that isn't known. */
export function interestText({ sexualOrientation, gender }: Person): MessageDescriptor | undefined {
  if (!sexualOrientation) return undefined;
  const isHeterosexual = sexualOrientation === 'HETEROSEXUAL';
  // Needs no gender, so it comes before the check for a missing one: "BI" with a null gender still
  // gives "everybody".
  if (!isHeterosexual && sexualOrientation !== 'HOMOSEXUAL') return interestTexts.everybody;
  if (!gender) return undefined;
  // For "HOMOSEXUAL" and "NONBINARY_SHE" the second branch is true, which gives "women"; with
  // "MALE" it is false, which gives "men".
  const likesWomen = isHeterosexual
    ? gender === 'MALE' || gender === 'NONBINARY_HE'
    : gender === 'FEMALE' || gender === 'NONBINARY_SHE';
  return likesWomen ? interestTexts.women : interestTexts.men;
}
