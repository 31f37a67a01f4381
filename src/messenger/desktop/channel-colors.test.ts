import { expect, test, vi } from 'vitest';
import { hexToRgba, mixColors } from './channel-colors.ts';

test.each([
  ['#1A2b3C', 'rgba(26,43,60,1.0)'],
  ['abc', 'rgba(170,187,204,1.0)'],
  ['#12345', undefined],
  ['red;background:url(//x)', undefined],
  [undefined, undefined],
])('%s is converted to %s', (hex, color) => {
  expect(hexToRgba(hex)).toBe(color);
});

test('a mixed colour is between the two, and an unreadable one is reported', () => {
  expect(mixColors('#000000', '#ffffff', 0.1)).toBe('rgb(25,25,25)');
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(mixColors('#000', 'white', 0.1)).toBeUndefined();
  expect(error).toHaveBeenCalledWith('Invalid color values:', '#000', 'white');
});
