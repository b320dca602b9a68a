import { approvalSteps } from './Approval';

test.each([
  ['a skipped step is done, too', [1, 0, 1, 0], [true, true, true, false]],
  ['no step is done at first', [0, 0], [false, false]],
])('approvalSteps: %s', (_, finished, done) => {
  const steps = approvalSteps(finished.map(isFinish => ({ activityName: '审批', isFinish })));
  expect(steps.map(step => step.done)).toEqual(done);
});
