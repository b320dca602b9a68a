import { approvalSteps } from './Approval';

test.each([
  ['a step that was passed over is behind, too', [1, 0, 1, 0], [true, true, true, false]],
  ['nothing has begun', [0, 0], [false, false]],
])('%s', (_, finished, done) => {
  const steps = approvalSteps(finished.map(isFinish => ({ activityName: '审批', isFinish })));
  expect(steps.map(step => step.done)).toEqual(done);
});
