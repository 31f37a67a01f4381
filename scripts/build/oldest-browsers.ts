/** What the site is built for, as the README says. Whatever is newer needs a way round it. */
export const oldestBrowsers = ['safari16.4', 'ios16.4', 'firefox128', 'chrome111'];
