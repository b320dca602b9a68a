import type { ProblemTicket } from '../../../api/records/questions';
import { isOne, splitByComma } from '../../../core/CommonUtils';
import { NavigationService } from '../../../core/NavigationService';

const colours: Record<string, string> = {
  WAITREPLY: '#FF7474',
  EVALUATE: '#FF9F59',
  CLOSED: '#9BB1D2',
};

export const ticketColour = ({ qvzStatus }: ProblemTicket) => colours[qvzStatus] ?? '#18D1BC';

/** The possible actions for a ticket. An unknown status counts as work in progress. */
export function possibleActions({ qvzStatus, ssButtonFlag, closeBtnFlag }: ProblemTicket) {
  const rate = qvzStatus === 'EVALUATE';
  const isRated = qvzStatus === 'CLOSED';
  return {
    rate,
    rated: isRated,
    reply: !rate && !isRated,
    settle: isOne(closeBtnFlag),
    appeal: isOne(ssButtonFlag),
  };
}

/** Condition of an action that only some tickets have: `when: whenPossible('appeal')`. */
export const whenPossible =
  (action: keyof ReturnType<typeof possibleActions>) => (ticket: ProblemTicket) =>
    possibleActions(ticket)[action];

/** `flag` opens the reply at once. With `appeal`, it opens an appeal instead. */
export const openTicket = (
  { id }: ProblemTicket,
  options: { flag?: boolean; appeal?: boolean } = {},
) => NavigationService.navigate('ProblemCommunication', { id, ...options });

export const picturesOf = ({ attachs }: { attachs?: string }) => splitByComma(attachs);
