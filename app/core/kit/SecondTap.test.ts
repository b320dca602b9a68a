import { recordTap } from './lastTap';
import { blockImpatientTap, isImpatientTap } from './SecondTap';

beforeAll(() => jest.useFakeTimers());

test.each([
  ['soon after the first', 100, 1000, true],
  ['later', 100, 1400, false],
  ['as soon as a slow answer is shown', 1500, 1900, true],
  ['after reading a slow answer', 1500, 2300, false],
])('isImpatientTap: a second tap %s', (_, change, secondTap, isImpatient) => {
  recordTap(50, 50);
  jest.advanceTimersByTime(change);
  blockImpatientTap();
  jest.advanceTimersByTime(secondTap - change);
  recordTap(50, 60);
  expect(isImpatientTap()).toBe(isImpatient);
});
