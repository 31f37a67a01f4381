export interface HeroSize {
  drawing: 'campfire' | 'lights';
  /** The largest window width for this picture. Undefined for the one that serves all wider windows. */
  upTo?: number;
  width: number;
  height: number;
}

const wide: HeroSize[] = [
  { drawing: 'campfire', upTo: 1358, width: 1358, height: 900 },
  { drawing: 'campfire', upTo: 1636, width: 1636, height: 1000 },
  { drawing: 'campfire', width: 2100, height: 1200 },
];

/** The background pictures by page, smallest window first. Wide windows use the same pictures on both pages. */
export const heroSizes: { login: HeroSize[]; start: HeroSize[] } = {
  login: [
    { drawing: 'campfire', upTo: 741, width: 741, height: 1200 },
    { drawing: 'campfire', upTo: 992, width: 992, height: 1200 },
    ...wide,
  ],
  start: [{ drawing: 'lights', upTo: 992, width: 992, height: 300 }, ...wide],
};
