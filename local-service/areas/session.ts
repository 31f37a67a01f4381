/*
 * Answers the requests around login, sessions and locks, along with the server time, feature flags
 * and some addresses. A device token is issued for nick and password, and refreshSession then
 * issues session tokens unless the member's loginRefusal applies at the session stage. The same
 * refusal supplies the details for lockInfo, so the two answers fit together.
 */
import { DAY } from '../community/clock.ts';
import { richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import type { Resolvers } from '../server/executable-schema.ts';

export const sessionResolvers: Resolvers = {
  Query: {
    currentTime: (_, _args, { community }) => String(community.clock.now()),
  },
  LoginQuery: {
    createDeviceToken(
      _,
      { username, password }: { username: string; password: string },
      { community: { members, tokens } },
    ) {
      const member = members.withNick(username);
      if (!member) return { result: 'UNKNOWN_USER' };
      // The stored hash must have been made from the same member id and password, since both go
      // into hashPassword.
      if (member.passwordHash !== tokens.hashPassword(member.id, password)) return { result: 'INVALID_CREDENTIALS' };
      return { result: 'SUCCESS', token: tokens.deviceTokenFor(member) };
    },
    refreshSession(_, { token }: { token?: string }, { community: { tokens }, viewer }) {
      const refusal = viewer.loginRefusal;
      // True without any refusal, and also for a refusal at another stage, which does not block
      // the session here.
      if (refusal?.at !== 'session') {
        return { __typename: 'RefreshSessionSuccess', ...tokens.sessionTokenFor(viewer, token) };
      }
      return { __typename: 'RefreshSessionError', formattedErrorMessage: richText(refusal.message), user: viewer };
    },
  },
  User: {
    lockInfo(member: Member, _args, { community: { clock, members }, viewer }) {
      // Members only learn about their own lock; anyone else is reported as unlocked.
      const refusal = member === viewer ? member.loginRefusal : undefined;
      const lock = refusal?.at === 'session' ? refusal.lock : undefined;
      if (!lock) return { __typename: 'UnlockedLockInfo' };
      // The number of days decides the type: 3 days give a temporary lock ending three days after
      // the query, no days a permanent one without an end date.
      return {
        __typename: lock.days ? 'TemporaryLockInfo' : 'PermanentLockInfo',
        lockReason: richText(lock.reason),
        lockedBy: lock.by ? members.named(lock.by) : null,
        lockedUntilDate: lock.days && String(clock.now() + lock.days * DAY),
      };
    },
  },
  FeatureFlagsQuery: {
    enabledFlags: (_, _args, { viewer }) => viewer.featureFlags.map(id => ({ id })),
  },
  UserQuery: {
    ipDetectionUrl: (_, _args, { origin }) => `${origin}/ip-detection`,
    photoAuthenticatedAsTolvarUrl: (_, _args, { origin, viewer }) =>
      viewer.isMurvelsTeamMember
        ? { __typename: 'PhotoAuthenticatedAsTolvarUrl', url: `${origin}/photo-desk` }
        : { __typename: 'AccessDeniedError' },
    photoVerifyUrl: (_, _args, { origin }) => ({ __typename: 'PhotoVerifyUrl', url: `${origin}/photo-desk?verify` }),
  },
};
