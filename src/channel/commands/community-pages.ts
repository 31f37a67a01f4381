/** Without an address the command goes on to the service. */
const { VITE_HELP_CENTRE: helpCentre, VITE_FORUM: forum, VITE_WIKI: wiki } = import.meta.env;

/** Pages of the community that open by a command of their own. */
export const communityPages = [
  { commandName: 'h', url: helpCentre },
  { commandName: 'forum', url: forum },
  { commandName: 'wiki', url: wiki },
  { commandName: 'murvelswiki', url: wiki },
].filter((page): page is { commandName: string; url: string } => Boolean(page.url));
