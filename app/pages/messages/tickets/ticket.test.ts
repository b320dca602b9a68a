import type { ProblemTicket } from '../../../api/records/questions';
import { possibleActions } from './ticket';

test.each([
  ['WAITREPLY', 1, 0, ['reply', 'appeal']],
  ['EVALUATE', 1, 1, ['rate', 'settle', 'appeal']],
  ['CLOSED', 0, 0, ['rated']],
  ['ELSEWHERE', '0', '1', ['reply', 'settle']],
])(
  'possibleActions: with status %s, appeal %s and closing %s returns %j',
  (qvzStatus, ss, close, expected) => {
    const ticket = { qvzStatus, ssButtonFlag: ss, closeBtnFlag: close } as ProblemTicket;
    const allowed = Object.entries(possibleActions(ticket)).filter(([, isPossible]) => isPossible);
    expect(allowed.map(([action]) => action).sort()).toEqual([...expected].sort());
  },
);
