import type { Member } from '../community/member.ts';
import { part } from '../seed/smileys.ts';

const badges: Partial<Record<string, readonly [smiley: string, color: string, place?: 'PREFIX']>> = {
  ADMIN: ['könig', 'Red'],
  SYSADMIN: ['könig', 'Red'],
  HONOR: ['sternchen', 'Gold', 'PREFIX'],
  VIVOZA: ['klee', 'Blue'],
};

/** Returns the icons and colours in the nick list for members with a higher status. */
export function badgesOf(members: readonly Member[]) {
  return members.flatMap(user => {
    const [smiley, nicklistColor, listType = 'SUFFIX'] = badges[user.status ?? ''] ?? [];
    if (!smiley) return [];
    const icon = { smiley: { json: JSON.stringify([part(smiley, { pw: '14', ph: '14' })]) } };
    const iconsToAdd = [{ iconName: `status-${smiley}`, iconFormattedText: JSON.stringify(icon), listType }];
    return [{ user, nicklistColor, iconsToAdd }];
  });
}

/** Administrators are at the top of the nick list. */
export const nicklistPriorityOf = ({ status }: Member) => (status === 'ADMIN' || status === 'SYSADMIN' ? 20 : 0);
