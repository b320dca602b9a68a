import type { ProblemTicket } from '../../../api/records/questions';
import { isOne, splitByComma } from '../../../core/CommonUtils';
import { NavigationService } from '../../../core/NavigationService';

const colours: Record<string, string> = {
  WAITREPLY: '#FF7474',
  EVALUATE: '#FF9F59',
  CLOSED: '#9BB1D2',
};

export const ticketColour = ({ qvzStatus }: ProblemTicket) => colours[qvzStatus] ?? '#18D1BC';

/** What can be done about it. An unknown status counts as work in progress. */
export function offersOf({ qvzStatus, ssButtonFlag, closeBtnFlag }: ProblemTicket) {
  const rate = qvzStatus === 'EVALUATE';
  const rated = qvzStatus === 'CLOSED';
  return {
    rate,
    rated,
    reply: !rate && !rated,
    settle: isOne(closeBtnFlag),
    appeal: isOne(ssButtonFlag),
  };
}

/** An action that only some tickets offer: `when: offered('appeal')`. */
export const whenOffered = (what: keyof ReturnType<typeof offersOf>) => (ticket: ProblemTicket) =>
  offersOf(ticket)[what];

/** `flag`: to write at once; `appeal`: against how it ended. */
export const openTicket = ({ id }: ProblemTicket, how: { flag?: boolean; appeal?: boolean } = {}) =>
  NavigationService.navigate('ProblemCommunication', { id, ...how });

export const picturesOf = ({ attachs }: { attachs?: string }) => splitByComma(attachs);
