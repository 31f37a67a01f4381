/*
 * Checks which answers of the photo server give an address and which a refusal.
 */
import { expect, it } from 'vitest';
import { readUploadAddress } from './photo-server.ts';

// The second row has a valid address but no success, so it is refused. In the first, parsing
// encodes the space.
it.each([
  [true, 'https://photo.test/up load?k=a%20b', { address: 'https://photo.test/up%20load?k=a%20b' }],
  [false, 'https://photo.test/', { refusal: 'UNKNOWN_ERROR' }],
  [true, 'FALSE|FakeSuspect', { refusal: 'FAKE_SUSPECT' }],
  [true, 'FALSE|Blocked', { refusal: 'BLOCKED' }],
  [true, 'FALSE:other', { refusal: 'UNKNOWN_ERROR' }],
  [true, 'This document does not exist', { refusal: 'UNKNOWN_ERROR' }],
  [true, '', { refusal: 'UNKNOWN_ERROR' }],
])('with success %s reads "%s"', (succeeded, answer, result) => {
  expect(readUploadAddress(succeeded, answer)).toEqual(result);
});
