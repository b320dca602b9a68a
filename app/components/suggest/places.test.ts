import { isInRegion } from './places';

test('isInRegion: compares districts, also if a code is a number', () => {
  const places = [{ adcode: '370212' }] as Parameters<typeof isInRegion>[1];
  expect(isInRegion(370_212_000_000, places)).toBe(true);
  expect(isInRegion('370203000000', places)).toBe(false);
});
