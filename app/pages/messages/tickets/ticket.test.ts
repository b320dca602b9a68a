import type { ProblemTicket } from '../../../api/records/questions';
import { offersOf } from './ticket';

test.each([
  ['WAITREPLY', 1, 0, ['reply', 'appeal']],
  ['EVALUATE', 1, 1, ['rate', 'settle', 'appeal']],
  ['CLOSED', 0, 0, ['rated']],
  ['ELSEWHERE', '0', '1', ['reply', 'settle']],
])('a ticket that is %s, appeal %s, closing %s, offers %j', (qvzStatus, ss, close, offers) => {
  const ticket = { qvzStatus, ssButtonFlag: ss, closeBtnFlag: close } as ProblemTicket;
  const allowed = Object.entries(offersOf(ticket)).filter(([, holds]) => holds);
  expect(allowed.map(([offer]) => offer).sort()).toEqual([...offers].sort());
});
