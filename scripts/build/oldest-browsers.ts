/** The oldest supported browsers, as listed in the README. Features that they lack need a fallback. */
export const oldestBrowsers = ['safari16.4', 'ios16.4', 'firefox128', 'chrome111'];
