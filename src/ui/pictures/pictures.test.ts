import { expect, test } from 'vitest';

const pictures = import.meta.glob<string>('/src/**/*.svg', { eager: true, query: '?raw', import: 'default' });

test('every animated picture has a still version', () => {
  const withoutStill = Object.entries(pictures).filter(
    ([, svg]) => svg.includes('animation:') && !svg.includes('#still:target'),
  );
  expect(withoutStill.map(([file]) => file)).toEqual([]);
});
