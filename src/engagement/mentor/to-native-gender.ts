import type { Gender } from '#connection/schema.generated.ts';

/** Returns the name that the phone's app uses for a gender. */
export function toNativeGender(gender: Gender | null | undefined): 'Male' | 'Female' | 'NonBinary' | 'Unknown' {
  switch (gender) {
    case 'MALE':
      return 'Male';
    case 'FEMALE':
      return 'Female';
    case 'NONBINARY_HE':
    case 'NONBINARY_SHE':
      return 'NonBinary';
    default:
      return 'Unknown';
  }
}
