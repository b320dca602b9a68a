import { splitAtMatches } from './Highlight';

test('splitAtMatches: ignores the case, and matches the typed text literally', () => {
  expect(splitAtMatches('VL7-vl7', 'vl')).toEqual(['', 'VL', '7-', 'vl', '7']);
  expect(splitAtMatches('(崂山).', '.')).toEqual(['(崂山)', '.', '']);
});
