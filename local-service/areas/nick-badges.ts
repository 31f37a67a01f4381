import type { Member } from '../community/member.ts';
import { part } from '../seed/smileys.ts';

const badges: Partial<Record<string, readonly [smiley: string, color: string, place?: 'PREFIX']>> = {
  ADMIN: ['könig', 'Red'],
  SYSADMIN: ['könig', 'Red'],
  HONOR: ['sternchen', 'Gold', 'PREFIX'],
  VIVOZA: ['klee', 'Blue'],
};

/** Those with some standing are marked in the nick list. */
export function badgesOf(members: readonly Member[]) {
  return members.flatMap(user => {
    const [smiley, nicklistColor, listType = 'SUFFIX'] = badges[user.status ?? ''] ?? [];
    if (!smiley) return [];
    const icon = { smiley: { json: JSON.stringify([part(smiley, { pw: '14', ph: '14' })]) } };
    const iconsToAdd = [{ iconName: `status-${smiley}`, iconFormattedText: JSON.stringify(icon), listType }];
    return [{ user, nicklistColor, iconsToAdd }];
  });
}

/** They also stand further up. */
export const nicklistPriorityOf = ({ status }: Member) => (status === 'ADMIN' || status === 'SYSADMIN' ? 20 : 0);
