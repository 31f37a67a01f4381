import { expect, test } from 'vitest';

const pictures = import.meta.glob<string>('./**/*.svg', { eager: true, query: '?raw', import: 'default' });

test('a picture that moves also knows how to stand still', () => {
  const restless = Object.entries(pictures).filter(
    ([, svg]) => svg.includes('animation:') && !svg.includes('#still:target'),
  );
  expect(restless.map(([file]) => file)).toEqual([]);
});
