/*
 * Turns a gender into an icon with a translated label. `genderIcon` checks the value against the
 * keys of `looks` before it creates an element, so `GenderIcon` can rely on finding an entry.
 */
import type { ReactNode } from 'react';
import type { Gender } from '#connection/schema.generated.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconFemale, IconMale, IconNonbinary } from '#ui/icons/member-icons.tsx';

const texts = defineTexts({
  female: { id: 'gender-icon.female', de: 'weiblich', en: 'female' },
  male: { id: 'gender-icon.male', de: 'männlich', en: 'male' },
  nonbinary: { id: 'gender-icon.nonbinary', de: 'divers', en: 'non-binary' },
});

/**
 * Shared by both non-binary keys, which therefore get the same icon and label.
 */
const nonbinary = { Icon: IconNonbinary, name: texts.nonbinary };
const looks = {
  FEMALE: { Icon: IconFemale, name: texts.female },
  MALE: { Icon: IconMale, name: texts.male },
  NONBINARY_HE: nonbinary,
  NONBINARY_SHE: nonbinary,
};

/**
 * Derived from `looks`, so a key added there is accepted by the type and by the check in
 * `genderIcon`.
 */
type StatedGender = keyof typeof looks;

/** Returns undefined if the member hasn't stated a gender. */
export const genderIcon = (gender: Gender | null | undefined): ReactNode =>
  gender && gender in looks ? <GenderIcon gender={gender as StatedGender} /> : undefined;

function GenderIcon({ gender }: { gender: StatedGender }) {
  const { Icon, name } = looks[gender];
  return <Icon ariaLabel={useService($I18n).format(name)} />;
}
