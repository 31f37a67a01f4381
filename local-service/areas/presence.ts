import { MINUTE, SECOND } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import type { Resolvers } from '../server/executable-schema.ts';

/** Clients report every minute. After this time without a report, a member counts as offline. */
const OFFLINE_AFTER = 150 * SECOND;

export class Presence {
  private readonly lastSeen = new Map<Member, number>();

  constructor(private readonly community: Community) {
    this.community.repeat(MINUTE / 4, () => this.removeSilentMembers());
  }

  report(member: Member): void {
    this.lastSeen.set(member, this.community.clock.now());
    this.set(member, true);
  }

  hasClient(member: Member): boolean {
    return this.lastSeen.has(member);
  }

  /** Makes a simulated member online. They have no client that reports. */
  arrive(member: Member): void {
    this.set(member, true);
  }

  leave(member: Member): void {
    this.lastSeen.delete(member);
    this.community.channels.leave(member);
    this.set(member, false);
  }

  /**
   * Called when a client is closed. The member leaves the channel if this client was in it, and goes offline if it was
   * the last one.
   */
  close(member: Member, session: string | undefined): void {
    const { channels, pushes } = this.community;
    if (!pushes.hasSubscription(member, other => other !== session)) this.leave(member);
    else if (channels.whereIs(member, session)) channels.leave(member);
  }

  private set(member: Member, isOnline: boolean): void {
    if (member.isOnline === isOnline) return;
    this.community.change(member, { isOnline, lastOnlineTime: String(this.community.clock.now()) });
  }

  private removeSilentMembers(): void {
    const latest = this.community.clock.now() - OFFLINE_AFTER;
    for (const [member, seen] of this.lastSeen) if (seen < latest) this.leave(member);
  }
}

export const presenceResolvers: Resolvers = {
  UserMutation: {
    keepOnline: report,
    keepOnlineV2: report,
    setOffline(_, _args, { community, session, viewer }) {
      community.presence.close(viewer, session);
      return true;
    },
  },
};

function report(...[, , { community, viewer }]: Parameters<Resolvers[string][string]>) {
  community.presence.report(viewer);
  return { __typename: 'KeepOnlineSuccess' };
}
