/** The scale is computed once, when the module is loaded. */
function stylesOn(width: number): typeof import('./AtomicStyles').AtomicStyles {
  jest.resetModules();
  const { Dimensions } = require('react-native');
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 800 });
  return require('./AtomicStyles').AtomicStyles;
}

test('AtomicStyles: scales sizes with the window, but no borders and colours', () => {
  const s = stylesOn(414);
  expect([s.pa(10), s.pa(0), s.radiusA(12), s.shadowOffset(0, 2)]).toEqual([
    { padding: 11.04 },
    { padding: 0 },
    { borderRadius: 13.248 },
    { shadowOffset: { width: 0, height: 2.208 } },
  ]);
  expect([s.h_(10), s.w_('25%'), s.wRatio(50), s.ba(1), s.color('#fff')]).toEqual([
    { height: 10 },
    { width: '25%' },
    { width: '50%' },
    { borderWidth: 1 },
    { color: '#fff' },
  ]);
  expect(stylesOn(375).fSize(14)).toEqual({ fontSize: 14 });
});

test('AtomicStyles: equal values share one frozen object', () => {
  const s = stylesOn(375);
  expect(s.plr(12)).toBe(s.plr(12));
  expect(Object.isFrozen(s.plr(12))).toBe(true);
});
