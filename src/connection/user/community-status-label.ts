import type { CommunityStatus } from '../schema.generated.ts';

const labels: Record<CommunityStatus, string> = {
  NORMAL: 'Member',
  FAMILY: 'Family',
  VIVOZA: 'Vivoza',
  HONOR: 'HonourableMember',
  UNOFFICIAL_ADMIN: 'UnofficialAdmin',
  ADMIN: 'Admin',
  SYSADMIN: 'Sysadmin',
};

/** Returns the name of a member's status for analytics. */
export function communityStatusLabel(status: CommunityStatus | null | undefined): string | null {
  return (status && labels[status]) ?? null;
}
