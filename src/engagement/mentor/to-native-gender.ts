import type { Gender } from '#connection/schema.generated.ts';

/** As the phone's app calls them. */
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
