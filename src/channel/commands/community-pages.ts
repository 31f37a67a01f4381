import { communitySites } from '#shared/deployment.ts';

/** Commands that open pages of the community. */
export const communityPages = [
  { commandName: 'h', url: communitySites.helpCentre },
  { commandName: 'forum', url: communitySites.forum },
  { commandName: 'wiki', url: communitySites.wiki },
  { commandName: 'murvelswiki', url: communitySites.wiki },
];
