import type { ReactNode } from 'react';
import type { Gender } from '#connection/schema.generated.ts';
import { IconFemale, IconMale, IconNonbinary } from '#ui/icons/member-icons.tsx';

const icons: Partial<Record<Gender, ReactNode>> = {
  FEMALE: <IconFemale />,
  MALE: <IconMale />,
  NONBINARY_HE: <IconNonbinary />,
  NONBINARY_SHE: <IconNonbinary />,
};

/** Returns undefined or null if the member hasn't stated a gender. */
export const genderIcon = (gender: Gender | null | undefined): ReactNode => gender && icons[gender];
