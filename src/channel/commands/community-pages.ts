import { communitySites } from '#shared/deployment.ts';

/** Pages of the community that open by a command of their own. */
export const communityPages = [
  { commandName: 'h', url: communitySites.helpCentre },
  { commandName: 'forum', url: communitySites.forum },
  { commandName: 'wiki', url: communitySites.wiki },
  { commandName: 'murvelswiki', url: communitySites.wiki },
];
